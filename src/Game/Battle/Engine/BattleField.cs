using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// The ground of a fight in units, with its middle at zero, y up. Ours stand to the left. Distances are time here: who is thrown
/// farther comes back later.
/// </summary>
public static class BattleField
{
    public const int Stations = 9;
    /// <summary>From the middle of the field to the first station, then from column to column and from row to row.</summary>
    const float FirstX = 1.01f, ColumnX = 1.36f, RowX = .54f, RowY = 1.08f;

    public static int Column(int station) => station / 3;
    public static int Row(int station) => station % 3;

    public static Vector2 Place(CampType camp, BattlePosEnum place)
    {
        int station = place switch { BattlePosEnum.E_Center => 4, BattlePosEnum.E_Front => 1, _ => (int)place };
        float x = FirstX + Column(station) * ColumnX + Row(station) * RowX;
        return new(Back(camp) * x, -Row(station) * RowY);
    }

    /// <summary>The direction in which somebody is driven back: away from the other side.</summary>
    public static float Back(CampType camp) => camp == CampType.E_BLUE ? -1 : 1;

    public static CampType Opposite(CampType camp) => (CampType)(3 - (int)camp);
}
