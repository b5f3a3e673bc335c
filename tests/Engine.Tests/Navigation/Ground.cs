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

    /// <summary>A map as text: the last line is the lowest row, # is blocked.</summary>
    static WalkArea Draw(params string[] lines) =>
        new(lines[0].Length, lines.Length, 1, default, (x, y) => lines[lines.Length - 1 - y][x] != '#');
}
