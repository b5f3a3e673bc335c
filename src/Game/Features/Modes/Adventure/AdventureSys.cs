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

/// <summary>Adventures on the road: a beggar who asks for gold, or a game of dice for diamonds.</summary>
public sealed class AdventureSys() : PageSys<AdventureSys, AdventurePageView>("uiheroinfo/adventurepage")
{
    /// <summary>Sound for a gift that brings nothing in return.</summary>
    [Ref(typeof(ResGameResInfo))] const uint NoThanks = 11300039;
    /// <summary>Least gold that the beggar asks for.</summary>
    const int MinAsked = 8000;
    /// <summary>Most gold that the beggar asks for.</summary>
    const int MaxAsked = 12000;
    /// <summary>Seconds for which the die is shaken.</summary>
    const float ShakeSeconds = .3f;
    /// <summary>Seconds until the die lies still.</summary>
    const float RollSeconds = 1.2f;

    AdventureKind kind = AdventureKind.Beggar;
    /// <summary>Name of the person on the road.</summary>
    string name = "";
    /// <summary>Called with true each time the page has opened.</summary>
    Action<bool>? callback;
    /// <summary>Gold that the beggar asks for.</summary>
    int asked;
    bool isRolling, hasRolled;

    /// <param name="callback">Called with true each time the page has opened.</param>
    public static void Open(AdventureKind kind, string name, Action<bool>? callback = null)
    {
        Instance.kind = kind;
        Instance.name = name;
        Instance.callback = callback;
        CGameRoot.OverlapState(SystemEnum.Adventure);
    }

    protected override void AddFunction()
    {
        isRolling = hasRolled = false;
        View.AddListeners(View.Close_Button, Sounds.Close, () => { if (!isRolling) Close(); });
        View.AddListeners(View.NoGiveBtn, Sounds.Tap, Close);
        View.AddListeners(View.GiveBtn, Give, onlyOne: true);
        View.AddListeners(View.BigBtn, Sounds.Tap, () => Play(big: true));
        View.AddListeners(View.SmallBtn, Sounds.Tap, () => Play(big: false));
        View.Person.Sprite = Assets.Sprite(kind == AdventureKind.Beggar ? "card/1/30001" : "card/1/30002");
        View.Name_Text.Text = name;
        View.QiGai.Active = kind == AdventureKind.Beggar;
        View.Shaizi.Active = kind != AdventureKind.Beggar;
        asked = Chance.Whole(MinAsked, MaxAsked);
        View.CostText.Text = GameUtil.GetText(ModeTexts.BeggarAsks, asked);
        View.DiceCostText.Text = GameUtil.GetText(ModeTexts.AdventureStake, CNetSys.RoadsideStake);
        View.dicefx.Active = false;
        SetBetsReady(true);
        ShowFace(1);
        callback?.Invoke(true);
    }

    void Give()
    {
        if (!Account.GiveToBeggar((uint)asked, out BagItem? thanks)) return;
        AudioManager.Instance.PlaySound(thanks != null ? Sounds.Tap : NoThanks);
        MessageTipSys.ShowMessage(thanks != null ? ModeTexts.BeggarThanks : ModeTexts.BeggarOwes, name);
        Close();
    }

    /// <summary>Throws the die once; after the throw, the buttons close the page.</summary>
    void Play(bool big)
    {
        if (isRolling) return;
        if (hasRolled)
        {
            Close();
            return;
        }
        AdventureThrow? thrown = null;
        Tips.Quietly(() =>
        {
            thrown = Account.PlayAtRoadside(big);
            return thrown != null;
        });
        if (thrown is { } die) Run(Roll(die.Face, die.IsWon));
    }

    IEnumerator Roll(int face, bool won)
    {
        isRolling = hasRolled = true;
        SetBetsReady(false);
        View.diceResultImg.Object.Active = false;
        View.dicefx.Active = true;
        AudioManager.Instance.PlaySound(Sounds.DiceShaken);
        yield return Wait.Seconds(ShakeSeconds);
        View.dicefx.Active = false;
        View.Thrown.Active = true;
        View.Thrown.AllBelow<Animator>().First().Play($"die-{face}");
        yield return Wait.Seconds(RollSeconds);
        isRolling = false;
        if (!IsSysEnter) yield break;
        ShowFace(face);
        if (!won)
        {
            MessageTipSys.ShowMessage(ModeTexts.AdventureBetLost);
            yield break;
        }
        AudioManager.Instance.PlaySound(Sounds.Coins);
        MessageTipSys.ShowGain(GameUtil.GetCoinName(ECoinType.Diamond), 2 * CNetSys.RoadsideStake);
    }

    void SetBetsReady(bool isReady)
    {
        View.SmallBtn.SetReady(isReady);
        View.BigBtn.SetReady(isReady);
    }

    void ShowFace(int face)
    {
        View.Thrown.Active = false;
        View.diceResultImg.Object.Active = true;
        View.diceResultImg.Sprite = Assets.Sprite($"uis/uiatlas/dice_{face}");
    }
}
