namespace Qelmarch.Game;

// A long way leaves a bag full of clothes. What nobody would put on any more goes with one tap.
public sealed partial class BagSys
{
    /// <summary>Whoever is in the line-up wears something better there. Blue pieces of the same level are kept: the forge makes purple ones of them.</summary>
    internal static List<BagItem> GetOldClothes()
    {
        HeroOneCS[] team = [.. Account.heroDataCS.heros.Where(static hero => hero.is_battle)];
        ILookup<int, BagItem> worn = team.SelectMany(CNetSys.Getarmlist).Select(static piece => new BagItem(piece)).ToLookup(static piece => piece.Slot);
        return Instance.GetDatasWithType(ItemType.E_Equip).FindAll(piece =>
            piece is { EquipData: not null, Quality: <= (int)ItemQuality.E_Blue, SubType: not ItemType.E_Duskfang }
            && worn[piece.Slot].Count(other => IsBetter(other, piece)) == team.Length);

        static bool IsBetter(BagItem worn, BagItem piece) => worn.EquipData?.data.need_level.CompareTo(piece.EquipData!.data.need_level) switch
        {
            > 0 => true,
            0 => piece.Quality < (int)ItemQuality.E_Blue && piece.Quality <= worn.Quality,
            _ => false,
        };
    }

    void AskToSellOldClothes()
    {
        List<BagItem> old = GetOldClothes();
        ulong price = old.Aggregate(0ul, static (sum, piece) => sum + Calculator.CalSellPrice(piece.ItemRecord, true));
        const string Rule = "队里人人都有更好的，才算旧。紫色往上的都留着。\n敲成的每一级，都折成铜钱算在里头。";
        ConfirmWinSys.Ask($"卖掉{Yellow($"{old.Count}件")}没人要穿的旧装备，换{Yellow($"{price}铜钱")}？\n{Rule}", () => Account.SellItems(old));

        static string Yellow(string text) => GameUtil.ColorText(text, ETextColor.Normal_Yellow);
    }
}
