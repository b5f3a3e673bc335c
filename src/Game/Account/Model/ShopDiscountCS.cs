using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

/// <summary>Discounts of the mall, and what the player looks for in batches of washed equipment or jade.</summary>
[ProtoContract]
public sealed class ShopDiscountCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2), DefaultValue("")] public string start_date = "";
    [ProtoMember(3), DefaultValue("")] public string end_date = "";
    [ProtoMember(4)] public float discount;
    [ProtoMember(5)] public bool free;
    [ProtoMember(6)] public List<uint> selectBatch = [];
    [ProtoMember(7)] public float discount_card1;
    [ProtoMember(8)] public float discount_card2;
    [ProtoMember(9)] public float discount_card3;
    [ProtoMember(10)] public List<uint> selectJadeBatch = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
