using System.Numerics;
using Qelmarch.Engine;

namespace Qelmarch.Bench;

static class PathBench
{
    const int Size = 200, Corners = 4;

    [Bench]
    static IEnumerable<Measure> Search()
    {
        Chance.Seed(7);
        var closed = new bool[Size, Size];
        for (int i = 0; i < 300; i++)
        {
            int left = Chance.Whole(4, Size - 12), low = Chance.Whole(4, Size - 12), width = Chance.Whole(2, 9), height = Chance.Whole(2, 9);
            for (int x = left; x < left + width; x++)
                for (int y = low; y < low + height; y++) closed[x, y] = true;
        }
        var area = new WalkArea(Size, Size, 1, default, (x, y) => !closed[x, y]);
        List<Vector2> path = [];
        // Finds paths from corner to corner.
        void Cross()
        {
            for (int from = 0; from < Corners; from++)
            {
                bool found = area.FindPath(Corner(from), Corner(Corners - 1 - from), path);
                if (!found) throw new InvalidOperationException("No way from corner to corner.");
            }
        }

        yield return new("path across 200 x 200 cells with obstacles", Timing.Of(200, Cross)[0] / Corners, Unit.Milliseconds, .2);
        yield return new("garbage of a path search", Timing.Garbage(200, Cross), Unit.Bytes, 0);

        static Vector2 Corner(int number) => new((number & 1) == 0 ? 1.5f : Size - 1.5f, (number & 2) == 0 ? 1.5f : Size - 1.5f);
    }
}
