namespace Qelmarch.Game.Account;

// Drawing heroes and items for gold or diamonds. A single draw of each is free once a day.
public sealed partial class CNetSys
{
    /// <summary>List of rewards for a draw for gold.</summary>
    const uint GoldCard = 1;
    /// <summary>List of rewards for a draw for diamonds.</summary>
    const uint DiamondCard = 2;
    /// <summary>List of rewards for the last of ten draws for diamonds.</summary>
    const uint TenthDiamondCard = 3;
    /// <summary>Seconds between two free draws.</summary>
    const uint FreeDrawSeconds = 86400;

    /// <summary>Control value with the price of a number of draws; 0 when there is no such offer.</summary>
    public static uint GetDrawPriceId(ECoinType currency, int count) => (currency, count) switch
    {
        (ECoinType.Gold, 1) => PriceValues.GoldForDraw,
        (ECoinType.Gold, 10) => PriceValues.GoldForTenDraws,
        (ECoinType.Gold, 100) => PriceValues.GoldForHundredDraws,
        (ECoinType.Diamond, 1) => PriceValues.DiamondsForDraw,
        (ECoinType.Diamond, 10) => PriceValues.DiamondsForTenDraws,
        _ => 0,
    };

    public static bool IsFreeDraw(ECoinType currency) => GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)currency) <= 0;

    /// <summary>Pays for draws and adds what they bring; the page shows it. Empty when they can't be paid.</summary>
    public List<BagItem> Draw(ECoinType currency, int count)
    {
        uint priceId = GetDrawPriceId(currency, count);
        if (priceId == 0) return [];
        bool free = count == 1 && IsFreeDraw(currency);
        ulong price = free ? 0 : Value(priceId);
        if (GetMoney(currency) < price)
        {
            Tips.Send(currency == ECoinType.Gold ? MissingTexts.GoldToDraw : MissingTexts.DiamondsToDraw);
            return [];
        }
        List<BagItem> drawn = EnrollSys.RollRewards((currency, count) switch
        {
            (ECoinType.Gold, _) => Enumerable.Repeat(GoldCard, count),
            (_, 10) => Enumerable.Repeat(DiamondCard, 9).Append(TenthDiamondCard),
            _ => [DiamondCard],
        });
        if (drawn.Count == 0 || !ReduceMoney(currency, price)) return [];
        if (free) SetEnrollRefresh((uint)currency);
        if (currency == ECoinType.Diamond) RecordItemsAction(ItemLogIds.DrewForDiamonds, drawn);
        AddItems(drawn.Select(item => new KeyPairVal(item.TableId, item.Count)));
        return drawn;
    }

    void SetEnrollRefresh(uint type)
    {
        EnrollRefreshOneCS? pause = enrollRefreshCS.list.Find(wait => wait.type == type);
        if (pause == null) enrollRefreshCS.list.Add(pause = new() { type = type });
        (pause.last_die_time, pause.spawn_interval) = (Now, FreeDrawSeconds);
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
        GameTimeGlobal.Instance.AddEnrollRefresh(pause);
    }
}
