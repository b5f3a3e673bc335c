namespace Qelmarch.Game;

/// <summary>What wants the player's ear after a task, the weightiest last: whoever has joined was seen as he came.</summary>
enum Matter { Lesson, Move, Newcomer, Prize, Choice }

/// <summary>
/// Who has the player's ear. Much wants to tell him something by itself, and asks here first, so that nobody talks across another: talks and
/// what happens on the map come first, then tips, then names of places and tasks, then whoever wants an answer, and last what there is to be admired.
/// </summary>
static class Attention
{
    /// <summary>Everybody looks at something that happens, or is about to as soon as a talk is over, or at what it has left behind.</summary>
    public static bool IsOnTheScene => CGameRoot.mCurState == SystemEnum.Main
        && (CGameRoot.SystemIsOn(SystemEnum.Story) || CameraFollow.IsGlancing);

    /// <summary>No page lies over the map: there the water flows, and smoke rises.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || IsOnTheScene;

    /// <summary>Nothing but talks and questions lies over the map.</summary>
    public static bool IsMapBehind => CGameRoot.mCurState == SystemEnum.Main && CGameRoot.mOverlapState.All(static state =>
        state is SystemEnum.Story or SystemEnum.ConfirmWin || !CGameRoot.Covers(state));

    /// <summary>A guide, the notice or the end of the story: what floats there already stays until they are done.</summary>
    public static bool IsTaken =>
        CGameRoot.SystemIsOn(SystemEnum.Guide) || CGameRoot.SystemIsOn(SystemEnum.Notice);

    /// <summary>
    /// Whoever is asked something hears the rest when he has answered, and who has been moved to tears when he moves on. Left to walk alone, he waits for
    /// the tips.
    /// </summary>
    public static bool HasTimeForTips => !IsTaken && !IsOnTheScene && !IsBetweenPlaces && !CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)
        && !GameStationSys.Instance.IsWelcoming;

    /// <summary>For what he was given, and for whoever has joined.</summary>
    public static bool HasTimeForGifts => !IsOnTheScene && !IsBetweenPlaces;

    public static bool HasTimeForNames => !IsOnTheScene && !MessageTipSys.IsTelling && GameStationSys.Instance is { IsGiving: false, ShowsPrize: false };

    /// <summary>Even before the name of the place: whoever is fast would already talk with somebody else.</summary>
    public static bool HasTimeForTalks => HasNothingOpen;

    /// <summary>He looks at the map, and nothing is written across it.</summary>
    public static bool IsFree => HasNothingOpen && !GameStationSys.Instance.IsNaming;

    /// <summary>He has read all there was.</summary>
    public static bool IsIdle => IsFree && !MessageTipSys.IsTelling;

    /// <summary>There is nothing else to be seen or heard, and nobody is about to ask him something.</summary>
    public static bool HasTimeForRemarks => IsIdle && !TaskSys.IsSealing && !IsAsking
        && GameStationSys.Instance is { IsGiving: false, ShowsPrize: false, IsWelcoming: false };

    static bool IsAsking => !MainGamePageSys.Instance.HasAnswered && (Weightiest > Matter.Lesson || MainGamePageSys.Instance.OffersBooks);

    /// <summary>Nobody is stopped halfway; but whoever is about to set off would miss it.</summary>
    public static bool HasTimeForGuides => HasNothingOpen && TaskSigns.SetsOff || IsIdle && !TaskSigns.Leads;

    /// <summary>
    /// The name of the next task may still stand there: whoever is fast would fight without them. But a new land wants to be seen first, unless he sets
    /// off there at once: on his way the question would stop him. Who has been moved to tears isn't asked before he moves on, and at the end of the story
    /// nobody has to fight: who sits at the table by then is asked when the player sets out again. In the fog another team fights.
    /// </summary>
    static bool IsTurnOfNewcomers => HasNothingOpen && !CNetSys.Instance.IsInBattleGround
        && (TaskSigns.SetsOff || !TaskSigns.Leads && !GameStationSys.Instance.IsArriving)
        && (TaskSys.GetTaskByType(TaskType.E_Main) is { } task ? task.tab_data.next_task_id != 0 : MapSceneSys.Instance.mapid != MapSceneSys.FirstMap);

    /// <summary>
    /// Not across a stamp, nor before whoever is tapping something that is about to open, or is on his way to it. Nobody holds out a choice for as long as it
    /// takes to read all tips.
    /// </summary>
    static bool HasTimeForChoices => IsTurnOfNewcomers
        && (TaskSigns.SetsOff || !Input.HasTouch && !TaskSys.IsSealing && ClickToMove.Instance is { IsBusy: false } && Aim.Now is not Tapped);

    public static bool HasTimeForNewcomers => HasTimeForChoices && (TaskSigns.SetsOff || !MessageTipSys.IsTelling);

    /// <summary>
    /// After a task one of them speaks by itself, the weightiest. For the others there is a red dot, until the player stands still or has done another task.
    /// </summary>
    public static bool MayAsk(Matter matter) => !MainGamePageSys.Instance.HasAnswered && matter == Weightiest
        && matter switch { Matter.Prize => HasTimeForPrizes, Matter.Choice => HasTimeForChoices, _ => HasTimeForNewcomers };

    static Matter Weightiest => GameStationSys.Instance.HoldsOut ? Matter.Choice : GameStationSys.Instance.HasPrize ? Matter.Prize
        : CNetSys.Instance.newcomers.Count > 0 ? Matter.Newcomer : CNetSys.Instance.newMoves.Count > 0 ? Matter.Move : Matter.Lesson;

    /// <summary>He has read everything, has been nowhere else, and wants to go nowhere.</summary>
    public static bool StandsStill => IsIdle && !TaskSigns.Leads && !Input.HasTouch && !GameStationSys.Instance.ShowsPrize
        && ClickToMove.Instance is { IsBusy: false };

    /// <summary>
    /// It lies beside what floats there: whoever has to wait for that has walked on. In places where one has come for something else nobody shows him
    /// around.
    /// </summary>
    public static bool HasTimeForPrizes => HasNothingOpen && !TaskSys.IsSealing
        && GameStationSys.Instance is { IsArriving: false, ShowsName: false, IsWelcoming: false }
        && !MapSceneSys.Instance.IsMapOnce(MapSceneSys.Instance.mapid);

    /// <summary>Whatever comes there would lie across the picture, and be gone on arrival.</summary>
    static bool IsBetweenPlaces => CGameRoot.mCurState is SystemEnum.FirstLoad or SystemEnum.Loading && CGameRoot.mOverlapState.Count == 0;

    static bool HasNothingOpen => MainGamePageSys.Instance.IsSysEnter && MapSceneSys.Instance.HasEnterMap && !CGameRoot.HasSystemOn()
        && !MainGamePageSys.Instance.HasPanelOpen;
}
