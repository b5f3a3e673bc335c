namespace Qelmarch.Game.Account;

// Drawing heroes and what comes with them, for gold or diamonds. A single draw of each is free once a day.
public sealed partial class CNetSys
{
    public const uint GoldCard = 1;
    const uint DiamondCard = 2;
    /// <summary>Always a person, and somebody new as long as there is anybody.</summary>
    public const uint TenthDiamondCard = 3;
    /// <summary>The same for whoever asks in his first regular.</summary>
    public const uint FirstGoldCard = 4;
    const uint FreeDrawPause = 86400;
    /// <summary>After so many levels somebody with a great name comes, whatever luck had in mind.</summary>
    const uint LevelsToGreatGuest = 20;
    public const uint GreatStars = 3;

    /// <summary>Where the price of so many draws stands; 0: nobody sells that.</summary>
    public static uint GetDrawPriceId(ECoinType currency, int count) => (currency, count) switch
    {
        (ECoinType.Gold, 1) => Prices.GoldForDraw,
        (ECoinType.Gold, 10) => Prices.GoldForTenDraws,
        (ECoinType.Gold, 100) => Prices.GoldForHundredDraws,
        (ECoinType.Diamond, 1) => Prices.DiamondsForDraw,
        (ECoinType.Diamond, 10) => Prices.DiamondsForTenDraws,
        _ => 0,
    };

    public static bool IsGreat(uint heroId) => TableResMgr.GetRecordById<ResHeroData>(heroId)?.data.star == GreatStars;

    /// <summary>How many are owed to the player. Less than nothing: luck was quicker.</summary>
    public int GreatGuestsDue => (int)(accountCS.level / LevelsToGreatGuest) - heroDataCS.heros.Count(static hero => IsGreat(hero.id));

    /// <summary>Two at once would win every fight of the first evening, and leave nobody to look forward to.</summary>
    public bool HasGreatGuestsEarly => GreatGuestsDue < 0 && accountCS.level < 2 * LevelsToGreatGuest;

    public static bool IsFreeDraw(ECoinType currency) => GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)currency) <= 0;

    /// <summary>Pays for so many draws and adds what they bring, which is left for the page to show. Nothing: they weren't paid.</summary>
    public List<BagItem> Draw(ECoinType currency, int count)
    {
        uint priceId = GetDrawPriceId(currency, count);
        if (priceId == 0) return [];
        bool free = count == 1 && IsFreeDraw(currency);
        ulong price = free ? 0 : Value(priceId);
        if (GetMoney(currency) < price)
        {
            MessageTipSys.ShowMessage(currency == ECoinType.Gold ? ShortOf.GoldToDraw : ShortOf.DiamondsToDraw);
            return [];
        }
        List<BagItem> drawn = EnrollSys.RollRewards((currency, count) switch
        {
            // Whoever calls for the first time isn't left alone with a bowl of noodles.
            (ECoinType.Gold, 1) => [HasDrawn(ECoinType.Gold) ? GoldCard : FirstGoldCard],
            (ECoinType.Gold, _) => Enumerable.Repeat(GoldCard, count),
            (_, 10) => Enumerable.Repeat(DiamondCard, 9).Append(TenthDiamondCard),
            _ => [!HasDrawn(ECoinType.Diamond) || !free && PaidToRareGuest == 1 ? TenthDiamondCard : DiamondCard],
        });
        if (drawn.Count == 0 || !ReduceMoney(currency, price)) return [];
        if (free) SetEnrollRefresh((uint)currency);
        else if (count == 1) CountPaid(currency);
        if (currency == ECoinType.Diamond) RecordItemsAction(Deeds.DrewForDiamonds, drawn);
        AddItems(drawn.Select(item => new KeyPairVal(item.TableId, item.Count)));
        return drawn;
    }

    /// <summary>The first one costs nothing, and is noted.</summary>
    bool HasDrawn(ECoinType currency) => enrollRefreshCS.list.Exists(wait => wait.type == (uint)currency);

    /// <summary>
    /// How many single ones it takes at most until a person comes. The first that costs something brings one, and then each tenth: whoever pays for them
    /// one by one is no worse off.
    /// </summary>
    public int PaidToRareGuest => 1 + (10 - (int)((enrollRefreshCS.list.Find(static wait => wait.type == (uint)ECoinType.Diamond)?.paid ?? 0) % 10)) % 10;

    void CountPaid(ECoinType currency)
    {
        if (enrollRefreshCS.list.Find(wait => wait.type == (uint)currency) is not { } wait) return;
        wait.paid++;
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
    }

    void SetEnrollRefresh(uint type)
    {
        EnrollRefreshOneCS? one = enrollRefreshCS.list.Find(wait => wait.type == type);
        if (one == null) enrollRefreshCS.list.Add(one = new() { type = type });
        (one.last_die_time, one.spawn_interval) = (Now, FreeDrawPause);
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
        GameTimeGlobal.Instance.AddEnrollRefresh(one);
    }
}
