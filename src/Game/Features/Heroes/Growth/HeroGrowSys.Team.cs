namespace Qelmarch.Game;

public sealed partial class HeroGrowSys
{
    /// <summary>All that costs no money, whichever tab is open: food, chips and books, and clothes.</summary>
    public static void HelpTeam()
    {
        WholeTeam.Dress();
        WholeTeam.Grow();
        WholeTeam.Dress();
    }
}
