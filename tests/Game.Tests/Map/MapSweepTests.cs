using Qelmarch.Art;

namespace Qelmarch.Game.Tests.Map;

/// <summary>All maps of the world, as a player finds them.</summary>
public class MapSweepTests
{
    static readonly ResMapData[] Maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.map_name != "")];

    [Fact]
    public void Every_way_out_leads_somewhere_from_which_one_comes_back()
    {
        List<string> faults = [];
        foreach (ResMapData map in Maps)
        {
            MapPlace[] ways = WaysOf(map);
            if (ways.Length == 0) faults.Add($"{map.name} can't be left");
            foreach (MapPlace way in ways.Where(way => way.Id != 0 && way.Way == ""))
            {
                if (TableResMgr.GetRecordById<ResMapData>((uint)way.Id) is not { map_name: not "" } next) faults.Add($"{map.name} leads to nowhere: {way.Id}");
                else if (map.map_type == MapTypeEnum.E_NormalMap && !WaysOf(next).Any(back => back.Id == map.data.id)) faults.Add($"No way leads from {next.name} back to {map.name}");
            }
        }
        Assert.Empty(faults);

        static MapPlace[] WaysOf(ResMapData map) => [.. Catalogue.Map(map.map_name)!.Places.Where(static place => place.Role == "exit")];
    }

    [Fact]
    public void The_tables_know_how_wide_each_map_is() =>
        Assert.All(Maps, static map => Assert.Equal(Catalogue.Map(map.map_name)!.Columns, (int)map.data.colume));
}
