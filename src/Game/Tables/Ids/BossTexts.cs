/*
 * Gives the pages of the weekly bosses constant ids to look their wording up by.
 */
namespace Qelmarch.Game;

/// <summary>Texts on the pages of the weekly bosses.</summary>
[Ref(typeof(ResPageValueInfo))]
static class BossTexts
{
    /// <summary>
    /// These four values also stand in `BossText`, so a changed id must be changed in both.
    /// </summary>
    public const int Help = 100120, RankHelp = 100121, RankTitle = 100169, TakeRank = 100122;
    public const int TriesLeft = 110561, BuysLeft = 110562;
    public const int DamageOfWeek = 110563, LastReset = 110564, Take = 110565, IsTaken = 110566;
    public const int PastWeeks = 110567, PastWeek = 110568;
}
