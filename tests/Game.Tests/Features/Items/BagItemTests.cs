/*
 * Tests the values that a BagItem derives from its item, its table record and its equipment
 * record, and what it gives when one of these is missing.
 */
namespace Qelmarch.Game.Tests;

public class BagItemTests
{
    const uint Piece = 40056, Herb = 70001;

    [Theory]
    [InlineData(0, 0, "{0}")]
    [InlineData(1, 0, "{0}【封】")]
    [InlineData(2, 0, "{0}")]
    [InlineData(1, 1, "殇·{0}")]
    public void Name_shows_whether_a_piece_is_sealed_or_unsealed(uint sealedMark, int entries, string shown)
    {
        using var game = new TestGame();
        List<SealValue> seals = [.. Enumerable.Repeat(new SealValue(), entries)];
        // The shared guid 5 is what ties this record to the item below.
        game.Account.equipCS.array.Add(new EquipOneCs { guid = 5, hasSeal = sealedMark, sealList = seals, lastSealTime = 9 });
        var item = new BagItem(new ItemOneCs { guid = 5, itemId = Piece });
        Assert.Equal(string.Format(shown, item.ItemData!.item_name), item.DisplayName);
        // The time counts while the mark is 1, with or without entries; other marks give 0
        // although the record holds 9.
        Assert.Equal(sealedMark == 1 ? 9u : 0u, item.SealTime);
    }

    [Fact]
    public void Missing_records_have_harmless_defaults()
    {
        using var game = new TestGame();
        // No table knows id 1, so TableId falls back to 0 while the count given is kept.
        var unknown = new BagItem(1, 3);
        Assert.True(unknown is { HasNoRecord: true, TableId: 0, Count: 3, Quality: 1, Slot: -1, DisplayName: "" });
        var herb = new BagItem(new ItemOneCs { itemId = Herb, num = 4 });
        // An item from the account carries its amount in Num, and Count stays 0.
        Assert.Equal((4u, 0u, null, null), (herb.Num, herb.Count, herb.EquipRecord, herb.EquipData));
        Assert.Equal(0u, new EquippedItem(herb, 20001).WearerLevel);
    }
}
