namespace Qelmarch.Game;

// After the end there is always one thing that he lacks, and somebody stands before it.
public sealed partial class TaskSys
{
    /// <summary>Null: the story isn't over, or nothing is left that he could go for today.</summary>
    public static Promise? NextPrize => Account.IsMainLineOver ? Prizes().OfType<Promise>().FirstOrDefault() : null;

    /// <summary>
    /// The first evening is for the island, the second for the tower. A chief takes some more, between which the island and the tower go on.
    /// </summary>
    static IEnumerable<Promise?> Prizes()
    {
        yield return HeroIslandSys.PrizeUpTo(45);
        yield return TowerGate.PrizeAt(10);
        yield return ChiefsPrize;
        yield return HeroIslandSys.PrizeUpTo(55);
        yield return TowerGate.PrizeAt(15);
        yield return FireRoadSys.LastPrize;
        yield return HeroIslandSys.PrizeUpTo(uint.MaxValue);
        yield return TowerGate.PrizeAt(TransferEndless2D.TopFloor);
    }

    /// <summary>As long as he still has breath for him today. Whom he has begun with comes before anybody stronger.</summary>
    static Promise? ChiefsPrize => new[] { Wounded, FairBoss }.OfType<TabBossData>().FirstOrDefault(static one => PrizeOf(one) != 0 && IsReady(one)) is { } boss
        ? Promise.Of(PrizeOf(boss), $"首领“{boss.boss_name}”身上", () => GoToBoss(boss)) : null;
}
