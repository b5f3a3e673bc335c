namespace Qelmarch.Game;

/// <summary>One side of a fight, before it begins.</summary>
public sealed class CSTeam
{
    public List<CSTeamOne> team_hero = [];
}

public sealed class CSTeamOne
{
    public uint id;
    /// <summary>0: the fight belongs to no task.</summary>
    public uint taskid;
    public HeroOneCS hero = new();
    public uint batType;
    public uint batId;
    /// <summary>Size of the figure.</summary>
    public int scale = 1;
    /// <summary>Place in the formation, 0 to 8.</summary>
    public int station;
    /// <summary>The same person in every fight against these enemies, so that he keeps his wounds.</summary>
    public ulong longId;
}
