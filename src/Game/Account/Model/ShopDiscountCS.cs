using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// Discounts of the mall, and what the player looks for in batches of washed equipment or jade. Discounts are factors of the price; 1 is the full
/// price.
/// </summary>
[ProtoContract, OpenToScripts]
public sealed class ShopDiscountCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public uint version;
    [ProtoMember(2), DefaultValue("")] public string start_date = "";
    [ProtoMember(3), DefaultValue("")] public string end_date = "";
    /// <summary>Discount without a card.</summary>
    [ProtoMember(4)] public float discount;
    /// <summary>True when today's free card was drawn.</summary>
    [ProtoMember(5)] public bool free;
    /// <summary>Attributes that the player looks for in a batch of washed equipment.</summary>
    [ProtoMember(6)] public List<uint> selectBatch = [];
    /// <summary>Discount of the first card, here and below for the others; 1 until the card is drawn.</summary>
    [ProtoMember(7)] public float discount_card1;
    [ProtoMember(8)] public float discount_card2;
    [ProtoMember(9)] public float discount_card3;
    /// <summary>Attributes that the player looks for in a batch of jades.</summary>
    [ProtoMember(10)] public List<uint> selectJadeBatch = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
