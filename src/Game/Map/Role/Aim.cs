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
            _ => false,
        };
        if (!goesOn) Now = null;
    }
}

/// <summary>The player has tapped him, or it.</summary>
sealed record Tapped(Plant2D Whom) : Aim(Whom);

/// <summary>Left alone, he has found somebody to fight.</summary>
sealed record Hunted(Plant2D Whom) : Aim(Whom);

