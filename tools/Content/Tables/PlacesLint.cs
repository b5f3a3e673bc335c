using Qelmarch.Art;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Tables;

/// <summary>Whoever stands on a map, and wherever its exits lead, has to be in the tables.</summary>
static class PlacesLint
{
    /// <summary>Where those are listed who have a role on a map.</summary>
    static readonly Dictionary<string, Type> Records = new()
    {
        ["person"] = typeof(ResNPCInfo),
        ["monster"] = typeof(ResMonsterInfo),
        ["exit"] = typeof(ResMapInfo),
    };

    public static void Check(List<TableFile> tables, Faults faults)
    {
        Dictionary<Type, HashSet<uint>> ids = tables.ToDictionary(table => table.Entry.Record, table => table.Ids());
        foreach (TableFile maps in tables.Where(table => table.Entry.Record == typeof(ResMapInfo)))
            foreach (TableRow row in maps.Rows)
                foreach (MapPlace place in Catalogue.Map(((ResMapInfo)row.Record).map_name)?.Places ?? [])
                    if (IsMissing(place)) faults.Add(maps.File, row.Line, "map_name", $"the map has {place.Role} {place.Id}, the tables don't");

        bool IsMissing(MapPlace place)
        {
            if (place.Id == 0 || !Records.TryGetValue(place.Role, out Type? record)) return false;
            return ids.TryGetValue(record, out HashSet<uint>? known) && !known.Contains((uint)place.Id);
        }
    }
}
