namespace Qelmarch.Game;

// Drawing heroes and items for gold or diamonds. A single draw of each is free once a day.
public sealed partial class CNetSys
{
    /// <summary>Seconds between two free draws.</summary>
    const uint FreeDrawSeconds = 86400;

    public static bool IsFreeDraw(ECoinType currency) => GameTimeGlobal.Instance.GetEnrollRefreshLeftTime((uint)currency) <= 0;

    /// <summary>Pays for draws and adds what they bring; the page shows it. Empty when they can't be paid.</summary>
    public List<BagItem> Draw(ECoinType currency, int count)
    {
        uint priceId = RecruitOffers.PriceIdOf(currency, count);
        if (priceId == 0) return [];
        bool free = count == 1 && IsFreeDraw(currency);
        ulong price = free ? 0 : Value(priceId);
        if (GetMoney(currency) < price)
        {
            Tips.Send(currency == ECoinType.Gold ? MissingTexts.GoldToDraw : MissingTexts.DiamondsToDraw);
            return [];
        }
        List<BagItem> drawn = RewardCards.RollEach(RecruitOffers.CardsOf(currency, count));
        if (drawn.Count == 0 || !ReduceMoney(currency, price)) return [];
        if (free) SetEnrollRefresh((uint)currency);
        if (currency == ECoinType.Diamond) RecordItemsAction(ItemLogIds.DrewForDiamonds, drawn);
        AddItems(drawn.Select(item => new KeyPairVal(item.TableId, item.Count)));
        return drawn;
    }

    /// <summary>Starts the wait for the next free draw.</summary>
    void SetEnrollRefresh(uint type)
    {
        EnrollRefreshOneCS wait = FindOrAdd(enrollRefreshCS.list, wait => wait.type == type, () => new() { type = type });
        wait.last_die_time = Now;
        wait.spawn_interval = FreeDrawSeconds;
        LocalSave(SaveRequestId.E_EnrollRefreshCS);
        GameTimeGlobal.Instance.AddEnrollRefresh(wait);
    }
}
