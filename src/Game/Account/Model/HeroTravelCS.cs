/*
 * Saves journeys as one list of entries, each tying a hero id to a travel id and a begin_record; a
 * new record starts with an empty list.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Heroes on a journey.</summary>
[ProtoContract, OpenToScripts]
public sealed class HeroTravelCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<HeroTravelOneCS> list = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class HeroTravelOneCS : Extensible
{
    [ProtoMember(1)] public uint hero_id;
    [ProtoMember(2)] public ulong begin_record;
    [ProtoMember(3)] public uint travel_id;
}
