/*
 * Shows a total of recharges with the gifts for each step of it. Both concrete panels hand their
 * words, total, steps and take function to the shared Show of StepsPanel, which fills one row for
 * each step. SavedPanel adds the dates of its campaign and holds the gifts back until it has
 * begun; SavedTodayPanel reads another total and list and has no such wait.
 */
using System.Globalization;

namespace Qelmarch.Game;

/// <summary>Gifts for steps of a total that grows.</summary>
public abstract class StepsPanel : WelfarePanel
{
    [Bind] public readonly Label Total_Text = null!;
    /// <summary>Shown in place of the list when there is no campaign.</summary>
    [Bind] public readonly Label Calm = null!;
    [Bind] public readonly ScrollViewLooper Steps = null!;

    /// <summary>
    /// The level must exceed the limit; a level equal to it keeps the panel closed.
    /// </summary>
    public override bool IsOpen => Account.accountCS.level > RemoteSetControl.Instance.CodeONSet;
    /// <summary>False before the first day of a campaign: its gifts are shown without a button.</summary>
    protected virtual bool HasBegun => true;

    protected void Show(string words, uint total, List<WelfareBackOneCS> steps, Func<int, bool> take)
    {
        Total_Text.Text = words;
        Calm.Text = GameUtil.GetText(GiftTexts.NoCampaign);
        Steps.onCellInit = (cell, index) =>
        {
            WelfareBackOneCS step = steps[index];
            GiftRowView row = cell.Get<GiftRowView>()!;
            FillAwards(row.Awards, Items(step.items));
            // With a total of 60, a step at 60 is due and one at 61 is NotYet. A taken step stays
            // Taken whatever the total.
            GiftState? state = HasBegun ? GiftCellView.StateOf(step.hasTake == 1, isDue: total >= step.needRMB) : null;
            // The take function gets the place in the list, so the steps must be passed unfiltered
            // and in the account's order.
            row.Show(GameUtil.GetText(GiftTexts.SavedUpTo, step.needRMB), state, () => Take(() => take(index)));
        };
        Announce(Steps, GameMsgID.E_ShopCheck);
        Steps.BindDataSource(steps, backToStart: false);
    }
}

/// <summary>Gifts for recharges during a campaign.</summary>
public sealed class SavedPanel : StepsPanel
{
    [Bind] public readonly Label Period_Text = null!;

    public override bool HasGift => Account.HasWelfareReward;
    /// <summary>
    /// A state above zero means the campaign is over and still counts as begun, so steps reached by
    /// then remain due.
    /// </summary>
    protected override bool HasBegun => WelfareSys.GetWelfareState() >= 0;

    public override void Show()
    {
        WelfareBackCS campaign = Account.welfareBackCS;
        Period_Text.Text = campaign.version == 0 ? "" : PeriodOf(campaign);
        Show($"{Account.GetWelfareTotal()}", Account.GetWelfareTotal(), campaign.items, Account.GetWelfareAward);
    }

    static string PeriodOf(WelfareBackCS campaign)
    {
        // A date that can't be read leaves the period blank instead of throwing. The invariant
        // culture keeps the reading independent of the device's language.
        if (!DateTime.TryParse(campaign.start_date, CultureInfo.InvariantCulture, out DateTime start)) return "";
        if (!DateTime.TryParse(campaign.end_date, CultureInfo.InvariantCulture, out DateTime end)) return "";
        string days = GameUtil.GetText(GiftTexts.CampaignDays, $"{start:yyyy.MM.dd}", $"{end:yyyy.MM.dd}");
        return WelfareSys.GetWelfareState() switch
        {
            0 => days,
            < 0 => days + Red(GiftTexts.CampaignHasNotBegun),
            _ => days + Red(GiftTexts.CampaignIsOver),
        };

        static string Red(int text) => GameUtil.ColorText(GameUtil.GetText(text), ETextColor.Normal_Red);
    }
}

/// <summary>Gifts for all recharges of the account.</summary>
public sealed class SavedTodayPanel : StepsPanel
{
    public override bool HasGift => Account.HasTotalWelfareReward;

    public override void Show() =>
        Show(GameUtil.GetText(GiftTexts.SavedSoFar, Account.GetDayWelfareTotal()), Account.GetDayWelfareTotal(), Account.dayWelfareBackCS.items,
            Account.GetWelfareAwardTotal);
}
