using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Recipes;

/// <summary>
/// What the number of a piece of equipment says: 40000 + family × 1000 + slot × 100 + quality × 10. The ten red pieces have
/// numbers of their own, and a sealed piece answers like the open one. Anything but 0 at the end is a gift: somebody's own thing, which
/// does something by itself, and fits before its family does.
/// </summary>
readonly record struct Piece(int Family, int Slot, int Quality, bool IsGift = false)
{
    const uint FirstRed = 40056, LastRed = 40065;
    /// <summary>Levels that a gift is ahead.</summary>
    const int Ahead = 10;

    /// <summary>Levels from which the families are worn; the two red suits come with the last.</summary>
    static readonly int[] Levels = [1, 10, 20, 30, 40, 50, 65, 80];
    static readonly int[] RedSlots = [0, 1, 2, 4, 5];

    /// <summary>The family whose strength it has.</summary>
    public int Strength => Math.Min(Family, Levels.Length);
    public int Level => Levels[Strength - 1] - (IsGift ? Ahead : 0);

    public static bool Is(ResItemInfo item) =>
        item.type == ItemType.E_Equip && item.sub_type is ItemType.E_Detached or ItemType.E_Suit;

    public static bool IsSealed(uint id) => id > 400000;

    public static Piece Of(uint id)
    {
        if (IsSealed(id)) id /= 10;
        return id is >= FirstRed and <= LastRed
            ? new(9 + (int)(id - FirstRed) / 5, RedSlots[(id - FirstRed) % 5], 6)
            : new((int)(id - 40000) / 1000, (int)id / 100 % 10, (int)id / 10 % 10, id % 10 != 0);
    }

    public static uint Id(int family, int slot, int quality) => (uint)(40000 + family * 1000 + slot * 100 + quality * 10);
}
