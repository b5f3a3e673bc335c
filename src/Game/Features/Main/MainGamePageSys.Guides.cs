namespace Qelmarch.Game;

// The notice at the first entry, the opening words of the story, and guides.
public sealed partial class MainGamePageSys
{
    /// <summary>Guide of a new game.</summary>
    const uint FirstGuide = 1001;
    /// <summary>Guide that starts when the player has reached a certain level.</summary>
    const uint LevelGuide = 4001;
    /// <summary>The story's opening words.</summary>
    const uint Opening = 100001;
    /// <summary>Lowest and highest level at which the level guide starts. A fight can raise the player by two levels at once.</summary>
    const int FirstGuideLevel = 5, LastGuideLevel = 7;
    /// <summary>Name under which the settings keep that the level guide was shown.</summary>
    const string LevelGuideDone = "guide4001";

    /// <summary>True until the main page has opened for the first time since the game started.</summary>
    bool firstEnter = true;
    /// <summary>True when the first opening begins the story.</summary>
    bool isNewGame;

    /// <summary>Lets the main page begin with the story's opening words and the first guide when it opens.</summary>
    public void StartFirstGuide() => isNewGame = true;

    /// <summary>Opens the operators' notice, if there is one.</summary>
    static void OpenNoticeOnce()
    {
        if (RemoteSetControl.Instance.Notice != "") CGameRoot.OverlapState(SystemEnum.Notice);
    }

    /// <summary>Begins the story, or shows what waits for a player who returns: only once after the start of the game.</summary>
    void ShowFirstPrompts()
    {
        if (!firstEnter) return;
        firstEnter = false;
        if (isNewGame) StorySys.OpenStoryUI(Opening, _ => ShowAround(FirstGuide));
        else FirstPrompts.Begin(OpenNoticeOnce);
    }

    void TryStartLevelGuide()
    {
        if (AccountMag.Level is < FirstGuideLevel or > LastGuideLevel || Preferences.Player.Get(LevelGuideDone, 0) == 1) return;
        if (CGameRoot.HasSystemOn()) return;
        Preferences.Player.Set(LevelGuideDone, 1);
        ShowAround(LevelGuide);
    }

    /// <summary>Starts a guide, whose first step lights a button of the front row.</summary>
    public void ShowAround(uint guide)
    {
        if (!IsSysEnter) return;
        RefreshModuleButtons();
        if (!View.PanelOneBtn.Active) SwapButtonRows();
        GuideSys.Instance.StartGuide(guide);
    }

    static bool HasChangedLineUp => MainPlayerSys.Instance.GetBattleHeroes()
        .Exists(static hero => !hero.IsMainHero || Account.GetHeroStation(hero.HeroId) != hero.HeroData.data.station);

    /// <summary>A tap on the lit spot of a guide does what the button under it does.</summary>
    void ListenToGuides()
    {
        Listen(GameMsgID.E_Guide_1001, static () => TaskSys.Open(TaskType.E_Main));
        Listen(GameMsgID.E_Guide_2001, () =>
        {
            // The next steps are for a line-up as it was at the start. In another one, the station that they light may be taken.
            if (HasChangedLineUp) GuideSys.Instance.StartGuide(0);
            HeroInfoSys.Instance.guidID = GuideSys.Instance.mNowData?.tab_data.id ?? 0;
            GuideSys.Instance.Close();
            OpenTeam();
        });
        Listen(GameMsgID.E_Guide_3001, OpenBag);
        Listen(GameMsgID.E_Guide_4001, static () => CGameRoot.OverlapState(SystemEnum.Heros));
        Listen(GameMsgID.E_Guide_5001, static () => Open(SystemEnum.WorldMap));
    }
}
