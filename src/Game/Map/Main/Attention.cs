namespace Qelmarch.Game;

/// <summary>
/// Who has the player's ear. Much wants to tell him something by itself, and asks here first, so that nobody talks across another: talks and
/// what happens on the map come first, then tips, then names of places and tasks, then whoever wants an answer, and last what there is to be admired.
/// </summary>
static class Attention
{
    /// <summary>Everybody looks at something that happens, or is about to as soon as a talk is over, or at what it has left behind.</summary>
    public static bool IsOnTheScene => CGameRoot.mCurState == SystemEnum.Main
        && (CGameRoot.SystemIsOn(SystemEnum.Story) || CGameRoot.SystemIsOn(SystemEnum.Silence) || CameraFollow.IsGlancing);

    /// <summary>No page lies over the map: there the water flows, and smoke rises.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || IsOnTheScene;

    /// <summary>Nothing but talks and questions lies over the map.</summary>
    public static bool IsMapBehind => CGameRoot.mCurState == SystemEnum.Main && CGameRoot.mOverlapState.All(static state =>
        state is SystemEnum.Story or SystemEnum.Silence or SystemEnum.ConfirmWin || !CGameRoot.Covers(state));

    /// <summary>A guide, the notice or the end of the story: what floats there already stays until they are done.</summary>
    public static bool IsTaken =>
        CGameRoot.SystemIsOn(SystemEnum.Guide) || CGameRoot.SystemIsOn(SystemEnum.Notice) || CGameRoot.SystemIsOn(SystemEnum.Feast);

    /// <summary>
    /// Whoever is asked something hears the rest when he has answered, and who has been moved to tears when he moves on. Left to walk alone, he waits for
    /// the tips.
    /// </summary>
    public static bool HasTimeForTips => !IsTaken && !IsOnTheScene && !IsBetweenPlaces && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)
        && (!SilenceSys.Lingers || MainGamePageSys.Instance.autoMove);

    /// <summary>For what he was given, and for whoever has joined.</summary>
    public static bool HasTimeForGifts => !IsOnTheScene && !IsBetweenPlaces && !SilenceSys.Lingers && !CGameRoot.SystemIsOn(SystemEnum.Feast);

    public static bool HasTimeForNames => !IsOnTheScene && !MessageTipSys.IsTelling && !GameStationSys.Instance.IsGiving;

    /// <summary>Even before the name of the place: whoever is fast would already talk with somebody else.</summary>
    public static bool HasTimeForTalks => HasNothingOpen;

    /// <summary>He looks at the map, and nothing is written across it.</summary>
    public static bool IsFree => HasNothingOpen && !GameStationSys.Instance.IsNaming;

    /// <summary>He has read all there was.</summary>
    public static bool IsIdle => IsFree && !MessageTipSys.IsTelling;

    /// <summary>There is nothing else to be seen or heard, and nobody is about to ask him something.</summary>
    public static bool HasTimeForRemarks => IsIdle && !TaskSys.IsSealing && !SilenceSys.Lingers && !GameStationSys.Instance.IsGiving;

    /// <summary>Whatever comes there would lie across the picture, and be gone on arrival.</summary>
    static bool IsBetweenPlaces => CGameRoot.mCurState is SystemEnum.FirstLoad or SystemEnum.Loading && CGameRoot.mOverlapState.Count == 0;

    static bool HasNothingOpen => MainGamePageSys.Instance.IsSysEnter && MapSceneSys.Instance.HasEnterMap && !CGameRoot.HasSystemOn()
        && !MainGamePageSys.Instance.HasPanelOpen;
}
