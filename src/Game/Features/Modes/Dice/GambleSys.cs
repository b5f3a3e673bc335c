/*
 * Runs a dice table on which the player picks a stake and a side, big or small, and either pays
 * the stake or watches an advert. AskToPlay and PlayForAdvert check the choice, then the account
 * decides the throw before anything moves; the coroutine Show only acts out that result and hands
 * it to ShowResult. Mask_Image is on from the start of Show until ResetTable and marks a round in
 * progress. ResetTable prepares each round, both when the page opens and when the player taps
 * Close_Mask.
 */
using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIGambleView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Start_Button = null!, FreeStart_Button = null!, Close_Mask = null!;
    [Bind] public readonly Toggle BigButton = null!, SmallButton = null!;
    [Bind] public readonly SceneObject Stakes = null!, Mask_Image = null!, Gaizi_Image = null!, Thrown = null!, ResultPanel = null!;
    [Bind] public readonly Image Device1_Image = null!, Device2_Image = null!, Device3_Image = null!, Keeper = null!;
    [Bind] public readonly Label Free_Text = null!, Yazhu_Text = null!, Result_Text = null!, Coin_Text = null!;
    [Bind] public readonly Wallet Purse = null!;
    [Bind("ResultPanel/Window/Ribbon/Title_Text")] public readonly Label Outcome = null!;
}

/// <summary>The dice game: the player bets gold on a big or a small sum.</summary>
public sealed class GambleSys() : PageSys<GambleSys, UIGambleView>("uipub/uigamble")
{
    /// <summary>Value with the first stake; those of the others follow it in the table.</summary>
    [Ref(typeof(ResControlValInfo), Last = 4)] const uint FirstStake = 4002;
    /// <summary>
    /// Used by ShowResult as the folder of the portrait, as in uis/halficon/30305/.
    /// </summary>
    [Ref(typeof(ResNPCInfo))] const uint Keeper = 30305;
    /// <summary>Index of the stake that an advert pays.</summary>
    const int FreeStake = 2;
    /// <summary>Seconds for which the cup is shaken.</summary>
    const float ShakeSeconds = 1;
    /// <summary>Seconds in which the cup is lifted.</summary>
    const float LiftSeconds = .2f;
    /// <summary>Seconds until the dice lie still.</summary>
    const float RollSeconds = 1.4f;
    /// <summary>Radians a second of the wave by which the cup is shaken.</summary>
    const float ShakeSpeed = 50;
    /// <summary>Degrees by which the cup leans to each side while it is shaken.</summary>
    const float ShakeAngle = 9;
    /// <summary>Pixels by which the cup is lifted.</summary>
    const float LiftHeight = 190;

    /// <summary>
    /// In the order of the stake records: a toggle's index here is also the index given to StakeOf.
    /// </summary>
    Toggle[] stakes = [];
    /// <summary>Where the cup stands between the throws; null before the page was opened.</summary>
    Vector2? cupPosition;

    /// <summary>
    /// Index 0 reads record 4002 and index 2, the free stake, reads 4004, so the records must stay
    /// consecutive.
    /// </summary>
    static uint StakeOf(int index) => (uint)GameUtil.GetControlVal(FirstStake + (uint)index);
    /// <summary>
    /// Whole-number division: 50000 gives 5, and 15000 gives 1 because the remainder is dropped.
    /// </summary>
    static string TextOf(uint stake) => GameUtil.GetText(Words.TenThousands, stake / 10000);
    /// <summary>Index of the chosen stake.</summary>
    int Chosen => Math.Max(0, Array.FindIndex(stakes, static stake => stake.IsOn));
    /// <summary>True when the player has chosen a big or a small sum.</summary>
    bool HasSide => View.BigButton.IsOn || View.SmallButton.IsOn;

