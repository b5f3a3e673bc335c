namespace Qelmarch.Game;

public static partial class AppHelper
{
    /// <summary>Gem combinations for jades with `quality` holes.</summary>
    public static List<ResGemCombineAttrData> Get_GemCombineList(int quality) =>
        [.. TableResMgr.All<ResGemCombineAttrData>().Where(row => (int)row.quality == quality)];

    /// <summary>The combination that a jade's gems make; null for none. Each gem needs at least the level that is the number of gems.</summary>
    public static ResGemCombineAttrData? GetGemCombineAttr(List<uint> gems)
    {
        int count = gems.Count(gem => gem != 0);
        if (count == 0 || GetGemLevel(gems) < count) return null;
        return Get_GemCombineList(gems.Count).Find(row => row.data.gem_level == count && HasKindsOf(row));

        bool HasKindsOf(ResGemCombineAttrData row) =>
            row.suit_equip.Index().All(wanted => KindOf(gems.ElementAtOrDefault(wanted.Index)) == KindOf(wanted.Item));

        static uint KindOf(uint gem) => gem / 100;   // the last two digits are the level
    }

    /// <summary>The level of the weakest gem: the last two digits of its id.</summary>
    public static uint GetGemLevel(List<uint> gems) => gems.Where(gem => gem != 0).Select(gem => gem % 100).DefaultIfEmpty().Min();

    /// <summary>The attributes of a gem, one a line.</summary>
    public static string GetGemAttr(uint gemId) =>
        string.Join("\n", TableResMgr.GetRecordById<ResGemData>(gemId)?.attr.Select(attr => $"{GameUtil.GetAttrName(attr.type)}:{attr.value}")
            ?? []);

    /// <summary>Rolls how many attributes a new jade has.</summary>
    public static int GetJadeAttrnum() => Chance.Whole(0, 100) switch { >= 85 => 3, < 60 => 1, _ => 2 };

    public static int GetJadeHoleMaxnum(int quality) => quality is >= 2 and <= 6 ? quality - 1 : 0;

    /// <summary>
    /// Rolls how many of its holes a new jade has open. The first is certain, each further one half as likely as the one before; the last success
    /// counts.
    /// </summary>
    public static int GetJadeHolenum(int quality)
    {
        int holes = 0, chance = 100;
        for (int hole = 1; hole <= GetJadeHoleMaxnum(quality); hole++, chance /= 2)
            if (Chance.Whole(0, 100) <= chance) holes = hole;
        return holes;
    }

    /// <summary>Rolls attributes for a jade; `num` 0 rolls their number, too. The same attribute seldom comes twice, and hardly ever three times.</summary>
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

    /// <summary>The given attributes with newly rolled values.</summary>
    public static List<SealValue> GetRefredJadeAttrList(IEnumerable<uint> jadeIds) =>
        [.. jadeIds.Select(id => TableResMgr.GetRecordById<ResJadeAttrData>(id)).OfType<ResJadeAttrData>().Select(Roll)];

    static SealValue Roll(ResJadeAttrData row) =>
        new() { sealId = row.data.id, sealValue = Chance.Whole((int)row.attr.data.value, (int)row.attr.data.enhance + 1) };
}
