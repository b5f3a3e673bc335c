using Qelmarch.Art;
using Qelmarch.Game;

namespace Qelmarch.Content.Tables;

/// <summary>Checks that the tables have every NPC, monster and goal of a passage that the maps name.</summary>
static class PlacesLint
{
    /// <summary>Tables in which the map objects are listed, by their role on the map.</summary>
    static readonly Dictionary<string, Type> Records = new()
    {
        ["person"] = typeof(ResNPCInfo),
        ["monster"] = typeof(ResMonsterInfo),
        ["exit"] = typeof(ResMapInfo),
    };

    public static void Check(List<TableFile> tables, Faults faults)
    {
        Dictionary<Type, HashSet<uint>> ids = tables.ToDictionary(table => table.Entry.Record, table => table.Ids());
        HashSet<uint>? tasks = ids.GetValueOrDefault(typeof(ResTaskInfo));
        foreach (TableFile maps in tables.Where(table => table.Entry.Record == typeof(ResMapInfo)))
            foreach (TableRow row in maps.Rows)
                if (Catalogue.Map(((ResMapInfo)row.Record).map_name) is { } map)
                {
                    foreach (MapPlace place in map.Places)
                        if (IsMissing(place)) faults.Add(maps.File, row.Line, "map_name", $"the map has {place.Role} {place.Id}, the tables don't");
                    IEnumerable<Chapter> chapters = [.. map.Places.Select(static place => place.Chapter), .. map.Life.Select(static life => life.Chapter),
                        .. map.Hours.Select(static hour => hour.When)];
                    foreach (int task in chapters.SelectMany(static chapter => (int[])[chapter.From, chapter.Until]).Distinct())
                        if (task != 0 && tasks?.Contains((uint)task) == false)
                            faults.Add(maps.File, row.Line, "map_name", $"the map waits for task {task}, which doesn't exist");
                }

        bool IsMissing(MapPlace place)
        {
            if (place.Id == 0 || !Records.TryGetValue(place.Role, out Type? record)) return false;
            return ids.TryGetValue(record, out HashSet<uint>? known) && !known.Contains((uint)place.Id);
        }
    }
}
