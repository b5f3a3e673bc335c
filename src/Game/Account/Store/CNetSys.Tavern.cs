namespace Qelmarch.Game;

// Heroes who can be invited at the tavern today.
public sealed partial class CNetSys
{
    public List<uint> GetPubList() => pubCS.list;

    [Promised] public uint GetPubRefreshCount() => pubCS.refresh_count;

    /// <summary>Sets today's guests, and counts the draw.</summary>
    public void SetPubData(IEnumerable<ResHeroData> heroes)
    {
        pubCS.list = [.. heroes.Select(hero => hero.data.id)];
        pubCS.refresh_count++;
        LocalSave(SaveRequestId.E_PubCS);
    }

    /// <summary>Price of other guests. It rises with each change of the day.</summary>
    public ulong GetPriceOfGuests(ECoinType coin) => TavernGuests.PriceOfOthers(pubCS.refresh_count, coin);

    /// <summary>True when a new draw could bring a hero who hasn't joined yet.</summary>
    internal bool HasStrangers => TavernGuests.All().Any(hero => !IsContainHero(hero.data.id));

    /// <summary>Sends today's guests away for gold or diamonds.</summary>
    public bool CallOtherGuests(ECoinType coin)
    {
        ulong price = GetPriceOfGuests(coin);
        if (price == 0) return false;
        if (!HasStrangers) return Refuse(RefusalTexts.NoStrangersLeft);
        if (!ReduceMoney(coin, price)) return Refuse(coin == ECoinType.Gold ? MissingTexts.GoldForGuests : MissingTexts.DiamondsForGuests);
        CleanPubData();
        return true;
    }

    /// <summary>Sends all guests away. Others are drawn when the page opens next.</summary>
    public void CleanPubData()
    {
        pubCS.list.Clear();
        LocalSave(SaveRequestId.E_PubCS);
    }

    /// <summary>Adds a hero of the tavern for gold or diamonds.</summary>
    public bool InviteGuest(ResHeroData hero, ECoinType coin)
    {
        bool isGold = coin == ECoinType.Gold;
        if (IsContainHero(hero.data.id)) return Refuse(RefusalTexts.HeroIsHereAlready);
        if (!ReduceMoney(coin, isGold ? hero.data.pub_gold : hero.data.pub_diamond))
            return Refuse(isGold ? MissingTexts.GoldToDraw : MissingTexts.DiamondsToDraw);
        Tips.Quietly(() => AddHeroOne(hero.data.id));
        RecordItemsAction(isGold ? ItemLogIds.InvitedForGold : ItemLogIds.InvitedForDiamonds, hero.data.id, 1);
        return true;
    }

    void ResetPubData()
    {
        pubCS.refresh_count = 0;
        CleanPubData();
    }
}
