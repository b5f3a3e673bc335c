namespace Qelmarch.Engine.Tests;

static class Ground
{
    public static readonly WalkArea Room = Draw(
        "......#..",
        ".####.#..",
        "....#.###",
        ".##.#....",
        ".#..#.##.",
        "..#...#..");

    /// <summary>Drawn as it is seen: the last line is the lowest row, # is closed.</summary>
    static WalkArea Draw(params string[] lines) =>
        new(lines[0].Length, lines.Length, 1, default, (x, y) => lines[lines.Length - 1 - y][x] != '#');
}
