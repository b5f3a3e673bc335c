using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>An entry of a secret map: it gives fighters buffs, or changes what is found there.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResMapEntryInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>Side that gets the buffs; none when the entry has no buffs.</summary>
    [ProtoMember(3), OrNone] public CampType camp;
    [ProtoMember(4)] public List<Buff> buffLst = [];
    /// <summary>How likely the entry is drawn, in percent; 0 for never.</summary>
    [ProtoMember(5)] public uint rate;
    /// <summary>For entry 3002, percent that it adds to the chance of each drop group.</summary>
    [ProtoMember(6)] public float value;
    /// <summary>Lowest level of the maps that can have the entry; 0 for no limit.</summary>
    [ProtoMember(7)] public int min_lv;
    /// <summary>Highest level of the maps that can have the entry; 0 for no limit.</summary>
    [ProtoMember(8)] public int max_lv;
}

/// <summary>The sides of a fight. The player's is blue.</summary>
public enum CampType { E_BLUE = 1, E_RED = 2 }

[OpenToScripts]
public sealed class ResMapEntryData(ResMapEntryInfo row)
{
    public readonly ResMapEntryInfo data = row;
    public readonly string name = row.name;
    public readonly List<SkillBuffGroup> buffgroup = ResSkillData.CreateBuffGroup(row.buffLst);
    public readonly int min_lv = row.min_lv, max_lv = row.max_lv;
}
