namespace Qelmarch.Game;

/// <summary>One region on the painted land.</summary>
public sealed class WorldMapArea : Component
{
    [Setting] public int mapId;

    /// <summary>A cloud lies on it as long as there is no way.</summary>
    public void ShowLock() => Object.Find("LockObj")!.Active = !WorldMapSys.IsMapUnlocked((uint)mapId);
}
