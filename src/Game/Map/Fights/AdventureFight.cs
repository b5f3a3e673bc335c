namespace Qelmarch.Game;

/// <summary>A fight for the way to an adventure map.</summary>
sealed class AdventureFight() : MonsterFight(BattleType.E_AdventureNpc, Pathfinder, level: PathfinderLevel)
{
    const uint Pathfinder = 110060, PathfinderLevel = 999;

    protected override EBattleResultType? Pay => EBattleResultType.AdventureFiend;
    protected override string Title => "";
    protected override PlantKind? Return => PlantKind.AdventureNpc;

    internal override Action Onward => static () =>
    {
        MessageTipSys.ShowMessage(HubTexts.NoSuchWay);
        Map.ChangeAdventureMap();
    };
}
