using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// Stations of a fight in units, with the middle of the field at zero and y upwards. Heroes stand to the left. Distances influence the
/// rules: a fighter who is thrown farther comes back later.
/// </summary>
public static class BattleField
{
    public const int Stations = 9;
    /// <summary>Stations in each column.</summary>
    const int Rows = 3;
    /// <summary>Most heroes in a line-up.</summary>
    public const int TeamLimit = 5;
    /// <summary>Distance of the first station from the middle of the field.</summary>
    const float FirstX = 1.01f;
    /// <summary>Distance between two columns.</summary>
    const float ColumnX = 1.36f;
    /// <summary>Distance by which each row stands farther from the middle of the field than the row above it.</summary>
    const float RowX = .54f;
    /// <summary>Height between two rows.</summary>
    const float RowY = 1.08f;

    public static int Column(int station) => station / Rows;
    public static int Row(int station) => station % Rows;

    /// <summary>Position of the station in a column and a row, both from 0 on.</summary>
    public static Vector2 PlaceAt(CampType camp, int column, int row) => Place(camp, (BattlePosEnum)(column * Rows + row));

    public static Vector2 Place(CampType camp, BattlePosEnum place)
    {
        int station = place switch { BattlePosEnum.E_Center => 4, BattlePosEnum.E_Front => 1, _ => (int)place };
        float x = FirstX + Column(station) * ColumnX + Row(station) * RowX;
        return new(Back(camp) * x, -Row(station) * RowY);
    }

    /// <summary>Direction away from the other side: -1 for heroes, 1 for enemies.</summary>
    public static float Back(CampType camp) => camp == CampType.E_BLUE ? -1 : 1;

    public static CampType Opposite(CampType camp) => (CampType)(3 - (int)camp);
}
