using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A combination of gems in one jade and the attributes that it adds.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResGemCombineAttrInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>Number of the combination. Rows with the same number all count.</summary>
    [ProtoMember(2)] public uint t_id;
    /// <summary>Name, '：' and the elements of the gems: "生火：木火".</summary>
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4)] public List<ResSuitAttr> suitAttr = [];
    /// <summary>How many holes a jade needs for the combination. Its text has the colour of this quality.</summary>
    [ProtoMember(5)] public ItemQuality quality;
    /// <summary>How many gems the combination has, and the lowest level that each of them needs.</summary>
    [ProtoMember(6)] public int gem_level;
    /// <summary>The gem of each hole: "420102;440102". Their levels don't matter here.</summary>
    [ProtoMember(7), DefaultValue(""), Ref(typeof(ResGemInfo), Between = ';')] public string suit_equip = "";
}

/// <summary>The five elements, in the order of `Signs`.</summary>
public enum GemWuXingType { Jin = 1, Mu, Shui, Huo, Tu }

[OpenToScripts]
public sealed class ResGemCombineAttrData
{
    const string Signs = "金木水火土";

    public readonly ResGemCombineAttrInfo data;
    public readonly uint id;
    public readonly string name;
    public readonly List<GemWuXingType> gemWuXingTypes;
    public readonly List<SuitAttrData> attr;
    public readonly ItemQuality quality;
    public readonly List<uint> suit_equip;

    public ResGemCombineAttrData(ResGemCombineAttrInfo row)
    {
        data = row;
        id = row.t_id;
        string[] parts = row.name.Split('：');
        name = parts[0];
        string elements = parts.Length > 1 ? parts[1] : "";
        gemWuXingTypes = [.. elements.Where(sign => Signs.Contains(sign)).Select(sign => (GemWuXingType)(Signs.IndexOf(sign) + 1))];
        attr = SuitAttrData.All(row.suitAttr);
        quality = row.quality;
        suit_equip = [.. Cells.UInts(row.suit_equip).Where(gem => gem != 0)];
    }

    /// <summary>Adds the buffs of a record to the row of its combination, or makes that row.</summary>
    public static ResGemCombineAttrData Combine(CRecordTable table, ResGemCombineAttrInfo row)
    {
        if (table.FindItem(row.t_id) is not ResGemCombineAttrData combination) return new ResGemCombineAttrData(row);
        combination.attr.AddRange(SuitAttrData.All(row.suitAttr));
        return combination;
    }

    public string GetDesc(int level)
    {
        IEnumerable<string> lines = attr.Select(suit => ResEquipAttrData.FillValue(suit.desc, suit.value + suit.value_enhance * (level - 1)));
        return GameUtil.ColorText(string.Concat(lines), (int)quality);
    }
}
