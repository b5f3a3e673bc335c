using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResShopItemInfo
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    [ProtoMember(2), DefaultValue("")] public string name = "";
    [ProtoMember(3), DefaultValue("")] public string desc = "";
    [ProtoMember(4)] public uint count;
    [ProtoMember(5)] public uint type;
    [ProtoMember(6)] public uint hot;
    [ProtoMember(7)] public uint onsale;
    [ProtoMember(8)] public uint cost;
    [ProtoMember(9)] public float discount;
    [ProtoMember(10)] public uint sellcount;
    [ProtoMember(11), DefaultValue("")] public string drop = "";
}
