namespace Qelmarch.Game.Tables;

/// <summary>What the pages of the week's bosses say.</summary>
static class BossText
{
    public const int Help = 100120, RankHelp = 100121, RankTitle = 100169, TakeRank = 100122;
}
