/*
 * Gives the random play its welfare, daily and advert operations, and the laws their records must
 * keep. Sweep.All gathers both arrays by the type of their private static fields, so a new entry
 * takes part without being registered anywhere. A Try entry passes on the answer of the account's
 * method, and false then promises an unchanged account; a Do entry counts as done whatever
 * happens.
 */
namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    static readonly Operation[] Welfare =
    [
        Do(a => a.RechargeUpdate(Count())),
        Do(a => a.RechargeAdUpdate(Few())),
        Try(a => a.GetWelfareAward(Chance.Whole(-1, 4))),
        Try(a => a.GetWelfareAwardTotal(Chance.Whole(-1, 4))),
        Try(a => a.GetAdWelfareAward(Chance.Whole(-1, 4))),
        Do(a => a.CreatAdCacheData()),
        Do(a => a.RechargeSuccess(Count())),
        Try(a => a.TakeActivityGift(Few())),
        Try(a => a.TakeActivitySwap(Few())),
        Do(a => a.TriggerDaily(Any<AchieveEnum>(), Count())),
        Try(a => a.CompleteDaily(Few())),
        Try(a => a.TakeDailyReward(Few())),
        Try(a => a.TakeDailyGoal(Chance.Of([.. TableResMgr.All<ResAchieveData>()]))),
        Try(a => a.TakeDailyGift(Chance.Whole(0, CNetSys.DailyGifts))),
        Try(a => a.TakeFirstDay(Chance.Of([.. TableResMgr.All<TabWeekSignData>()]))),
        Do(a => a.ChangeLastAdNum((AdType)Chance.Whole(1, 13), Chance.Whole(-9, 3))),
        Do(a => a.ChangeSpeedByAds()),
        Do(a => a.UpdateShopDiscount(Coin())),
    ];

    /// <summary>
    /// The text of each lambda becomes the law's name in a failure message. The two collective
    /// advert types, All and Common, are exempt from the second law.
    /// </summary>
    static readonly Law[] WelfareLaws =
    [
        Always(a => a.dailyCS.list.All(one => one.own >= 0)),
        Always(a => Enum.GetValues<AdType>().All(type => type is AdType.All or AdType.Common || a.GetLastAdNum(type) >= 0)),
        Always(a => a.shopDiscountCS is { discount_card1: >= .4f and <= 1, discount_card2: >= .4f and <= 1, discount_card3: >= .4f and <= 1 }),
    ];
}
