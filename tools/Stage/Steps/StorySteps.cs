using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Stage;

/// <summary>The main line, by nothing but a player's taps.</summary>
static class StorySteps
{
    /// <summary>Nobody needs longer for one task.</summary>
    const double Longest = 1200;
    const double Breath = .4;

    [Step("quest [TASK]", "plays the main line by taps, one task or up to that one: goes where the arrow leads, talks and fights")]
    static void Quest(Session game, uint last = 0)
    {
        game.EnsureRunning();
        do
        {
            uint task = Current;
            for (double began = Clock.SinceStart; Current == task && !CNetSys.Instance.IsMainLineOver;)
            {
                if (Clock.SinceStart - began > Longest) throw new StepException($"Task {task} takes for ever");
                GoOn(game);
            }
            Console.WriteLine($"  task {task} done after {Clock.SinceStart:0} s, level {CNetSys.Instance.accountCS.level}");
        }
        while (last != 0 && Current != 0 && !CNetSys.Instance.IsMainTaskUnLock(last));
    }

    static uint Current => CNetSys.Instance.GetTaskId(TaskType.E_Main);

    static void GoOn(Session game)
    {
        if (MaskTransfer.Instance.IsTransferring || CGameRoot.SystemIsOn(SystemEnum.Progress)) game.Pass(Breath);
        else if (CGameRoot.SystemIsOn(SystemEnum.Guide)) Tap("NextClick_Btn");
        else if (CGameRoot.SystemIsOn(SystemEnum.Story)) Tap("bgMaskImg");
        else if (CGameRoot.SystemIsOn(SystemEnum.BattleResult)) Tap("667,700");
        else if (CGameRoot.mCurState == SystemEnum.Battle) Fight(game);
        else if (CGameRoot.mCurState == SystemEnum.Main && !CGameRoot.HasSystemOn2() && TaskSigns.Goal is { HadPlant: true } goal) MapSteps.Meet(game, goal);
        game.Pass(Breath);

        void Tap(string name) => game.Tap(Target.Read(name).Reach());
    }

    static void Fight(Session game)
    {
        if (BattleUISys.Instance.Battle is { IsAuto: false }) game.Tap(Target.Read("BtnAuto").Reach());
        game.PassUntil(() => CGameRoot.SystemIsOn(SystemEnum.BattleResult) || CGameRoot.mCurState != SystemEnum.Battle, 300);
    }
}
