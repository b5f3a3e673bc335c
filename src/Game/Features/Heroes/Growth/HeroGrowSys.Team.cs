namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>What the player can choose about is asked first.</summary>
    public static void OfferTeam()
    {
        if (!Handout.Ask(HelpTeam, OfferTeam)) HelpTeam();
    }

    /// <summary>
    /// All that costs no money, whichever tab is open: food, chips and books, and clothes. A star that teaches something is left to the player.
    /// </summary>
    public static void HelpTeam()
    {
        (bool hadFood, bool hadQi) = (WholeTeam.CanEat, WholeTeam.CanStudy);
        if (GrownSys.Watch(static () =>
        {
            WholeTeam.Dress();   // first, as the button has promised it to somebody
            WholeTeam.Grow();
            WholeTeam.Dress();
            return true;
        })) return;
        GrownSys.Tell(hadFood ? "吃是吃了，还差一点升级" : hadQi ? "功法差一口气，没练上去"
            : Wardrobe.WaitingFor(WholeTeam.People) is { Length: > 0 } waits ? waits : "吃的、穿的、欠条、秘籍，能用的都用上了");
    }
}
