using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A martial art. The id is its book.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGongInfo : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public ItemQuality quality;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    /// <summary>Effect of the vision (异象), which can be unlocked once the martial art is mastered; 0 for none.</summary>
    [ProtoMember(4), Ref(typeof(ResGameResInfo))] public uint yxfx_id;
    [ProtoMember(5), DefaultValue(""), Promised] public string desc = "";
    /// <summary>Relics on the chart. Their rows in the table Acupoint say where the page shows them.</summary>
    [ProtoMember(6), DefaultValue(""), Ref(typeof(ResAcupointInfo))] public string sarira_list = "";
    [ProtoMember(8)] public List<ResEquipAttr> gong_attr = [];
    [ProtoMember(9)] public GongTypeEnum type;
    /// <summary>What each level costs, and its chance: level;true qi;percent.</summary>
    [ProtoMember(10), DefaultValue("")] public string levelup_need = "";
    [ProtoMember(11), DefaultValue(""), Ref(typeof(ResAcupointInfo))] public string acupoint_list = "";
    /// <summary>How many pages can be spent on the chance of one level.</summary>
    [ProtoMember(12)] public uint max_use;
    /// <summary>Picture of the martial art once a hero has learnt it. Its book has another one.</summary>
    [ProtoMember(13), DefaultValue(""), Asset] public string icon = "";
    /// <summary>Picture of the chart behind the points.</summary>
    [ProtoMember(14), DefaultValue(""), Asset] public string kunfu = "";
    /// <summary>Skill that the hero has in fights while the vision is switched on; 0 for none.</summary>
    [ProtoMember(15), Ref(typeof(ResSkillInfo))] public uint yxskill_id;
}

[OpenToScripts]
public sealed class GongLevelUpNeed
{
    public uint level;
    public uint need_exp;
    public uint rate;
}

public enum GongTypeEnum { E_AtkGong = 1, E_MatkGong, E_DefGong, E_AssistGong, E_AllGong }

[OpenToScripts]
public sealed class TabGongData(ResGongInfo row)
{
    public readonly ResGongInfo data = row;
    public readonly string name = row.name;
    public readonly string desc = row.desc;
    public readonly string icon = row.icon;
    public readonly string kunfu_icon = row.kunfu;
    public readonly List<uint> acupoint_list = Ids(row.acupoint_list);
    public readonly List<uint> sarira_list = Ids(row.sarira_list);
    public readonly List<ResEquipAttr> gong_attr = [.. row.gong_attr.Where(attr => attr.type != 0 && attr.value != 0)];
    public readonly List<GongLevelUpNeed> lvup_need =
    [
        .. Cells.Entries(row.levelup_need).Select(Cells.UInts)
            .Select(parts => new GongLevelUpNeed { level = parts[0], need_exp = parts[1], rate = parts[2] }),
    ];
    public readonly string type_str = GameUtil.GetGongTypeText((int)row.type);

    static List<uint> Ids(string text) => [.. Cells.Entries(text).Select(Cells.UInt).Where(id => id != 0)];
}
