using System.Collections;

namespace Qelmarch.Game;

/// <param name="Id">By which the play mode counts him.</param>
public readonly record struct Opponent(uint Id, uint Monster, uint Level);

/// <summary>Fight after fight without a tap between, until one is lost or the tick is taken away.</summary>
public sealed class Streak
{
    /// <summary>Time enough to see who comes next, and to stop.</summary>
    const float Breath = 1.6f;
    /// <summary>Whoever is so many levels below the player isn't worth a look.</summary>
    const uint Outgrown = 12;
    const int Several = 3;

    bool isOut;
    /// <summary>He was, and held out all the same.</summary>
    uint tough;

    /// <summary>Made when a game begins: nothing of an earlier one is under way any more.</summary>
    public Streak() => IsUnderWay = false;

    /// <summary>He has ticked it.</summary>
    public bool GoesOn { get; private set; }

    /// <summary>The fight is one of many: what it brought needn't be waited for.</summary>
    public static bool IsUnderWay { get; private set; }

    /// <summary>He leaves for a fight.</summary>
    public void Leave() => (isOut, IsUnderWay) = (true, GoesOn);

    /// <summary>The page is open again.</summary>
    /// <param name="next">Begins the next fight, if there is one.</param>
    public void Return(BaseUIView view, Toggle tick, bool hasWon, Action next)
    {
        bool isBack = isOut;
        isOut = IsUnderWay = false;
        GoesOn &= !isBack || hasWon;
        tick.IsOn = GoesOn;
        view.AddListeners(tick, on => GoesOn = on);
        if (isBack && GoesOn) view.Object.Tween.Later(Breath, () => { if (GoesOn && view.IsLive) next(); });
    }

    public bool HasOutgrown(Opponent other) => other.Id != tough && other.Level + Outgrown < AccountMag.Level;

    /// <summary>Who has several of them before him hears that it can be done quickly.</summary>
    public void Offer(IEnumerable<Opponent> weak)
    {
        if (!GoesOn && weak.Take(Several).Count() == Several) MessageTipSys.ShowMessage("底下这些人拦不住你：勾上“一路打”，一口气打过去。");
    }

    /// <summary>
    /// Whoever comes late doesn't watch dozens of fights that ask nothing of him: behind closed doors he fights them all, to the first who holds him.
    /// </summary>
    /// <param name="won">Books everybody who was beaten, and lays out what they bring.</param>
    /// <param name="page">Where he comes back to.</param>
    public void RunUp(BattleType type, IEnumerable<Opponent> others, Action<List<uint>> won, SystemEnum page)
    {
        List<uint> beaten = [];
        MaskTransfer.StartTransfer(
            loader: FightOn,
            after: () =>
            {
                if (beaten.Count == 0)
                {
                    MessageTipSys.ShowMessage("这位拦得住你，得好好打一架。");
                    return;
                }
                won(beaten);
                BattleResultSys.Instance.OpenSys(true, _ =>
                {
                    Leave();   // only now: so much wants to be looked at
                    CGameRoot.OverlapState(page);
                });
            },
            isClash: true);

        IEnumerator FightOn()
        {
            foreach (Opponent other in others)
            {
                BattleUISys.Instance.StartBattle(type, other.Id, TableResMgr.GetRecordById<ResMonsterData>(other.Monster)!, 0, other.Level);
                if (!MapSceneSys.Instance.FightUnseen(type, other.Id))
                {
                    tough = other.Id;
                    yield break;
                }
                beaten.Add(other.Id);
                yield return null;
            }
        }
    }
}
