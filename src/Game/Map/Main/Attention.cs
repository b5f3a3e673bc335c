namespace Qelmarch.Game;

/// <summary>Who has the player's ear: talks and what happens on the map come first, then tips, then names of places and tasks, and last guides.</summary>
static class Attention
{
    /// <summary>Everybody looks at something that happens, or is about to as soon as a talk is over.</summary>
    public static bool IsOnTheScene => CGameRoot.mCurState == SystemEnum.Main && CGameRoot.SystemIsOn(SystemEnum.Story);

    /// <summary>No page lies over the map: there the water flows, and smoke rises.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || IsOnTheScene;

    /// <summary>Nothing but talks and questions lies over the map.</summary>
    public static bool IsMapBehind => CGameRoot.mCurState == SystemEnum.Main && CGameRoot.mOverlapState.All(static state =>
        state is SystemEnum.Story or SystemEnum.ConfirmWin || !CGameRoot.Covers(state));

    /// <summary>A guide, or the notice: what floats there already stays until they are done.</summary>
    public static bool IsTaken => CGameRoot.SystemIsOn(SystemEnum.Guide) || CGameRoot.SystemIsOn(SystemEnum.Notice);

    public static bool HasTimeForTips => !IsTaken && !IsOnTheScene && !IsBetweenPlaces && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin);
    public static bool HasTimeForGifts => !IsOnTheScene && !IsBetweenPlaces;
    public static bool HasTimeForTalks => HasNothingOpen;

    /// <summary>Whatever comes there would lie across the picture, and be gone on arrival.</summary>
    static bool IsBetweenPlaces => CGameRoot.mCurState is SystemEnum.FirstLoad or SystemEnum.Loading && CGameRoot.mOverlapState.Count == 0;

    static bool HasNothingOpen => MainGamePageSys.Instance.IsSysEnter && MapSceneSys.Instance.HasEnterMap && !CGameRoot.HasSystemOn()
        && !MainGamePageSys.Instance.HasPanelOpen;
}
