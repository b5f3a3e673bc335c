namespace Qelmarch.Game;

/// <summary>Finds the way from map to map through their passages.</summary>
static class MapRoutes
{
    /// <summary>Neighbours of the maps that were asked for.</summary>
    static readonly Dictionary<uint, uint[]> Exits = [];

    /// <summary>
    /// The neighbouring map through which the shortest way leads, if possible through maps that the story has opened. Null when both maps are the
    /// same, or no way leads there.
    /// </summary>
    public static uint? FirstStep(uint from, uint to)
    {
        if (from == to || to == 0) return null;
        return FindFirstStep(from, to, CNetSys.Instance.IsMapUnlocked) ?? FindFirstStep(from, to, static _ => true);
    }

    /// <param name="isOpen">True for maps through which the way may lead. The goal itself needn't be open.</param>
    static uint? FindFirstStep(uint from, uint to, Func<uint, bool> isOpen)
    {
        var seen = new HashSet<uint> { from };
        var waiting = new Queue<(uint Map, uint First)>(NeighboursOf(from).Select(map => (map, map)));
        while (waiting.TryDequeue(out (uint Map, uint First) next))
        {
            if (next.Map == to) return next.First;
            if (!seen.Add(next.Map) || !isOpen(next.Map)) continue;
            foreach (uint map in NeighboursOf(next.Map)) waiting.Enqueue((map, next.First));
        }
        return null;
    }

    static uint[] NeighboursOf(uint map)
    {
        if (Exits.TryGetValue(map, out uint[]? known)) return known;
        string plan = TableResMgr.GetRecordById<ResMapData>(map)?.map_name ?? "";
        return Exits[map] = [.. Art.Map.ExitsOf(plan).Select(exit => (uint)exit).Where(static exit => exit != 0)];
    }
}
