/*
 * Turns the prize cells of a recruit card into consecutive number ranges, one for each filled
 * cell. The protobuf row holds the cells as text, and `Prizes` pairs each with a numeric code in a
 * fixed order. `Ranges` walks those pairs with a running total of the weights, so the place of a
 * prize depends on all those before it. The result is stored once, when the data object is built.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>What a recruit card can bring: weight and count of each kind of prize.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResItemCardInfo : Extensible
{
    [ProtoMember(1, IsRequired = true)] public uint id;
    /// <summary>
    /// Weight and count, split by ';': "10;2" is weight 10 and count 2. The other prize columns are
    /// read the same way.
    /// </summary>
    [ProtoMember(2), DefaultValue("")] public string star1_hero = "";
    [ProtoMember(3), DefaultValue("")] public string star2_hero = "";
    [ProtoMember(4), DefaultValue("")] public string star3_hero = "";
    [ProtoMember(5), DefaultValue("")] public string star1_chip = "";
    [ProtoMember(6), DefaultValue("")] public string star2_chip = "";
    [ProtoMember(7), DefaultValue("")] public string star3_chip = "";
    [ProtoMember(8), DefaultValue("")] public string finish_hreb_white = "";
    [ProtoMember(9), DefaultValue("")] public string finish_hreb_green = "";
    [ProtoMember(10), DefaultValue("")] public string finish_hreb_blue = "";
    [ProtoMember(11), DefaultValue("")] public string finish_hreb_purple = "";
    [ProtoMember(12), DefaultValue("")] public string finish_hreb_orange = "";
    /// <summary>
    /// Food shares the hundreds of the herb columns and continues their numbering, so white is 306
    /// and orange 310.
    /// </summary>
    [ProtoMember(13), DefaultValue("")] public string finish_food_white = "";
    [ProtoMember(14), DefaultValue("")] public string finish_food_green = "";
    [ProtoMember(15), DefaultValue("")] public string finish_food_blue = "";
    [ProtoMember(16), DefaultValue("")] public string finish_food_purple = "";
    [ProtoMember(17), DefaultValue("")] public string finish_food_orange = "";
    [ProtoMember(18), DefaultValue("")] public string material_white = "";
    [ProtoMember(19), DefaultValue("")] public string material_green = "";
    [ProtoMember(20), DefaultValue("")] public string material_blue = "";
    [ProtoMember(21), DefaultValue("")] public string material_purple = "";
    [ProtoMember(22), DefaultValue("")] public string material_orange = "";
    [ProtoMember(23), DefaultValue("")] public string equip_white = "";
    [ProtoMember(24), DefaultValue("")] public string equip_green = "";
    [ProtoMember(25), DefaultValue("")] public string equip_blue = "";
    [ProtoMember(26), DefaultValue("")] public string equip_purple = "";
    [ProtoMember(27), DefaultValue("")] public string equip_orange = "";
    /// <summary>
    /// Books have no white column, so green is 601 here, while green equipment is 502.
    /// </summary>
    [ProtoMember(28), DefaultValue("")] public string book_green = "";
    [ProtoMember(29), DefaultValue("")] public string book_blue = "";
    [ProtoMember(30), DefaultValue("")] public string book_purple = "";
    [ProtoMember(31), DefaultValue("")] public string book_orange = "";
}

[OpenToScripts]
public sealed class ResGoodsCardData(ResItemCardInfo row)
{
    [Promised] public readonly ResItemCardInfo data = row;
    /// <summary>
    /// The spread runs the lazy iterator to its end during construction, so a malformed cell fails
    /// there and not at the first draw.
    /// </summary>
    public readonly List<TabCardData> card_list = [.. Ranges(row)];

    static IEnumerable<TabCardData> Ranges(ResItemCardInfo row)
    {
        float total = 0;
        foreach ((int code, string prize) in Prizes(row))
        {
            // A blank cell takes no share and gives no entry, so an index in `card_list` doesn't
            // tell the code.
            if (prize.Length == 0) continue;
            string[] parts = prize.Split(';');
            // Must be read before the weight is added. Cells "10;1" and "5;3" give 0 to 10, then
            // just above 10 to 15.
            float low = total == 0 ? 0 : total + 0.000001f;
            total += Cells.Float(parts[0]);
            // The upper end is the running total, so that of the last entry is the sum of all
            // weights. A filled cell without ';' throws here, as it has no second part.
            yield return new TabCardData(code, low, total, Cells.UInt(parts[1]));
        }
    }

    /// <summary>The hundreds of a code are the kind of prize, the rest its star or quality.</summary>
    static (int Code, string Prize)[] Prizes(ResItemCardInfo row) =>
    [
        (101, row.star1_hero), (102, row.star2_hero), (103, row.star3_hero),
        (201, row.star1_chip), (202, row.star2_chip), (203, row.star3_chip),
        (301, row.finish_hreb_white), (302, row.finish_hreb_green), (303, row.finish_hreb_blue), (304, row.finish_hreb_purple), (305, row.finish_hreb_orange),
        (306, row.finish_food_white), (307, row.finish_food_green), (308, row.finish_food_blue), (309, row.finish_food_purple), (310, row.finish_food_orange),
        (401, row.material_white), (402, row.material_green), (403, row.material_blue), (404, row.material_purple), (405, row.material_orange),
        (501, row.equip_white), (502, row.equip_green), (503, row.equip_blue), (504, row.equip_purple), (505, row.equip_orange),
        (601, row.book_green), (602, row.book_blue), (603, row.book_purple), (604, row.book_orange),
    ];
}
