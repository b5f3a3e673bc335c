using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Items that can be swapped for others during a festival.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResActivitySwapInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2)] public List<Reward> material = [];
    [ProtoMember(3)] public List<Reward> reward = [];
    /// <summary>How often the player can swap in one day.</summary>
    [ProtoMember(4)] public uint max;
    [ProtoMember(5), DefaultValue("")] public string title = "";
}

[OpenToScripts]
public sealed class TabActivitySwapData(ResActivitySwapInfo row)
{
    public readonly ResActivitySwapInfo tab_data = row;
    public readonly string title = row.title;
    public readonly List<Reward> material = [.. row.material.Where(item => item.id != 0)];
    public readonly List<Reward> reward = [.. row.reward.Where(item => item.id != 0)];
}
