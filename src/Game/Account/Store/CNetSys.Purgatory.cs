namespace Qelmarch.Game.Account;

// Five stages a run, each with stars drawn by lot. A win at the most stars opens one more.
public sealed partial class CNetSys
{
    public const uint MostStars = 7;
    const uint LastDrawnStage = 5;
    const int SureDraw = 9;
    const uint StageWait = 1800;
    const ulong PurgatoryShopPrice = 100;

    /// <summary>The first run of an account. Later ones begin with the day.</summary>
    void InitPurgatoryCS()
    {
        purgatoryCs.maxStar = 1;
        purgatoryCs.account = AccountMag.AccountNum;
        purgatoryCs.totalOrder = purgatoryCs.batRefresh = 0;
        ResetPurgatoryData();
    }

    void ResetPurgatoryData()
    {
        BeginPurgatoryRun();
        purgatoryCs.lastRefreshNum = Value(Gains.StarDraws);
        for (int card = 1; card <= 3; card++)
            if (HasCard(card)) purgatoryCs.lastRefreshNum += Value(Gains.StarDraws + (uint)card);
        purgatoryCs.freeRefresh = Value(Gains.FreeGoods);
        purgatoryCs.oneRefresh = 1;
        FillPurgatoryShop();
        TellPurgatory();
    }

    /// <summary>Records a won stage.</summary>
    public void SetPurgatoryStar(uint star)
    {
        star = Math.Min(star, MostStars);
        if (star < purgatoryCs.maxStar) return;
        purgatoryCs.maxStar = Math.Min(star + 1, MostStars);
        purgatoryCs.currentStar = GetRandStage();
        if (star < MostStars) MessageTipSys.ShowMessage(News.StarsOpened, purgatoryCs.maxStar);
        TellPurgatory();
    }

    public void FightNext()
    {
        purgatoryCs.currentMap++;
        purgatoryCs.oneCS = new();
        if (purgatoryCs.currentMap <= LastDrawnStage) purgatoryCs.currentStar = GetRandStage();
        TellPurgatory();
    }

    /// <summary>A stage is fought: the wait for the next one begins, unless it runs.</summary>
    public void SetPurgatoryRefresh()
    {
        if (purgatoryCs.oneCS.spawn_interval != 0) return;
        (purgatoryCs.oneCS.last_die_time, purgatoryCs.oneCS.spawn_interval) = (Now, StageWait);
        LocalSave(SaveRequestId.E_PurgatoryCs);
    }

    /// <summary>Draws other stars: for nothing after an advert, else with a draw of the day or for diamonds.</summary>
    public bool RefreshPurgatoryCs(bool free)
    {
        if (!free)
        {
            if (purgatoryCs.lastRefreshNum > 0) purgatoryCs.lastRefreshNum--;
            else if (!ReduceMoney(ECoinType.Diamond, Value(Prices.PurgatoryStars))) return Refuse(ShortOf.DiamondsForStars);
        }
        purgatoryCs.currentStar = GetRandStage();
        MessageTipSys.ShowMessage(News.StarsDrawn, purgatoryCs.currentStar);
        TellPurgatory();
        return true;
    }

    /// <summary>There is an order for it, and something to begin anew.</summary>
    public bool CanBeginAgainOrTell() =>
        (purgatoryCs.batRefresh > 0 || Refuse(ShortOf.SecretOrders)) && (purgatoryCs.currentMap > 1 || Refuse("还在头一灶，不用重开。"));

    /// <summary>A secret order begins the run anew.</summary>
    public bool ResetPurgatoryBat()
    {
        if (!CanBeginAgainOrTell()) return false;
        purgatoryCs.batRefresh--;
        BeginPurgatoryRun();
        TellPurgatory();
        return true;
    }

    /// <summary>New goods: with a free refresh of the day, after an advert, or for diamonds.</summary>
    public bool RefreshPurgatoryShop(bool advert = false)
    {
        if (!advert)
        {
            if (purgatoryCs.freeRefresh > 0) purgatoryCs.freeRefresh--;
            else if (ReduceMoney(ECoinType.Diamond, PurgatoryShopPrice)) purgatoryCs.oneRefresh++;
            else return Refuse(ShortOf.DiamondsToRefresh);
        }
        FillPurgatoryShop();
        return true;
    }

    /// <summary>Whatever the last run still waited for isn't this one's.</summary>
    void BeginPurgatoryRun()
    {
        purgatoryCs.currentMap = 1;
        purgatoryCs.oneCS = new();
        purgatoryCs.currentStar = GetRandStage();
    }

    void FillPurgatoryShop()
    {
        purgatoryCs.last_die_time = Now;
        purgatoryCs.shopOne_lst = [.. GameUtil.GetBuiltInRewardPool().Select(item => new ShopOneCs { id = item.id, count = item.itemNum, sale = 10 })];
        Tell(SaveRequestId.E_PurgatoryCs, CNetMsgID.E_Purgatory_ShopUpdate);
    }

    /// <summary>Never more stars than are open, and the most of them after nine draws without luck.</summary>
    uint GetRandStage()
    {
        (uint open, int unlucky) = (purgatoryCs.maxStar, Preferences.Player.Get("PurgatoryRefresh", 0));
        uint star = open;
        if (unlucky < SureDraw)
        {
            int draw = Chance.Whole(1, Threshold(open) + 1);
            star = 1;
            while (star < open && draw > Threshold(star)) star++;
        }
        Preferences.Player.Set("PurgatoryRefresh", unlucky >= SureDraw || star == MostStars ? 0 : unlucky + 1);
        return star;

        static int Threshold(uint star) => GameUtil.GetControlValInt(Odds.OneStar + star - 1);
    }

    static void TellPurgatory() => Tell(SaveRequestId.E_PurgatoryCs, CNetMsgID.E_Purgatory_DataUpdate);
}
