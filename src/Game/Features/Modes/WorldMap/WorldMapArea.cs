namespace Qelmarch.Game;

/// <summary>One region on the painted land.</summary>
public sealed class WorldMapArea : Component
{
    [Setting] public int mapId;

    /// <summary>Mist lies on it as long as there is no way.</summary>
    /// <param name="isHere">The player is there now.</param>
    /// <param name="isNext">The story is about to open it.</param>
    public void Show(bool isOpen, bool isHere, bool isNext)
    {
        Object.Find("Mist")!.Active = !isOpen;
        Object.Find("LockObj")!.Active = isNext;
        Object.Find("Here")!.Active = isHere;
        Object.Find<Label>("Level")!.Text = isOpen ? $"{TableResMgr.GetRecordById<ResMapData>((uint)mapId)?.data.monster_level}级" : "";
    }
}
