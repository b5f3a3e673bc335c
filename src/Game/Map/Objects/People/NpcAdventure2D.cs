namespace Qelmarch.Game;

/// <summary>An NPC of an adventure: a beggar, a gambler or a fighter. When it is done, another one is drawn.</summary>
public sealed class NpcAdventure2D : Npc2D
{
    /// <summary>Ids of the NPCs.</summary>
    [Ref(typeof(ResNPCInfo))] public const uint Beggar = 10000, Gambler = 10001, Fiend = 10002;

    protected override uint GetPlantID() => DrawOnce(static () => Chance.Whole(0, 100) switch { < 35 => Beggar, < 70 => Gambler, _ => Fiend });

    /// <summary>Starts the fight for the way to an adventure map. False when no fight can begin now.</summary>
    internal static bool Attack() => Map.Begin(new AdventureFight());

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