    protected override void AddFunction()
    {
        stakes = [.. View.Stakes.AllBelow<Toggle>()];
        for (int i = 0; i < stakes.Length; i++)
        {
            stakes[i].Object.Find("Text")!.Get<Label>()!.Text = TextOf(StakeOf(i));
            // Turns on the first stake, so a round can start without the player touching the
            // stakes.
            stakes[i].IsOn = i == 0;
        }
        View.AddListeners(View.Close_Button, Sounds.Close, static () => CGameRoot.SwitchStateSingleton(SystemEnum.Main));
        View.AddListeners(View.Start_Button, Sounds.Tap, AskToPlay);
        View.AddListeners(View.FreeStart_Button, Sounds.Tap, PlayForAdvert);
        View.AddListeners(View.Close_Mask, Sounds.Tap, ResetTable);
        ResetTable();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_OnlineNewDay, ShowAdverts);

    void ShowAdverts() => View.Free_Text.Text = GameUtil.GetText(ModeTexts.DiceAdverts, Account.GetLastAdNum(AdType.Dubo));

    void ResetTable()
    {
        // Clears the side but not the stake, so the player has to pick big or small anew for each
        // round.
        View.BigButton.IsOn = View.SmallButton.IsOn = false;
        View.Mask_Image.Active = View.ResultPanel.Active = View.Purse.IsQuiet = false;
        View.Gaizi_Image.Active = true;
        // Stored only the first time. After a throw the cup is still raised, and reading its place
        // again would make each round start higher.
        cupPosition ??= View.Gaizi_Image.Rect!.AnchoredPosition;
        View.Gaizi_Image.Rect!.AnchoredPosition = cupPosition.Value;
        View.Thrown.Active = false;
        ShowAdverts();
    }

