namespace Qelmarch.Game;

/// <summary>What is drawn before what, how long marks in a fight are seen, and the effects that every fight uses.</summary>
public static class GameConstMgr
{
    // Higher is drawn later.
    public const int sceneFx = 5, uiFx = 8, plantSortingOrder = 9, maskSortingOrder = 33;
    public const int esoIconSortingOrder = 35, outSortingOrder = 35, skillFx = 40, splashSortingOrder = 50;

    /// <summary>Seconds.</summary>
    public const float splashShowtime = 1, splashInterval = .3f;

    // Ids of the resource table
    [Ref(typeof(ResGameResInfo))] public const uint chase_path = 11100001, commonhit_path = 11100002;

    public const int serverPort = 8095;
}
