using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The box on a landing of the hero island. The id is the landing.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResIslandBoxInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Promised] public uint need_level;
    [ProtoMember(5)] public uint exp;
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7)] public uint diamond;
    [ProtoMember(8)] public List<Reward> reward = [];
}

[OpenToScripts]
public sealed class TabIslandBoxData(ResIslandBoxInfo row)
{
    public readonly ResIslandBoxInfo tab_data = row;
}
