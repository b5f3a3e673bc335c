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
    public uint batId;
    /// <summary>Factor of the figure's size.</summary>
    public int scale = 1;
    /// <summary>Station from 0 to 8.</summary>
    public int station;
    /// <summary>Identifies the fighter in repeated fights, so that wounds are kept.</summary>
    public ulong longId;
}
