namespace Qelmarch.Game;

/// <summary>An NPC of an adventure: a beggar, a gambler or a fighter. When it is done, another one is drawn.</summary>
public sealed class NpcAdventure2D : Npc2D
{
    /// <summary>Monster against which the line-up fights for the way to an adventure map.</summary>
    const uint Pathfinder = 110060;
    const uint PathfinderLevel = 999;
    /// <summary>Ids of the NPCs.</summary>
    public const uint Beggar = 10000, Gambler = 10001, Fiend = 10002;

    protected override uint GetPlantID() => DrawOnce(static () => Chance.Whole(0, 100) switch { < 35 => Beggar, < 70 => Gambler, _ => Fiend });

    /// <summary>Starts the fight. A win leads to an adventure map. False when no fight can begin now.</summary>
    internal static bool Attack() => Map.Begin(new(BattleType.E_AdventureNpc, Pathfinder, PathfinderLevel)
    {
        Pays = static () => Account.Winnings.SetBattleDrops(Map.mapid, Pathfinder, EBattleResultType.AdventureFiend),
        Onward = static () =>
        {
            MessageTipSys.ShowMessage(HubTexts.NoSuchWay);
            Map.ChangeAdventureMap();
        },
    });

    /// <summary>Ends the adventure and lets another NPC come here later.</summary>
    internal void End()
    {
        Account.TriggerDaily(AchieveEnum.E_Adventure, 1);
        Account.SetPlantSpawn(Map.mapid, plantId, uid, PlantKind.AdventureNpc);
        Account.ClearDynamicPlantSpawn(Map.mapid, uid);
        Clear2D();
    }

    public override void Respawn()
    {
        plantId = 0;
        base.Respawn();
    }
}
