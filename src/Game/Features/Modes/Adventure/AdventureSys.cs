using System.Collections;

namespace Qelmarch.Game;

public sealed class AdventurePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, NoGiveBtn = null!, GiveBtn = null!, SmallBtn = null!, BigBtn = null!;
    [Bind] public readonly SceneObject QiGai = null!, Shaizi = null!, dicefx = null!, Thrown = null!;
    [Bind] public readonly Image diceResultImg = null!, Person = null!;
    [Bind] public readonly Label CostText = null!, DiceCostText = null!, Name_Text = null!;
}

public enum AdventureKind { Beggar = 1, Dice = 2 }

/// <summary>What happens on the road: somebody asks for money, or offers a game. Both are over as soon as the player has decided.</summary>
public sealed class AdventureSys() : PageSys<AdventureSys, AdventurePageView>("uiheroinfo/adventurepage")
{
    const uint BeggarsThanks = 2100000, Bet = 4001, Nothing = 11300039;
    const int LeastAsked = 8000, MostAsked = 12000, GivesBack = 90, WinsBelow = 5;
    const int Asks = 10051, Bets = 10052, Empty = 100080, Thanks = 100081, TooPoor = 100082, Lost = 100083, CantBet = 100117, PurseIsFull = 100118;
    const float Shaking = .7f, Rolling = 1.2f;

    AdventureKind kind = AdventureKind.Beggar;
    string name = "";
    int asked;
    bool isRolling, hasRolled;

    static ulong Stake => (ulong)GameUtil.GetControlValInt(Bet);

    public static void Open(AdventureKind kind, string name)
    {
        (Instance.kind, Instance.name) = (kind, name);
        CGameRoot.OverlapState(SystemEnum.Adventure);
    }

    protected override void AddFunction()
    {
        (isRolling, hasRolled) = (false, false);
        View.AddListeners(View.Close_Button, Sounds.Close, () => { if (!isRolling) Close(); });
        View.AddListeners(View.NoGiveBtn, Sounds.Tap, Close);
        View.AddListeners(View.GiveBtn, Give, onlyOne: true);
        View.AddListeners(View.BigBtn, Sounds.Tap, () => Play(big: true));
        View.AddListeners(View.SmallBtn, Sounds.Tap, () => Play(big: false));
        View.Person.Sprite = Assets.Sprite(kind == AdventureKind.Beggar ? "card/1/30001" : "card/1/30002");
        View.Name_Text.Text = name;
        View.QiGai.Active = kind == AdventureKind.Beggar;
        View.Shaizi.Active = kind != AdventureKind.Beggar;
        asked = Chance.Whole(LeastAsked, MostAsked);
        View.CostText.Text = GameUtil.GetText(Asks, asked);
        View.DiceCostText.Text = GameUtil.GetText(Bets, Stake);
        View.dicefx.Active = false;
        ShowFace(1);
    }

    void Give()
    {
        if (!Account.ReduceMoney(ECoinType.Gold, (ulong)asked))
        {
            MessageTipSys.ShowMessage(TooPoor);
            return;
        }
        BagItem? thanks = Chance.Whole(0, 100) < GivesBack ? GameUtil.RollReward(BeggarsThanks) : null;
        AudioManager.Instance.PlaySound(thanks != null ? Sounds.Tap : Nothing);
        if (thanks != null)
        {
            Account.AddItemOne(thanks.TableId, 1);
            Account.RecordItemsAction(Deeds.HelpedBeggar, thanks.TableId, 1);
        }
        MessageTipSys.ShowMessage(thanks != null ? Thanks : Empty, name);
        Close();
    }

    /// <summary>It is decided and paid at once; the dice only show it.</summary>
    void Play(bool big)
    {
        if (isRolling) return;
        ulong stake = Stake;
        if (hasRolled) Close();
        else if (AccountMag.Diamond < stake) MessageTipSys.ShowMessage(CantBet);
        else if (AccountMag.Diamond + stake > (ulong)RemoteSetControl.Instance.DiamondLimit) MessageTipSys.ShowMessage(PurseIsFull);
        else if (Account.ReduceMoney(ECoinType.Diamond, stake))
        {
            bool won = Chance.Whole(1, 11) < WinsBelow;
            if (won) MessageTipSys.Quietly(() =>
            {
                Account.AddMoney(ECoinType.Diamond, 2 * stake);
                Account.RecordItemsAction(Deeds.WonAtRoadside, 0, 0, diamond: 2 * stake);
            });
            Run(Roll(won == big ? Chance.Whole(4, 7) : Chance.Whole(1, 4), won));
        }
    }

    IEnumerator Roll(int face, bool won)
    {
        (isRolling, hasRolled) = (true, true);
        View.diceResultImg.Object.Active = false;
        View.dicefx.Active = true;
        AudioManager.Instance.PlaySound(Sounds.DiceShaken);
        yield return Wait.Seconds(Shaking);
        View.dicefx.Active = false;
        View.Thrown.Active = true;
        View.Thrown.AllBelow<Animator>().First().Play($"die-{face}");
        yield return Wait.Seconds(Rolling);
        isRolling = false;
        if (!IsSysEnter) yield break;
        ShowFace(face);
        if (!won)
        {
            MessageTipSys.ShowMessage(Lost);
            yield break;
        }
        AudioManager.Instance.PlaySound(Sounds.Coins);
        MessageTipSys.ShowMessage(News.Gained, GameUtil.ColorText($"{GameUtil.GetCoinName(ECoinType.Diamond)}x{2 * Stake}", ETextColor.Normal_Yellow));
    }

    void ShowFace(int face)
    {
        View.Thrown.Active = false;
        View.diceResultImg.Object.Active = true;
        View.diceResultImg.Sprite = Assets.Sprite($"uis/uiatlas/dice_{face}");
    }
}
