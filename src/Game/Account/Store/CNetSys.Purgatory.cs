namespace Qelmarch.Game;

// Purgatory: runs of five stages with randomly drawn stars. A win at the most open stars opens one more.
public sealed partial class CNetSys
{
    /// <summary>Most stars of a stage.</summary>
    public const uint MostStars = 7;
    /// <summary>Last stage of a run.</summary>
    const uint LastStage = 5;
    /// <summary>Seconds until the next stage opens.</summary>
    const uint StageSeconds = 1800;
    /// <summary>Diamonds for new goods.</summary>
    const ulong PurgatoryShopPrice = 100;

    /// <summary>Starts the first run of an account. Later ones start with the day.</summary>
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
        purgatoryCs.lastRefreshNum = Value(GainValues.StarDraws);
        for (int card = 1; card <= 3; card++)
            if (HasCard(card)) purgatoryCs.lastRefreshNum += Value(GainValues.StarDraws + (uint)card);
        purgatoryCs.freeRefresh = Value(GainValues.FreeGoods);
        purgatoryCs.oneRefresh = 1;
        FillPurgatoryShop();
        TellPurgatory();
    }

    /// <summary>Records a won stage.</summary>
    public void SetPurgatoryStar(uint star)
    {
        star = Math.Min(star, MostStars);
        if (star < purgatoryCs.maxStar) return;
        if (star == purgatoryCs.maxStar && star < MostStars)
        {
            purgatoryCs.maxStar++;
            purgatoryCs.currentStar = DrawStars(isRepeated: true);
        }
        Tips.Send(NoticeTexts.StarsOpened, purgatoryCs.maxStar);
        TellPurgatory();
    }

    /// <summary>Goes on to the next stage.</summary>
    public void FightNext()
    {
        purgatoryCs.currentMap++;
        purgatoryCs.oneCS = new();
        if (purgatoryCs.currentMap <= LastStage) purgatoryCs.currentStar = DrawStars();
        TellPurgatory();
    }

    /// <summary>Starts the wait for the next stage, unless it runs already.</summary>
    public void SetPurgatoryRefresh()
    {
        if (purgatoryCs.oneCS.spawn_interval != 0) return;
        purgatoryCs.oneCS.last_die_time = Now;
        purgatoryCs.oneCS.spawn_interval = StageSeconds;
        LocalSave(SaveRequestId.E_PurgatoryCs);
    }

    /// <summary>Draws other stars: free after an advert, otherwise with a draw of the day or for diamonds.</summary>
    public bool RefreshPurgatoryCs(bool free)
    {
        if (!free)
        {
            if (purgatoryCs.lastRefreshNum > 0) purgatoryCs.lastRefreshNum--;
            else if (!ReduceMoney(ECoinType.Diamond, Value(PriceValues.PurgatoryStars))) return Refuse(MissingTexts.DiamondsForStars);
        }
        purgatoryCs.currentStar = DrawStars();
        Tips.Send(NoticeTexts.StarsDrawn, purgatoryCs.currentStar);
        TellPurgatory();
        return true;
    }

    /// <summary>True when the run can be started again; otherwise tells the player why not.</summary>
    public bool CanBeginAgainOrTell()
    {
        if (purgatoryCs.batRefresh == 0) return Refuse(MissingTexts.SecretOrders);
        return purgatoryCs.currentMap > 1 || Refuse(RefusalTexts.PurgatoryNotBegun);
    }

    /// <summary>Starts the run again, for a secret order.</summary>
    public bool ResetPurgatoryBat()
    {
        if (!CanBeginAgainOrTell()) return false;
        purgatoryCs.batRefresh--;
        BeginPurgatoryRun();
        TellPurgatory();
        return true;
    }

    /// <summary>Gets new goods: after an advert, with a free refresh of the day, or for diamonds.</summary>
    public bool RefreshPurgatoryShop(bool advert = false)
    {
        if (!advert)
        {
            if (purgatoryCs.freeRefresh > 0) purgatoryCs.freeRefresh--;
            else if (ReduceMoney(ECoinType.Diamond, PurgatoryShopPrice)) purgatoryCs.oneRefresh++;
            else return Refuse(MissingTexts.DiamondsToRefresh);
        }
        FillPurgatoryShop();
        return true;
    }

    /// <summary>Starts a run at its first stage, without the wait of the last run.</summary>
    void BeginPurgatoryRun()
    {
        purgatoryCs.currentMap = 1;
        purgatoryCs.oneCS = new();
        purgatoryCs.currentStar = DrawStars();
    }

    void FillPurgatoryShop()
    {
        purgatoryCs.last_die_time = Now;
        purgatoryCs.shopOne_lst = [.. GameUtil.GetBuiltInRewardPool().Select(item => new ShopOneCs { id = item.id, count = item.itemNum, sale = 10 })];
        SaveAndTell(SaveRequestId.E_PurgatoryCs, CNetMsgID.E_Purgatory_ShopUpdate);
    }

    /// <summary>Draws the stars of a stage.</summary>
    /// <param name="isRepeated">True in place of the last draw, which the player hasn't seen: it counts only once.</param>
    uint DrawStars(bool isRepeated = false)
    {
        int draws = Preferences.Player.Get("PurgatoryRefresh", 0);
        if (isRepeated) draws = PurgatoryStars.DrawsBefore(draws);
        uint star = PurgatoryStars.Draw(purgatoryCs.maxStar, ref draws);
        Preferences.Player.Set("PurgatoryRefresh", draws);
        return star;
    }

    static void TellPurgatory() => SaveAndTell(SaveRequestId.E_PurgatoryCs, CNetMsgID.E_Purgatory_DataUpdate);
}