    void AskToPlay()
    {
        // A true result from GetGamMoney means refusal here, and it is checked before the choice
        // of side.
        if (Account.GetGamMoney()) MessageTipSys.ShowMessage(RefusalTexts.DiceAreOver);
        else if (!HasSide) MessageTipSys.ShowMessage(ModeTexts.NoSideChosen);
        else
        {
            // Read before the question, so the amount staked is the one the player was asked
            // about. The side is read only in Play.
            uint stake = StakeOf(Chosen);
            string asked = GameUtil.ColorText(TextOf(stake), ETextColor.Normal_Yellow);
            ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToStake, asked), () => Play(stake));
        }
    }

    void Play(uint stake)
    {
        // Checked again because the answer comes later: the side may have been cleared, or a throw
        // may already be on the table.
        if (!HasSide || View.Mask_Image.Active) return;
        // Set before the account changes and released by ShowResult once the dice have been seen,
        // or just below when no throw took place.
        View.Purse.IsQuiet = true;
        DiceThrow? thrown = null;
        Tips.Quietly(() =>
        {
            // Null means that no throw took place. The check after Quietly relies on this lambda
            // having run by then.
            thrown = Account.PlayDice(View.BigButton.IsOn, stake);
            return thrown != null;
        });
        if (thrown is { } dice) Run(Show(dice, stake, isFree: false));
        else View.Purse.IsQuiet = false;
    }

    void PlayForAdvert()
    {
        if (!HasSide) MessageTipSys.ShowMessage(ModeTexts.NoSideChosen);
        else if (Chosen != FreeStake) MessageTipSys.ShowMessage(ModeTexts.FreeStakeOnly);
        else
        {
            // Kept from before the advert, so the bet stays on this side whatever the toggles show
            // when it ends.
            bool onBig = View.BigButton.IsOn;
            AdController.Instance.ShowPosAds(AdType.Dubo, View.FreeStart_Button, () =>
            {
                // The page may have been closed during the advert. The throw is still played on
                // the account, but the purse is made quiet only if Show will follow, since
                // ShowResult is what releases it.
                View.Purse.IsQuiet = IsSysEnter;
                DiceThrow dice = default;
                Tips.Quietly(() =>
                {
                    dice = Account.PlayDiceForAdvert(onBig, StakeOf(FreeStake));
                    return IsSysEnter;
                });
                if (IsSysEnter) Run(Show(dice, StakeOf(FreeStake), isFree: true));
            });
        }
    }

    /// <summary>Shakes the cup, lifts it from the dice, and shows what the throw has brought.</summary>
    IEnumerator Show(DiceThrow dice, uint stake, bool isFree)
    {
        View.Mask_Image.Active = true;
        AudioManager.Instance.PlaySound(Sounds.DiceShaken);
        for (float passed = 0; passed < ShakeSeconds; passed += Clock.RealStep)
        {
            // Swings between -9 and 9 degrees, about eight times a second (50 / 2π). At 0.1
            // seconds the angle is sin(5) * 9, about -8.6 degrees.
            View.Gaizi_Image.LocalAngle = MathF.Sin(passed * ShakeSpeed) * ShakeAngle;
            yield return null;
        }
        // The loop ends at whatever angle the last frame had, so the cup has to be set upright
        // before it is lifted.
        View.Gaizi_Image.LocalAngle = 0;
        AudioManager.Instance.PlaySound(Sounds.CupLifted);
        View.Thrown.Active = true;
        int[] faces = [dice.First, dice.Second, dice.Third];
        // Pairs dice with faces by position: a first face of 4 plays the state die-4 on the first
        // child. Each child that is paired needs an Animator below it.
        foreach ((SceneObject place, int face) in View.Thrown.Children.Zip(faces)) place.AllBelow<Animator>().First().Play($"die-{face}");
        for (float passed = 0; passed < LiftSeconds; passed += Clock.RealStep)
        {
            // Computed from the resting place, not from the last frame, so steps do not add up:
            // after 0.1 of 0.2 seconds the cup is 95 pixels up.
            View.Gaizi_Image.Rect!.AnchoredPosition = cupPosition!.Value + new Vector2(0, LiftHeight * passed / LiftSeconds);
            yield return null;
        }
        View.Gaizi_Image.Active = false;
        yield return Wait.Seconds(RollSeconds);
        // The player may have left the page while the dice rolled; the account was settled before
        // Show began, so only the display is skipped.
        if (IsSysEnter) ShowResult(dice, faces, stake, isFree);
    }

    void ShowResult(DiceThrow dice, int[] faces, uint stake, bool isFree)
    {
        if (dice.IsWon) AudioManager.Instance.PlaySound(Sounds.Coins);
        foreach ((Image image, int face) in ((Image[])[View.Device1_Image, View.Device2_Image, View.Device3_Image]).Zip(faces))
            image.Sprite = Assets.Sprite($"uis/uiatlas/dice_{face}");
        // The keeper's mood is the reverse of the player's luck. The names of the Mood members are
        // part of the sprite path, so renaming one changes which file is loaded.
        View.Keeper.Sprite = Assets.Sprite($"uis/halficon/{Keeper}/{(dice.IsWon ? nameof(Art.Mood.Sad) : nameof(Art.Mood.Happy))}");
        View.Outcome.Text = GameUtil.GetText(dice.IsWon ? ModeTexts.SideWon : ModeTexts.SideLost);
        // OnBig is the side that was bet on; IsBig, used in the next line, is the side that the
        // dice gave.
        View.Yazhu_Text.Text = SideOf(dice.OnBig);
        View.Result_Text.Text = $"{dice.First},{dice.Second},{dice.Third} - {SideOf(dice.IsBig)}";
        // A win shows the stake as gain in both kinds of round. A loss shows it with a minus only
        // if the player paid; a lost free round shows the text for free of charge.
        if (dice.IsWon) View.Coin_Text.Text = $"+{TextOf(stake)}";
        else View.Coin_Text.Text = isFree ? GameUtil.GetText(ModeTexts.FreeOfCharge) : $"-{TextOf(stake)}";
        View.ResultPanel.Active = true;
        View.Purse.IsQuiet = false;

        static string SideOf(bool big) => GameUtil.GetText(big ? ModeTexts.BigSide : ModeTexts.SmallSide);
    }
}
