namespace Qelmarch.Game;

/// <summary>
/// What may happen to the hero on his way: a tap or the keys send him elsewhere, he arrives or finds no way, a page opens, he is beaten, or carried
/// off to another map or over a river, or into an adventure, where he looks around and goes past no chest.
/// </summary>
enum Incident { Sent, There, Page, Beaten, Carried, Adventure }

/// <summary>
/// Whom the hero is on his way to, and why: one at a time. <see cref="ClickToMove"/> takes him there, and on after every fight that he wins.
/// Whatever else happens is told here, and only here stands what he goes on after.
/// </summary>
abstract record Aim(Plant2D? Whom)
{
    public static Aim? Now { get; set; }

    public static void Meet(Incident what)
    {
        bool goesOn = Now switch
        {
            Tapped => what == Incident.Page && !ClickToMove.Instance.agent.IsWalking,   // a foe has stopped him before, and speaks
            Led way => what is Incident.There or Incident.Carried || what == Incident.Page && way.GoesOnAfterPages,
            _ => false,
        };
        if (!goesOn) Now = null;
    }
}

/// <summary>The player has tapped him, or it.</summary>
sealed record Tapped(Plant2D Whom) : Aim(Whom);

/// <summary>Left alone, he has found somebody to fight.</summary>
sealed record Hunted(Plant2D Whom) : Aim(Whom);

/// <summary>
/// He has asked to be taken there: from map to map, after those who stroll, until somebody has a word with him. <see cref="TaskSigns"/> knows the way.
/// </summary>
/// <param name="Errand">What he was at when he asked. When that is done, he is asked again.</param>
/// <param name="Trade">He looks for whoever has it, not for his task.</param>
sealed record Led(ResTaskData? Errand, NPCType? Trade) : Aim(Whom: null)
{
    uint land;

    /// <summary>He has taken the first step on this map.</summary>
    public bool IsUnderWay => land == MapSceneSys.Instance.mapid;
    public void SetOff() => land = MapSceneSys.Instance.mapid;

    /// <summary>
    /// What is said before and after a fight doesn't end a hunt; but the last one, who comes with those words, isn't run into: one may want to get ready.
    /// </summary>
    public bool GoesOnAfterPages => !IsUnderWay || MaskTransfer.Instance.IsTransferring
        || CGameRoot.SystemIsOn(SystemEnum.Story) && Trade == null && Errand != null && TaskSys.NextPrey(Errand) is { } prey
        && !(prey.id == Errand.condition[^1].id && TaskSys.ComeWithTalk(prey.id));
}
