namespace Qelmarch.Game;

/// <summary>One region on the painted land.</summary>
public sealed class WorldMapArea : Component
{
    [Setting] public int mapId;

    /// <summary>A cloud lies on it as long as there is no way.</summary>
    /// <param name="isHere">The player is there now.</param>
    public void Show(bool isHere)
    {
        bool isOpen = WorldMapSys.IsMapUnlocked((uint)mapId);
        Object.Find("LockObj")!.Active = !isOpen;
        Object.Find("Here")!.Active = isHere;
        Object.Find<Label>("Level")!.Text = isOpen ? $"{TableResMgr.GetRecordById<ResMapData>((uint)mapId)?.data.monster_level}级" : "";
    }
}
