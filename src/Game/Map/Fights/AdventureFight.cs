namespace Qelmarch.Game;

/// <summary>A fight with the enemy of an adventure. Usually that is the pathfinder, who guards the way to an adventure map.</summary>
sealed class AdventureFight(uint monster = AdventureFight.Pathfinder, uint number = 0, uint level = AdventureFight.PathfinderLevel)
    : MonsterFight(BattleType.E_AdventureNpc, monster, number, level)
{
    [Ref(typeof(ResMonsterInfo))] const uint Pathfinder = 110060;
    const uint PathfinderLevel = 999;

    protected override EBattleResultType? Pay => EBattleResultType.AdventureFiend;
    protected override string Title => "";
    protected override PlantKind? Return => PlantKind.AdventureNpc;

    internal override Action? Onward => Monster == Pathfinder ? ShowWay : null;

    static void ShowWay()
    {
        MessageTipSys.ShowMessage(HubTexts.NoSuchWay);
        Map.ChangeAdventureMap();
    }
}
