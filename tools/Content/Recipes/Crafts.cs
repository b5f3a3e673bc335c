using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>What it takes to cook, brew, forge, copy and cut.</summary>
static class Crafts
{
    const int Purple = 4, Orange = 5;

    /// <summary>By family: much of the first, some of the second.</summary>
    static readonly (uint Main, uint Other)[] OreOf =
        [(90001, 90002), (90002, 90003), (90003, 90004), (90004, 90005), (90005, 90006), (90007, 90006), (90009, 90010), (90010, 90011)];
    /// <summary>For the orange pieces of the last family.</summary>
    const uint LastOre = 90012;

    /// <summary>One percent more for good is worth the most to whoever is strongest, and has the most coins.</summary>
    const uint ForGood = 600_000;

    public static void Write(TableSet tables)
    {
        HashSet<uint> lasting = [.. tables.Rows<ResItemMedicineInfo>().Where(IsForGood).Select(static row => row.id)];
        foreach (ResItemCompInfo row in tables.Rows<ResItemCompInfo>())
        {
            int work = 1;
            if (row.maketype == MakeKind.Equipment)
            {
                Piece piece = Piece.Of(row.id);
                work = piece.Quality switch { 2 => 1, 3 => 2, Purple => 3, _ => 5 };
                row.limit = (uint)piece.Level;
                row.materials = Materials(piece, work);
            }
            row.cost_num = lasting.Contains(row.id) ? ForGood : Curve.Neat(Curve.FightGold((int)row.limit) * row.maketype switch
            {
                MakeKind.Dish or MakeKind.Medicine => .25,
                MakeKind.Equipment => 3 * work,
                MakeKind.Book => 5,
                _ => (row.id % 100 - 1) * .25,
            });
        }
    }

    static bool IsForGood(ResItemMedicineInfo dish) =>
        dish is { type: > 0, last_time: 0 } && dish.attr.Exists(static gain => gain.type != HeroAttrEnum.E_Exp);

    /// <summary>From purple on, a blue piece of the kind goes into it.</summary>
    static string Materials(Piece piece, int work)
    {
        (uint main, uint other) = OreOf[piece.Strength - 1];
        if (piece is { Strength: 8, Quality: Orange }) other = LastOre;
        string ores = $"{main};{6 * work}#{other};{2 * work}";
        return piece.Quality < Purple ? ores : $"{ores}#{Piece.Id(Math.Min(piece.Family, 6), piece.Slot, 3)};1";
    }
}
