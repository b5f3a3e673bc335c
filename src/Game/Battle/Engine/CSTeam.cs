using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Line-up of one side before the fight.</summary>
[ProtoContract]
public sealed class CSTeam
{
    [ProtoMember(1)] public List<CSTeamOne> team_hero = [];

    internal IEnumerable<CSTeamOne> ByStation => team_hero.OrderBy(static fighter => fighter.station);
}

[ProtoContract]
public sealed class CSTeamOne
{
    /// <summary>Id of the hero; enemies are heroes, too.</summary>
    [ProtoMember(1)] public uint id;
    /// <summary>0 when the fight belongs to no task.</summary>
    [ProtoMember(2)] public uint taskid;
    [ProtoMember(3, IsRequired = true)] public HeroOneCS hero = new();
    [ProtoMember(4), Promised] public uint batType;
    /// <summary>Monster of the map, or stage of a play mode.</summary>
    [ProtoMember(5)] public uint batId;
    /// <summary>Factor of the figure's size.</summary>
    [ProtoMember(6, IsRequired = true)] public int scale = 1;
    /// <summary>Station from 0 to 8.</summary>
    [ProtoMember(7)] public int station;
    /// <summary>Identifies the fighter in repeated fights, so that wounds are kept.</summary>
    public ulong longId;
    /// <summary>Strength at the start of the fight. Must be set before the fight begins.</summary>
    internal FighterStart? start;

    /// <summary>Made of the digits of the side (2 for enemies), of the monster's number on the map, and of the station.</summary>
    public static ulong LongIdOf(bool isEnemy, uint instance, int station) => ulong.Parse($"{(isEnemy ? 2 : 1)}{instance}{station}");
}
