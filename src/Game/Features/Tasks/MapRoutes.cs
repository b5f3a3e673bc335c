namespace Qelmarch.Game;

/// <summary>How one gets from map to map on foot.</summary>
static class MapRoutes
{
    static readonly Dictionary<uint, uint[]> Exits = [];
    /// <summary>Whoever follows a task is shown the way all the time.</summary>
    static readonly Dictionary<(uint From, uint To), uint?> FirstSteps = [];

    /// <summary>The neighbouring map through which the shortest way leads. Null when one is there already, or no way does.</summary>
    public static uint? FirstStep(uint from, uint to) =>
        FirstSteps.TryGetValue((from, to), out uint? known) ? known : FirstSteps[(from, to)] = FindFirstStep(from, to);

    static uint? FindFirstStep(uint from, uint to)
    {
        if (from == to || to == 0) return null;
        var seen = new HashSet<uint> { from };
        var waiting = new Queue<(uint Map, uint First)>(WaysFrom(from).Select(map => (map, map)));
        while (waiting.TryDequeue(out var at))
        {
            if (at.Map == to) return at.First;
            if (seen.Add(at.Map)) foreach (uint map in WaysFrom(at.Map)) waiting.Enqueue((map, at.First));
        }
        return null;
    }

    static uint[] WaysFrom(uint map)
    {
        if (Exits.TryGetValue(map, out uint[]? known)) return known;
        string plan = TableResMgr.GetRecordById<ResMapData>(map)?.map_name ?? "";
        return Exits[map] = [.. Art.Map.ExitsOf(plan).Select(exit => (uint)exit).Where(static exit => exit != 0)];
    }
}
