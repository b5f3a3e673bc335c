using System.Collections.Concurrent;

namespace Qelmarch.Art.Tests;

public class MapTests
{
    const int Buttons = 150;

    [Fact]
    public void Whoever_stands_on_a_map_can_be_reached_and_has_a_number_of_his_own()
    {
        var faults = new ConcurrentBag<string>();
        Parallel.ForEach(MapPlan.Names, name =>
        {
            var map = Catalogue.Map(name)!;
            foreach (var twins in map.Places.GroupBy(p => p.Number).Where(g => g.Count() > 1))
                faults.Add($"{name}: number {twins.Key} is given twice");
            foreach (var place in map.Places)
            {
                if (!map.Walkable.At(place.At.X, place.At.Y)) faults.Add($"{name}: nobody gets to {place.Role} {place.Number}");
                // The camera stops at the edge, and there the buttons of the main page lie over the land.
                if (place.Role == "exit" && map.Rows > 1 && (place.At.Y < Buttons || place.At.Y > map.Rows * Map.Tile - Buttons)) faults.Add($"{name}: buttons hide exit {place.Number}");
            }
        });
        Assert.Empty(faults);
    }
}
