using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>
/// A plain, sensible player. He follows the main line where its arrow leads, deals with whatever comes between, looks after his people when
/// something has changed, and goes to bed in time.
/// </summary>
sealed class Player
{
    /// <summary>Nobody needs longer for one task.</summary>
    const double Longest = 3600;
    const double Breath = .4, LongestFight = 300;
    /// <summary>Seconds that a sign takes to be read.</summary>
    const double Reading = .1;
    const double Day = 90 * 60;
    static readonly TimeSpan Night = TimeSpan.FromHours(22);
    /// <summary>So often somebody loses before he gives up.</summary>
    const int Patience = 12;
    /// <summary>After each defeat he first beats so many others.</summary>
    const int Practice = 2;
    /// <summary>The round in which somebody calls him.</summary>
    const int Interrupted = 2;

    readonly Session game;
    readonly Touch touch;
    readonly Diary diary;
    readonly Home home;
    double wokeUp;
    int practice;

    public Player(Session game)
    {
        this.game = game;
        touch = new(game);
        diary = new(game, touch);
        home = new(touch, diary);
    }

    static CNetSys Account => CNetSys.Instance;
    static bool IsInGame => Account is { IsGameBegun: true } && CGameRoot.mCurState is not (SystemEnum.Start or SystemEnum.FirstLoad);
    static bool IsFighting =>
        CGameRoot.mCurState == SystemEnum.Battle && BattleUISys.Instance.Battle is { batState: not (BattleState.E_Result or BattleState.E_Over) };
    static uint Task => Account.GetTaskId(TaskType.E_Main);

    /// <summary>Until a task of the main line is done; 0: the one that he is at.</summary>
    public void Play(uint last)
    {
        game.EnsureRunning();
        while (!IsInGame) GoOn();
        if (last == 0) last = Task;
        while (!Account.IsMainLineOver && (Task == last || !Account.IsMainTaskUnLock(last)))
        {
            uint task = Task;
            for (double began = game.Played; !IsInGame || Task == task && !Account.IsMainLineOver; GoOn())
                if (game.Played - began > Longest || diary.Lost > Patience) throw new StepException($"He doesn't get on with task {task}");
            diary.Close(task);
            home.IsDue = true;
        }
        diary.Sum();
    }

    /// <summary>Somebody calls him away while the blows fall. He is back in a minute, and counts his things.</summary>
    public void BreakOff()
    {
        game.EnsureRunning();
        // Some are won before anybody could call.
        for (int fights = 0; !IsFighting || BattleUISys.Instance.Battle!.Round < Interrupted; fights++)
        {
            if (fights == Patience) throw new StepException("No fight goes on for long enough");
            while (!IsFighting) GoOn();
            game.PassUntil(static () => !IsFighting || BattleUISys.Instance.Battle!.Round >= Interrupted, LongestFight);
        }
        string before = Belongings.List();
        game.Restart(TimeSpan.FromMinutes(1));
        while (!IsInGame) GoOn();
        if (Belongings.List() is var after && after != before) throw new StepException($"He had\n{before}\nand has\n{after}");
    }

    /// <summary>Deals with whatever has come between him and the map: a talk, a fight and its end. False when the way is free.</summary>
    public bool Answer()
    {
        if (CGameRoot.mCurState == SystemEnum.Start) Enter();
        else if (MaskTransfer.Instance.IsTransferring || CGameRoot.SystemIsOn(SystemEnum.Progress)) game.Pass(Breath);
        else if (CGameRoot.SystemIsOn(SystemEnum.Guide)) touch.Tap("NextClick_Btn");
        else if (CGameRoot.SystemIsOn(SystemEnum.Story)) diary.Do("talks", Listen);
        else if (CGameRoot.SystemIsOn(SystemEnum.BattleResult)) touch.Tap("TipBtn_Text");
        else if (CGameRoot.mCurState == SystemEnum.Battle) diary.Do("fights", Fight);
        else if (CGameRoot.SystemIsOn(SystemEnum.SelItem)) touch.TakeFirst();
        else if (CGameRoot.mCurState != SystemEnum.Main || CGameRoot.HasSystemOn2()) touch.Back();   // the notice of the day, a page that a guide has led to
        else return false;
        return true;
    }

    void GoOn()
    {
        Act();
        game.Pass(Breath);
    }

    void Act()
    {
        if (Answer() || CGameRoot.mCurState != SystemEnum.Main || !Touch.Sees("PlayerLvText")) return;
        diary.Look();
        if (home.IsDue) diary.Do("pages", home.LookAfter);
        else if (game.Played - wokeUp > Day) Sleep();
        else if (Touch.Sees("WeakDeBuffPart")) diary.Do("weak legs", Wait);
        else if ((practice > 0 ? MapSteps.Prey : null) is { } prey) diary.Do("practice", () => MapSteps.Meet(game, prey));
        else if (TaskSigns.Goal is { HadPlant: true } goal) diary.Do("ways", () => MapSteps.Meet(game, goal));
        else diary.Do("waiting", Wait);
    }

    void Wait() => game.Pass(1);

    void Enter()
    {
        if (Target.Read("ActionToggle").Seen?.Get<Toggle>() is { IsOn: false } tick) touch.Tap(tick.Object);
        touch.Tap("BtnText");
    }

    void Listen()
    {
        game.Pass(Touch.Read("TxtContent").Length * Reading);
        touch.Tap("bgMaskImg");
    }

    void Fight()
    {
        if (BattleUISys.Instance.Battle is not { } battle) return;
        if (!battle.IsAuto) touch.Tap("BtnAuto");
        game.PassUntil(static () => CGameRoot.SystemIsOn(SystemEnum.BattleResult) || CGameRoot.SystemIsOn(SystemEnum.Guide)
            || CGameRoot.mCurState != SystemEnum.Battle, LongestFight);
        if (!CGameRoot.SystemIsOn(SystemEnum.BattleResult)) return;
        bool isWon = BattleResultSys.Instance.isWin;
        diary.Fought(isWon, battle.Round, TableResMgr.GetRecordById<ResMonsterData>(MapSceneSys.Instance.BattleId)?.monster_name ?? "");
        practice = isWon ? Math.Max(0, practice - 1) : Practice * diary.Lost;
        if (!isWon) home.IsDue = home.HasLost = true;
    }

    /// <summary>He has had enough for today.</summary>
    void Sleep()
    {
        game.Restart(Night);
        wokeUp = game.Played;
        diary.Held("slept");
        home.IsMorning = home.IsDue = true;
    }
}
