namespace Qelmarch.Game;

/// <summary>Line-up of one side before the fight.</summary>
public sealed class CSTeam
{
    public List<CSTeamOne> team_hero = [];
}

public sealed class CSTeamOne
{
    public uint id;
    /// <summary>0 when the fight belongs to no task.</summary>
    public uint taskid;
    public HeroOneCS hero = new();
    [Promised] public uint batType;
    public uint batId;
    /// <summary>Factor of the figure's size.</summary>
    public int scale = 1;
    /// <summary>Station from 0 to 8.</summary>
    public int station;
    /// <summary>Identifies the fighter in repeated fights, so that wounds are kept.</summary>
    public ulong longId;

    /// <summary>Made of the digits of the side (2 for enemies), of the monster's number on the map, and of the station.</summary>
    public static ulong LongIdOf(bool isEnemy, uint instance, int station) => ulong.Parse($"{(isEnemy ? 2 : 1)}{instance}{station}");
}
