namespace Qelmarch.Game;

// Entries of secret maps, which change their fights, and how far maps were cleared.
public sealed partial class CNetSys
{
    public IReadOnlyList<uint> GetMapEntry(uint mapId) => FindEntry(mapId)?.attr_list ?? [];
    public bool IsContainMapEntry(uint mapId, uint entryId) => GetMapEntry(mapId).Contains(entryId);
    public bool GetMapEntry_Clear(uint mapId) => FindEntry(mapId)?.is_clear == true;
    public bool GetMapEntry_BossClear(uint mapId) => FindEntry(mapId)?.is_boss_clear == true;

    /// <summary>Draws other entries for a secret map. It costs one of the items that also pay for boss runs.</summary>
    public bool RedrawMapEntry(ResMapData place)
    {
        if (!ReduceItemOne(AppHelper.SecretMapTicketWash, 1)) return Refuse(MissingTexts.MapEntryLots);
        SetMapEntry(place.data.id, MapEntryDraw.Draw(place.data.level));
        return true;
    }

    /// <summary>Item that opens a secret map.</summary>
    public static uint KeyOf(ResMapData place) => place.tickets is [var own, ..] ? own : AppHelper.SecretMapTicket;

    /// <summary>Takes the key of a secret map.</summary>
    public bool UnlockPlace(ResMapData place)
    {
        if (!ReduceItemOne(KeyOf(place), 1)) return Refuse(MissingTexts.KeyOfSecretMap);
        TriggerDaily(AchieveEnum.E_ChallengeSecretMap, 1);
        return true;
    }

    public void SetMapEntry(uint mapId, IEnumerable<uint> entries) => ChangeEntry(mapId, map => map.attr_list = [.. entries]);
    public void SetMapEntry_Clear(uint mapId) => ChangeEntry(mapId, map => map.is_clear = true);
    public void SetMapEntry_BossClear(uint mapId) => ChangeEntry(mapId, map => map.is_boss_clear = true);

    /// <summary>Removes the entries of a map. Maps that were cleared stay cleared.</summary>
    public void CleanMapEntry(uint mapId)
    {
        if (FindEntry(mapId) != null) SetMapEntry(mapId, []);
    }

    void ChangeEntry(uint mapId, Action<EntryAttrOne> change)
    {
        change(FindOrAdd(entryAttrCS.list, map => map.id == mapId, () => new() { id = mapId }));
        LocalSave(SaveRequestId.E_EntryAttr);
    }

    EntryAttrOne? FindEntry(uint mapId) => entryAttrCS.list.Find(map => map.id == mapId);
}
