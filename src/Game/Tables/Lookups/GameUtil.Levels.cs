namespace Qelmarch.Game;

public static partial class GameUtil
{
    /// <summary>Experience that a level takes.</summary>
    /// <param name="player">True for the player's level, false for that of a hero.</param>
    public static uint GetLevelExp(uint level, bool player)
    {
        if (TableResMgr.GetRecordById<ResHeroExpInfo>(level) is { } row) return player ? row.player_exp : row.hero_exp;
        Log.Info($"当前等级表中无资源：level:{level}");
        return 0;
    }

    /// <summary>Experience from the start of `fromLevel` to the end of `toLevel`, less what is there already.</summary>
    public static uint SumLevelExp(uint fromLevel, uint toLevel, uint have, bool player)
    {
        if (fromLevel > toLevel) return 0;
        uint first = GetLevelExp(fromLevel, player);
        ulong sum = first >= have ? first - have : first;
        for (uint level = fromLevel + 1; level <= toLevel; level++) sum += GetLevelExp(level, player);
        return uint.CreateSaturating(sum);
    }

    public static int GetMaxLevel() => TableResMgr.GetTable(TableIdx.cIdxHeroExp)?.Count() ?? 0;

    public static uint GetIslandMaxLevel() => TableResMgr.All<TabIslandLevelData>().LastOrDefault()?.tab_data.id ?? 1;

    /// <summary>Rolls a discount for the mall, as a factor of the price.</summary>
    /// <param name="second">True for the chances of draws that aren't free.</param>
    public static float RollDiscountFactor(bool second)
    {
        ReadOnlySpan<float> factors = [.95f, .9f, .85f, .8f, .75f, .7f, .65f, .6f, .5f, .4f];
        uint chances = second ? ChanceValues.PaidDiscount : ChanceValues.FreeDiscount;
        int roll = Chance.Whole(1, 101);
        for (int tier = 0; tier < factors.Length; tier++)
            if (roll <= GetControlValInt(chances + (uint)tier)) return factors[tier];
        return factors[0];
    }

    /// <summary>Medicines that raise an attribute. Ids that begin with 5 or 8 belong to single heroes and to play modes, and are left out.</summary>
    public static List<ResGoodsMedicineData> GetMedicinesByAttr(HeroAttrEnum attr) =>
    [
        .. TableResMgr.All<ResGoodsMedicineData>()
            .Where(medicine => medicine.data.id / 10000 is not (5 or 8) && medicine.attr_list.Any(entry => entry.type == attr)),
    ];
}
