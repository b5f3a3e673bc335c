namespace Qelmarch.Game;

/// <summary>What the rules must know of a fight besides the player's account. Whoever starts one fills it in: the map, a play mode, a test.</summary>
public class BattleSetup
{
    public BattleType type;
    public CSTeam blue = new(), red = new();
    /// <summary>Its twists hold for both sides, and its kind makes enemies stronger. 0: none.</summary>
    public uint mapId;
    /// <summary>Who on the map is fought; bosses remember their wounds by it.</summary>
    public uint instanceId;
    /// <summary>How hard the enemies of this place strike.</summary>
    public float enemyDamageRate = 1;
    /// <summary>How often the player has died of late; 0 where that doesn't count.</summary>
    public int weakness;
    public Func<SkillInstance, WardAnswer> answer = static _ => WardAnswer.Ultimate;
    /// <summary>Who of the player's people, by his id, knows what to do about a ward that an ultimate ends.</summary>
    public Func<uint, SkillInstance, bool> foils = static (_, _) => false;
}
