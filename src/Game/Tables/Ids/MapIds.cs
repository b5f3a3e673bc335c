namespace Qelmarch.Game.Tables;

static class MapIds
{
    /// <summary>One map for each treasure kind. Hosted runs and cleared maps are counted by it.</summary>
    public static readonly uint[] Treasure = [1110105, 1110109, 1110113];
    /// <summary>Sealed maps in the order in which hosted runs are counted.</summary>
    public static readonly uint[] Sealed = [111119, 111120, 111132, 111125];
}
