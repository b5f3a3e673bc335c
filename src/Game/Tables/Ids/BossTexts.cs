namespace Qelmarch.Game.Tables;

/// <summary>Texts on the pages of the weekly bosses.</summary>
[Ref(typeof(ResPageValueInfo))]
static class BossTexts
{
    public const int Help = 100120, RankHelp = 100121, RankTitle = 100169, TakeRank = 100122;
}
