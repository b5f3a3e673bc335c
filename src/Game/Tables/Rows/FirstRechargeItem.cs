/*
 * Wraps the gift's row by reference, so a later change to its awards shows through tab_data.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The gift for the first recharge.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResFirstRechargeItemInfo : Extensible
{
    /// <summary>
    /// Being required, the id is written even when it is 0.
    /// </summary>
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), Promised] public List<ResAwardAttr> awardAttr = [];
}

[OpenToScripts]
public sealed class TabFirstRechargeGoodsData(ResFirstRechargeItemInfo row)
{
    public readonly ResFirstRechargeItemInfo tab_data = row;
}
