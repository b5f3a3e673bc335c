namespace Qelmarch.Game.Tables;

public static partial class AppHelper
{
    /// <summary>Gem combinations for jades with this number of holes.</summary>
    public static List<ResGemCombineAttrData> Get_GemCombineList(int quality) =>
        [.. TableResMgr.All<ResGemCombineAttrData>().Where(row => (int)row.quality == quality)];

    /// <summary>The combination that a jade's gems make, in the order of its holes; null when there is none or a gem is too weak.</summary>
    public static ResGemCombineAttrData? GetGemCombineAttr(List<uint> gems)
    {
        int set = gems.Count(gem => gem != 0);
        if (set == 0 || GetGemLevel(gems) < set) return null;
        return Get_GemCombineList(gems.Count).Find(row =>
            row.data.gem_level == set && row.suit_equip.Index().All(wanted => Kind(gems.ElementAtOrDefault(wanted.Index)) == Kind(wanted.Item)));

        static uint Kind(uint gem) => gem / 100;
    }

    /// <summary>Level of the weakest gem: the last two digits of its id. 0 without gems.</summary>
    public static uint GetGemLevel(List<uint> gems) => gems.Where(gem => gem != 0).Select(gem => gem % 100).DefaultIfEmpty().Min();

    /// <summary>Attributes of a gem, one in each line.</summary>
    public static string GetGemAttr(uint gemId) =>
        string.Join("\n", TableResMgr.GetRecordById<ResGemData>(gemId)?.attr.Select(attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.value}")
            ?? []);

    /// <summary>Draws the number of attributes of a new jade.</summary>
    public static int GetJadeAttrnum() => Chance.Whole(0, 100) switch { >= 85 => 3, < 60 => 1, _ => 2 };

    /// <summary>Most holes of a jade of a quality.</summary>
    public static int GetJadeHoleMaxnum(int quality) => quality is >= 2 and <= 6 ? quality - 1 : 0;

    /// <summary>Draws the number of holes of a jade. Each hole has half the chance of the one before; the last one drawn counts.</summary>
    public static int GetJadeHolenum(int quality)
    {
        int holes = 0, chance = 100;
        for (int hole = 1; hole <= GetJadeHoleMaxnum(quality); hole++, chance /= 2)
            if (Chance.Whole(0, 100) <= chance) holes = hole;
        return holes;
    }

    /// <summary>Draws attributes for a jade; 0 also draws their number. The same attribute seldom comes twice.</summary>
    public static List<SealValue> GetJadeAttrList(int num)
    {
        ResJadeAttrData[] rows = [.. TableResMgr.All<ResJadeAttrData>()];
        if (num == 0) num = GetJadeAttrnum();
        List<SealValue> attrs = [];
        while (attrs.Count < Math.Min(num, 3 * rows.Length))
        {
            ResJadeAttrData row = Chance.Of(rows);
            int same = attrs.Count(attr => attr.sealId == row.data.id);
            if (Chance.Whole(0, 100) <= 100 - 45 * same) attrs.Add(Roll(row));
        }
        return attrs;
    }

    /// <summary>Chosen attributes with new values.</summary>
    public static List<SealValue> GetRefredJadeAttrList(IEnumerable<uint> jadeIds) =>
        [.. jadeIds.Select(id => TableResMgr.GetRecordById<ResJadeAttrData>(id)).OfType<ResJadeAttrData>().Select(Roll)];

    static SealValue Roll(ResJadeAttrData row) =>
        new() { sealId = row.data.id, sealValue = Chance.Whole((int)row.attr.data.value, (int)row.attr.data.enhance + 1) };
}
