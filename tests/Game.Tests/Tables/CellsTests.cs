/*
 * Pins how Cells splits the text of table cells into ranges, lists, rewards and drops when parts
 * are missing or empty.
 */
namespace Qelmarch.Game.Tests;

public class CellsTests
{
    [Theory]
    [InlineData("5;9", 5, 9)]
    [InlineData("5;", 5, 0)]
    [InlineData("-3", -3, 0)]
    [InlineData("", 0, 0)]
    public void Missing_range_bounds_are_0(string text, int low, int high) => Assert.Equal((low, high), Cells.Range(text));

    [Fact]
    public void Lists_skip_empty_entries_and_keep_their_order()
    {
        Assert.Equal([3, 1, 2], Cells.Ints("3;;1;2;"));
        // Here # parts the entries and ; their fields, and the doubled and final # add nothing.
        Assert.Equal([(70001u, 3u), (90001u, 1u)], Cells.Rewards("70001;3##90001;1#").Select(r => (r.id, r.count)));
        Assert.Equal([(38001u, 3u, 12.5f)], Cells.Drops("38001;3;12.5").Select(d => (d.id, d.maxNum, d.rate)));
    }
}
