namespace Qelmarch.Game;

/// <summary>One region on the map of the world.</summary>
public sealed class WorldMapArea : Component
{
    [Setting] public int mapId;

    /// <param name="isHere">The player is there.</param>
    /// <param name="isNext">The main story unlocks it next.</param>
    public void Show(bool isOpen, bool isHere, bool isNext)
    {
        Object.Find("Mist")!.Active = !isOpen;
        Object.Find("LockObj")!.Active = isNext;
        Object.Find("Here")!.Active = isHere;
        uint level = TableResMgr.GetRecordById<ResMapData>((uint)mapId)?.data.monster_level ?? 0;
        Object.Find<Label>("Level")!.Text = isOpen ? GameUtil.GetText(Words.Level, level) : "";
    }
}
