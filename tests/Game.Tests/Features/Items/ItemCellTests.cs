/*
 * Tests how ItemCellRenderer fills an item cell and a cost line. The constructor loads an example
 * page for each test, and the tests fill its cell, often several times in a row, because a cell
 * that is used again must not keep anything of its last item. Seen turns the visible parts of the
 * cell into one string, so a mark too many shows as well as one too few.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class ItemCellTests : AccountFixture
{
    const uint Sword = 43040, Jade = 510003, Ore = 90026;

    readonly SceneObject page;

    public ItemCellTests() => page = PageLoader.MakePage("examples/things", UIManager.Instance.uiRoot)!;

    UIBagItemView Cell => page.FindByName("Thing")!.Get<UIBagItemView>()!;

    /// <summary>
    /// Fills the cell, then lists its active graphics in the order of the page: labels by their
    /// text, images by the name of their object. The cell's own graphic and empty labels are left
    /// out.
    /// </summary>
    string Seen(BagItem? item, bool always = false)
    {
        ItemCellRenderer.FillItemCell(Cell, item, always);
        return string.Join(" ", Cell.Object.AllBelow<Graphic>()
            .Where(part => part.Object.IsActive && part != Cell.Get<Graphic>() && part is not Label { Text: "" })
            .Select(part => part is Label label ? label.Text : part.Object.Name));
    }

    [Fact]
    public void Cell_marks_enhanced_sealed_and_locked_pieces()
    {
        ItemOneCs sword = Add(Sword);
        EquipOneCs equip = Account.GetEquipOneCs(sword.guid)!;
        const string Plain = "Quality_Image ItemIcon_Image";
        Assert.Equal(Plain, Seen(new(sword)));
        (equip.hasSeal, equip.eatLevel, equip.isLock, sword.enhance_lv) = (1, 2, 1, 60);
        // The seal is closed while sealList is empty; the entry added below turns HasSeal_Image
        // into NoSeal_Image and leaves the other marks alone.
        Assert.Equal($"{Plain} Devour_Image HasSeal_Image +60 ItemLock", Seen(new(sword)));
        equip.sealList.Add(new());
        Assert.Equal($"{Plain} Devour_Image NoSeal_Image +60 ItemLock", Seen(new(sword)));

        ItemOneCs jade = Add(Jade);
        // Three attributes give the stage image "quality_3".
        Account.GetEquipOneCs(jade.guid)!.jade_attr_list = [new(), new(), new()];
        Assert.EndsWith("ItemStage_Image", Seen(new(jade)));
        Assert.Equal("quality_3", Cell.ItemStage_Image!.Sprite!.Name);
        // The cell still shows the jade at this point, so an empty item has to hide every part of
        // it.
        Assert.Equal("", Seen(new BagItem()));
    }

    [Theory]
    [InlineData(1, false, "")]
    [InlineData(1, true, "<color=#ffffff>1</color>")]
    [InlineData(0, true, "<color=#ff0200>0</color>")]
    [InlineData(12, false, "<color=#ffffff>12</color>")]
    public void Cell_hides_the_number_of_a_single_item(uint count, bool always, string shown)
    {
        // A single item gets no number unless it is asked for. Zero is red, other amounts are
        // white.
        Seen(new BagItem(Ore, count), always);
        Assert.Equal(shown, Cell.Num_Txt!.Text);
    }

    [Fact]
    public void Refilled_cell_no_longer_opens_its_last_item()
    {
        ItemCellRenderer.FillItemCell(Cell, new BagItem(Ore, 1), clickable: true);
        Assert.NotNull(Cell.Get<UIEventListener>());
        ItemCellRenderer.FillItemCell(Cell, new BagItem(Ore, 1));
        // The second filling isn't clickable, so it must remove the listener that the first one
        // added, or a click would still open the old item.
        Assert.Null(Cell.Get<UIEventListener>());
    }

    [Fact]
    public void Price_is_red_when_materials_are_missing()
    {
        var line = page.FindByName("Cost")!.Get<UICostView>()!;
        Account.AddItemOne(Ore, 3);
        // Having exactly as many as needed is enough: 3 of 3 is green, 3 of 4 is red.
        ItemCellRenderer.FillCost(line, Ore, 3);
        Assert.Equal(GameUtil.ColorText("3/3", ETextColor.Normal_Green), line.Cost_Count.Text);
        ItemCellRenderer.FillCost(line, Ore, 4);
        Assert.Equal(GameUtil.ColorText("3/4", ETextColor.Normal_Red), line.Cost_Count.Text);
    }
}
