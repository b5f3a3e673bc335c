/*
 * Shows the sign-in gifts as bowls and lets the player take the next one. Show compares each
 * bowl's place with Account.SignedDays to tell taken, next and later days apart. The next bowl and
 * the button share Sign, which hands Account.TakeWeekSign to Take.
 */
namespace Qelmarch.Game;

/// <summary>One of the seven days: a bowl of soup, which is empty once the player has signed in.</summary>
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
        bool isPending = Account.IsWeekSignPending;
        TabWeekSignData[] days = CNetSys.WeekSignDays;
        foreach ((int day, DayCellView bowl) in RewardArea.AllBelow<DayCellView>().Index())
        {
            bowl.Object.Active = day < days.Length;
            // Skipping the hidden bowls keeps days[day] within the array.
            if (day >= days.Length) continue;
            bool isTaken = day < Account.SignedDays;
            // Places count from zero: with SignedDays at 2, bowls 0 and 1 are taken and bowl 2 is
            // next, provided a sign-in is pending.
            bool isNext = isPending && day == Account.SignedDays;
            Reward gift = days[day].tab_data.reward[0];
            // Due is not passed here, so the cell's red mark stays off and Next marks the bowl
            // instead.
            bowl.AwardBlock.Show(new(gift.id, gift.count), isTaken ? GiftState.Taken : GiftState.NotYet, isNext ? Sign : null);
            bowl.Next.Active = isNext;
            bowl.Empty.Active = isTaken;
            bowl.Full.Active = !isTaken;
        }
        TakeBtn_Button.Interactable = isPending;
        TakeBtn_Button.Object.GetBelow<Label>()!.Text = GameUtil.GetText(isPending ? GiftTexts.SignIn : GiftTexts.SignedIn);
        TakeBtn_Button.Clicked = Sign;
    }

    static void Sign() => Take(Account.TakeWeekSign);
}
