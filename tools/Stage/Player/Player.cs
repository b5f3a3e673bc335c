using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>
/// Plays the game like a plain, sensible player: follows the main story, answers talks and fights, looks after the heroes, and stops for the night.
/// </summary>
sealed class Player
{
    /// <summary>Seconds of play after which a task counts as impossible.</summary>
    const double MostSecondsForTask = 3600;
    /// <summary>Seconds between two actions.</summary>
    const double Breath = .4;
    /// <summary>Seconds after which a fight counts as stuck.</summary>
    const double LongestFight = 300;
    /// <summary>Seconds that the player needs to read one character.</summary>
    const double Reading = .1;
    /// <summary>Seconds of play after which the player stops for the night.</summary>
    const double Day = 90 * 60;
    static readonly TimeSpan Night = TimeSpan.FromHours(22);
    /// <summary>Number of defeats after which a task counts as impossible.</summary>
    const int MostDefeats = 12;
    /// <summary>Number of other monsters to beat after a further defeat, for each one before it.</summary>
    const int PracticeFights = 2;
    /// <summary>Round in which `BreakOff` closes the game.</summary>
    const int BreakOffRound = 2;

    readonly Session game;
    readonly Touch touch;
    readonly Diary diary;
    readonly Home home;
    double wokeUp;
    /// <summary>Number of other monsters to beat before the next try at the task.</summary>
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

    /// <summary>Plays until a task of the main story is completed; 0 stands for the current one.</summary>
    public void Play(uint last)
    {
        game.EnsureRunning();
        while (!IsInGame) GoOn();
        if (last == 0) last = Task;
        while (!Account.IsMainLineOver && (Task == last || !Account.IsMainTaskUnLock(last)))
        {
            uint task = Task;
            for (double began = game.Played; !IsInGame || Task == task && !Account.IsMainLineOver; GoOn())
                if (game.Played - began > MostSecondsForTask || diary.Lost > MostDefeats) throw new StepException($"The player gets stuck at task {task}");
            diary.Close(task);
            home.IsDue = true;
        }
        diary.Sum();
    }

    /// <summary>Closes the game during a fight and starts it again a minute later. Fails when the player has lost or gained anything by it.</summary>
    public void BreakOff()
    {
        game.EnsureRunning();
        // Short fights may end before that round.
        for (int fights = 0; !IsFighting || BattleUISys.Instance.Battle!.Round < BreakOffRound; fights++)
        {
            if (fights == MostDefeats) throw new StepException("No fight goes on for long enough");
            while (!IsFighting) GoOn();
            game.PassUntil(static () => !IsFighting || BattleUISys.Instance.Battle!.Round >= BreakOffRound, LongestFight);
        }
        string before = Belongings.List();
        game.Restart(TimeSpan.FromMinutes(1));
        while (!IsInGame) GoOn();
        string after = Belongings.List();
        if (after != before) throw new StepException($"The player had\n{before}\nand has\n{after}");
    }

    /// <summary>Deals with whatever covers the map: a talk, a guide, a fight or its result. False when nothing does.</summary>
    public bool Answer()
    {
        if (CGameRoot.mCurState == SystemEnum.Start) Enter();
        else if (MaskTransfer.Instance.IsTransferring || CGameRoot.SystemIsOn(SystemEnum.Progress)) game.Pass(Breath);
        else if (CGameRoot.SystemIsOn(SystemEnum.Guide)) touch.Tap("NextClick_Btn");
        else if (CGameRoot.SystemIsOn(SystemEnum.Story)) diary.Do("talks", Listen);
        else if (CGameRoot.SystemIsOn(SystemEnum.BattleResult)) touch.Tap("TipBtn_Text");
        else if (CGameRoot.mCurState == SystemEnum.Battle) diary.Do("fights", Fight);
        else if (CGameRoot.SystemIsOn(SystemEnum.SelItem)) touch.TakeFirst();
        else if (CGameRoot.mCurState != SystemEnum.Main || CGameRoot.HasSystemOn2()) touch.Back();   // any other page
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
        else if (practice > 0 && MapSteps.NearestMonster is { } monster) diary.Do("practice", () => MapSteps.Meet(game, monster));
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
        practice = isWon ? Math.Max(0, practice - 1) : PracticeFights * (diary.Lost - 1);
        if (!isWon) home.IsDue = home.HasLost = true;
    }

    /// <summary>Closes the game for the night and starts it again the next morning.</summary>
    void Sleep()
    {
        game.Restart(Night);
        wokeUp = game.Played;
        diary.Held("slept");
        home.IsMorning = home.IsDue = true;
    }
}
