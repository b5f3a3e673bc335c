/*
 * Saves advert rewards through protobuf-net; numbers 1 to 4 and 30 have the same types as in
 * DayWelfareBackCS, which is for recharges.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Rewards for watched adverts, which <c>totalRMB</c> counts here.</summary>
[ProtoContract, OpenToScripts]
public sealed class AdWelfareBackCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2)] public uint totalRMB;
    [ProtoMember(3)] public List<WelfareBackOneCS> items = [];
    [ProtoMember(4)] public long last_die_time;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
