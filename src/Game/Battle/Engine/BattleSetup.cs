namespace Qelmarch.Game;

/// <summary>What the rules need to know about a fight besides the player's account. Whatever starts the fight fills it in.</summary>
public class BattleSetup
{
    public BattleType type;
    public CSTeam blue = new(), red = new();
    /// <summary>Map whose entries affect both sides and whose rates make enemies stronger; 0 for none.</summary>
    public uint mapId;
    /// <summary>Map object that is fought; bosses keep their wounds by it.</summary>
    public uint instanceId;
    /// <summary>Multiplies the damage of enemies.</summary>
    public float enemyDamageRate = 1;
    /// <summary>How often the player has died lately; 0 where deaths don't count.</summary>
    public int weakness;
}
