/*
 * Compares the tables of maps and tasks with the places in the art catalogue, without starting a
 * game. Both tests gather their findings as sentences and expect none, so one failed run names all
 * faults and not just the first. Places are told apart by their role, "exit" or "monster", and by
 * their id.
 */
using Qelmarch.Art;

namespace Qelmarch.Game.Tests.Map;

/// <summary>All maps of the world, as a player finds them.</summary>
public class MapSweepTests
{
    /// <summary>A closed door on the map of the porridge shed: it leads to no map.</summary>
    const int OpensTomorrow = 111136;

    /// <summary>
    /// Rows without a name have no map to look up in the catalogue.
    /// </summary>
    static readonly ResMapData[] Maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.map_name != "")];

    [Fact]
    public void Passages_lead_to_maps_that_lead_back()
    {
        List<string> faults = [];
        foreach (ResMapData map in Maps)
        {
            MapPlace[] ways = WaysOf(map);
            if (ways.Length == 0) faults.Add($"{map.name} can't be left");
            // Exits without a target id, the closed door and those with a Way aren't followed,
            // though they do count as ways out in the check above. A way back is asked of normal
            // maps only.
            foreach (MapPlace way in ways.Where(way => way.Id is not (0 or OpensTomorrow) && way.Way == ""))
            {
                if (TableResMgr.GetRecordById<ResMapData>((uint)way.Id) is not { map_name: not "" } next) faults.Add($"{map.name} leads to nowhere: {way.Id}");
                else if (map.map_type == MapTypeEnum.E_NormalMap && !WaysOf(next).Any(back => back.Id == map.data.id))
                    faults.Add($"No way leads from {next.name} back to {map.name}");
            }
        }
        Assert.Empty(faults);

        static MapPlace[] WaysOf(ResMapData map) => [.. Catalogue.Map(map.map_name)!.Places.Where(static place => place.Role == "exit")];
    }

    [Fact]
    public void Maps_have_all_monsters_that_the_main_story_asks_for()
    {
        // Goals are compared one by one: a goal of 2 with a single place gives "has 1 of 2". The
        // query runs only when Assert.Empty reads it.
        var hunts = from task in TableResMgr.All<ResTaskData>()
                    where task is { type: TaskType.E_Main, task_type: TaskTgtType.E_Hunt }
                    from goal in task.condition
                    let map = TableResMgr.GetRecordById<ResMapData>(goal.scene)!
                    let there = Catalogue.Map(map.map_name)!.Places.Count(place => place.Role == "monster" && place.Id == goal.id)
                    where there < goal.count
                    select $"{task.task_name}: {map.name} has {there} of {goal.count}";
        Assert.Empty(hunts);
    }
}
