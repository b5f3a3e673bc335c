using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>How many coins a lucky find gives when a roll from 0 to 100 lies between rate_min and rate_max.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResCoinRateInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(4)] public uint coin_min;
    [ProtoMember(5)] public uint coin_max;
    [ProtoMember(9)] public float rate_min;
    [ProtoMember(10)] public float rate_max;
}

[OpenToScripts]
public sealed class TabCoinRateData(ResCoinRateInfo row)
{
    public readonly ResCoinRateInfo tab_data = row;
}
