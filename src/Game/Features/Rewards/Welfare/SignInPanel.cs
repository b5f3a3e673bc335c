namespace Qelmarch.Game;

/// <summary>One day of the week.</summary>
public sealed class DayCellView : BaseUIView
{
    [Bind] public readonly GiftCellView AwardBlock = null!;
    [Bind] public readonly SceneObject Next = null!, Empty = null!, Full = null!;
}

/// <summary>Gifts for signing in on seven days, which then begin again.</summary>
public sealed class SignInPanel : WelfarePanel
{
    [Bind] public readonly SceneObject RewardArea = null!;
    [Bind] public readonly Button TakeBtn_Button = null!;

    public override bool HasGift => Account.IsWeekSignPending;

    public override void Show()
    {
        (int signed, bool isPending, int day) = (Account.SignedDays, Account.IsWeekSignPending, 0);
        TabWeekSignData[] days = CNetSys.WeekSignDays;
        foreach (DayCellView bowl in RewardArea.AllBelow<DayCellView>())
        {
            bool isDrunk = day < signed, isNext = isPending && day == signed;
            bowl.Object.Active = day < days.Length;
            if (day < days.Length)
            {
                Reward gift = days[day].tab_data.reward[0];
                bowl.AwardBlock.Show(new(gift.id, gift.count), isDrunk ? GiftState.Taken : GiftState.NotYet, isNext ? Sign : null);
            }
            (bowl.Next.Active, bowl.Empty.Active, bowl.Full.Active) = (isNext, isDrunk, !isDrunk);
            day++;
        }
        TakeBtn_Button.Interactable = isPending;
        TakeBtn_Button.Object.GetBelow<Label>()!.Text = GameUtil.GetText(isPending ? GiftTexts.SignIn : GiftTexts.SignedIn);
        TakeBtn_Button.Clicked = Sign;
    }

    static void Sign() => Take(Account.TakeWeekSign);
}
