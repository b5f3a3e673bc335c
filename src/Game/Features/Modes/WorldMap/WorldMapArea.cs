namespace Qelmarch.Game;

/// <summary>One region on the map of the world.</summary>
public sealed class WorldMapArea : Component
{
    /// <summary>Map to which the region leads; 0 in a page's file for the map of <see cref="AreaMark"/>.</summary>
    [Setting] public int mapId;
    [Setting] public WorldArea AreaMark;

    protected override void OnEnabled()
    {
        if (mapId == 0) mapId = (int)WorldMapSys.GetAreaMapId(AreaMark);
    }

    /// <param name="isHere">True when the player is in the region.</param>
    public void Show(bool isOpen, bool isHere)
    {
        Object.Find("Mist")!.Active = Object.Find("LockObj")!.Active = !isOpen;
        Object.Find("Here")!.Active = isHere;
        uint level = TableResMgr.GetRecordById<ResMapData>((uint)mapId)?.data.monster_level ?? 0;
        Object.Find<Label>("Level")!.Text = isOpen ? GameUtil.GetText(Words.Level, level) : "";
    }
}
