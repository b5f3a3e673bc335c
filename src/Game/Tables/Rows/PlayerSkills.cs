using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Skills from which the player chooses those of the main hero.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResPlayerSkillsInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Promised] public uint skilltype;
    /// <summary>Ultimates.</summary>
    [ProtoMember(3), DefaultValue(""), Ref(typeof(ResSkillInfo), Between = ';')] public string upanishad_ids = "";
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResSkillInfo), Between = ';')] public string normal_ids = "";
    /// <summary>Three chase skills, three passive skills for the first place, then those for the second place.</summary>
    [ProtoMember(5), DefaultValue(""), Ref(typeof(ResSkillInfo), Between = ';')] public string native_ids = "";
}

[OpenToScripts]
public sealed class ResPlayerSkillsData
{
    public readonly ResPlayerSkillsInfo tab_data;
    public readonly List<ResSkillData> AoyiSkillList;
    public readonly List<ResSkillData> NormalSkillList;
    public readonly List<ResSkillData> ChaseSkillList;
    public readonly List<ResSkillData> NativeOneSkillList;
    public readonly List<ResSkillData> NativeTwoSkillList;

    public ResPlayerSkillsData(ResPlayerSkillsInfo row)
    {
        tab_data = row;
        AoyiSkillList = Skills(Cells.UInts(row.upanishad_ids));
        NormalSkillList = Skills(Cells.UInts(row.normal_ids));
        List<uint> native = Cells.UInts(row.native_ids);
        ChaseSkillList = Skills(native.Take(3));
        NativeOneSkillList = Skills(native.Skip(3).Take(3));
        NativeTwoSkillList = Skills(native.Skip(6));
    }

    /// <summary>The choices for each of the main hero's five places. One skill of each is in use.</summary>
    public List<ResSkillData>[] Places => [AoyiSkillList, NormalSkillList, ChaseSkillList, NativeOneSkillList, NativeTwoSkillList];

    static List<ResSkillData> Skills(IEnumerable<uint> ids) =>
        [.. ids.Select(id => TableResMgr.GetRecordById<ResSkillData>(id)).OfType<ResSkillData>()];
}
