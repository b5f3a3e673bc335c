using System.Collections;

namespace Qelmarch.Game;

// What meets a new player by itself: notices, and a hand that shows him round.
public sealed partial class MainGamePageSys
{
    const uint FirstGuide = 1001, TeamGuide = 2001, OutfitGuide = 3001, LevelGuide = 4001, HomeGuide = 5001;
    /// <summary>Who he is, where he is, and what is wrong this morning.</summary>
    const uint Waking = 100001;
    /// <summary>The first level with a move to choose; whoever rises by two at once hasn't missed it.</summary>
    const int LevelOfGuide = 5, Late = 2;
    const string FirstGuideDone = "guide1001", LevelGuideDone = "guide4001", NoticeRead = "noticeRead", GuideLeft = "guideLeft",
        KnowsMoves = "knowsMoves";

    bool wasWelcomed, noticeWasOpened;

    /// <summary>Who has read it isn't told the same again, and nobody is told that there is nothing new.</summary>
    void OpenNoticeOnce()
    {
        string notice = RemoteSetControl.Instance.Notice;
        if (noticeWasOpened || notice == "" || Preferences.Player.Get(NoticeRead, "") == notice) return;
        noticeWasOpened = true;
        Preferences.Player.Set(NoticeRead, notice);
        CGameRoot.OverlapState(SystemEnum.Notice);
    }

    void OpenFirstNotice()
    {
        if (wasWelcomed) return;
        wasWelcomed = true;
        // A new player has other things to look at first.
        if (Account.tasklistCS.main_task.total_count > 0)
        {
            FirstPrompts.Begin(OpenNoticeOnce);
            BagSys.Instance.RemindOfBoxes();
            Run(Remind());
        }
        else if (Preferences.Player.Get(FirstGuideDone, 0) == 0) StartFirstGuide();
        if (Preferences.Player.Get(GuideLeft, 0) is > 0 and var guide) ShowAround((uint)guide);
    }

    /// <summary>Whoever comes back after a night has forgotten what he was about.</summary>
    IEnumerator Remind()
    {
        while (!Attention.IsIdle) yield return null;
        if (TaskSys.GetTaskByType(TaskType.E_Main) is { } task) GameStationSys.Instance.ShowTask(task.tab_data);
    }

    void StartFirstGuide()
    {
        Run(Show());

        IEnumerator Show()
        {
            while (!Attention.HasTimeForTalks) yield return null;
            StorySys.OpenStoryUI(Waking, static _ => { });
            while (!Attention.IsFree) yield return null;
            // Whoever was faster has already asked the one that it would send him to.
            if (Account.tasklistCS.main_task.total_count == 0) Guide(FirstGuide);
            while (GuideSys.Instance.IsSysEnter) yield return null;
            Preferences.Player.Set(FirstGuideDone, 1);
        }
    }

    /// <summary>
    /// Begins a guide as soon as its button is there, and the player has read what he got, or wants to go on. Whoever quits before he has seen
    /// to it is shown it again.
    /// </summary>
    public void ShowAround(uint guide)
    {
        Preferences.Player.Set(GuideLeft, (int)guide);
        Run(Show());

        IEnumerator Show()
        {
            do yield return null;
            while (!Attention.HasTimeForGuides);
            Guide(guide);
            while (GuideSys.Instance.IsSysEnter && GuideSys.Instance.mNowData?.tab_data.id == guide) yield return null;
            Preferences.Player.Set(GuideLeft, 0);
        }
    }

    /// <summary>Every guide begins at a button of the rail's front.</summary>
    void Guide(uint id)
    {
        // He has found out by himself.
        if (id switch
        {
            TeamGuide => WholeTeam.People.Count > 1,
            OutfitGuide => !Wardrobe.HasBetterFor(MainPlayerSys.Instance.GetMainHeroEntry()!),   // the shoes are his
            HomeGuide => WorldMapSys.IsKnown,
            LevelGuide => Preferences.Player.Get(KnowsMoves, 0) == 1,
            _ => false,
        }) return;
        if (!View.PanelOneBtn.Active) SwapRail();
        GuideSys.Instance.StartGuide(id);
    }

    void TryStartLevelGuide()
    {
        if (AccountMag.Level is < LevelOfGuide or > LevelOfGuide + Late || Preferences.Player.Get(LevelGuideDone, 0) == 1) return;
        Preferences.Player.Set(LevelGuideDone, 1);
        ShowAround(LevelGuide);
    }

    /// <summary>A tap on the lit place does what the button below it does.</summary>
    void ListenToGuides()
    {
        Listen(GameMsgID.E_Guide_1001, static () => TaskSys.Open(TaskType.E_Main));
        Listen(GameMsgID.E_Guide_2001, () =>
        {
            HeroInfoSys.Instance.guidID = GuideSys.Instance.mNowData?.tab_data.id ?? 0;
            GuideSys.Instance.Close();
            OpenTeam();
        });
        Listen(GameMsgID.E_Guide_3001, OpenBag);
        Listen(GameMsgID.E_Guide_4001, static () => MainPlayerSys.OpenPage(0));
        Listen(GameMsgID.E_Guide_5001, static () => Open(SystemEnum.WorldMap));
    }
}
