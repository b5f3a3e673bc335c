namespace Qelmarch.Game;

/// <summary>Maps of the play modes that can also be hosted.</summary>
static class ModeMaps
{
    /// <summary>One map for each treasure kind. Hosted runs and cleared maps are counted by it.</summary>
    [Ref(typeof(ResMapInfo))] public static readonly uint[] Treasure = [1110105, 1110109, 1110113];
    /// <summary>Secret maps in the order in which hosted runs are counted.</summary>
    [Ref(typeof(ResMapInfo))] public static readonly uint[] Secret = [111119, 111120, 111132, 111125];
    /// <summary>Room of the heart demon and of the boxes, at the end of each layer of the endless tower.</summary>
    [Ref(typeof(ResMapInfo))] public const uint HeartDemon = 1110405;
}
