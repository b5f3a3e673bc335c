using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>A twist that a map or an exploration can have for a while.</summary>
[ProtoContract]
public sealed class ResMapEntryInfo
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    /// <summary>Whom it concerns; nobody: it changes what is found there.</summary>
    [ProtoMember(3), OrNone] public CampType camp;
    [ProtoMember(4)] public List<Buff> buffLst = [];
    /// <summary>How easily it comes, in percent.</summary>
    [ProtoMember(5)] public uint rate;
    /// <summary>Of 3002: added to the chance of a drop.</summary>
    [ProtoMember(6)] public float value;
    /// <summary>Levels of the places that can have it; 0: any.</summary>
    [ProtoMember(7)] public int min_lv;
    [ProtoMember(8)] public int max_lv;
}

/// <summary>The sides of a fight: the player's is blue.</summary>
public enum CampType { E_BLUE = 1, E_RED = 2 }

public sealed class ResMapEntryData(ResMapEntryInfo row)
{
    public readonly ResMapEntryInfo data = row;
    public readonly string name = row.name;
    public readonly List<SkillBuffGroup> buffgroup = ResSkillData.CreateBuffGroup(row.buffLst);
    /// <summary>Levels of the maps that can have it; 0 is no limit.</summary>
    public readonly int min_lv = row.min_lv, max_lv = row.max_lv;
}
