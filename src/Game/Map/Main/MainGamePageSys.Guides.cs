using System.Collections;

namespace Qelmarch.Game;

// What meets a new player by itself: notices, and a hand that shows him round.
public sealed partial class MainGamePageSys
{
    const uint FirstGuide = 1001, LevelGuide = 4001;
    /// <summary>The line of the story with which a new game begins.</summary>
    const uint Waking = 100001;
    /// <summary>The first level with a skill to choose.</summary>
    const int LevelOfGuide = 5;
    /// <summary>So many levels later the guide still comes, for players who rise by several levels at once.</summary>
    const int Late = 2;
    const string LevelGuideDone = "guide4001", NoticeRead = "noticeRead";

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
        FirstPrompts.Begin(OpenNoticeOnce);
    }

    /// <summary>Begins a new game with a talk, and then shows where tasks are found. Notices wait for the next start.</summary>
    public void StartFirstGuide()
    {
        wasWelcomed = true;
        Run(Welcome());

        IEnumerator Welcome()
        {
            while (!Attention.IsMapFree) yield return null;
            StorySys.OpenStoryUI(Waking, _ => ShowAround(FirstGuide));
        }
    }

    /// <summary>Starts a guide. Its first step lights a button on the front of the rail.</summary>
    public void ShowAround(uint guide)
    {
        RefreshModuleButtons();
        if (!View.PanelOneBtn.Active) SwapRail();
        GuideSys.Instance.StartGuide(guide);
    }

    void TryStartLevelGuide()
    {
        if (AccountMag.Level is < LevelOfGuide or > LevelOfGuide + Late || !Attention.IsMapFree) return;
        if (Preferences.Player.Get(LevelGuideDone, 0) == 1) return;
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
