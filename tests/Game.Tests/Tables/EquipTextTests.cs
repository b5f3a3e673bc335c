/*
 * Checks the texts that GameUtil makes for equipment, its qualities and its devoured traits.
 * Family picks two quality rows from the real tables and Worn puts a piece with such rows into the
 * account, so most expectations are built from the tables and not written out.
 */
namespace Qelmarch.Game.Tests;

public class EquipTextTests
{
    const uint Piece = 40056;

    /// <summary>
    /// The guid ties the two records together: the account holds the qualities, the returned item
    /// the enhancement. Calling it twice without clearing the array leaves two records with guid 1.
    /// </summary>
    static BagItem Worn(TestGame game, params List<uint> qualities)
    {
        game.Account.equipCS.array.Add(new EquipOneCs { guid = 1, itemId = Piece, qualityList = qualities });
        return new BagItem(new ItemOneCs { guid = 1, itemId = Piece, enhance_lv = 3 });
    }

    /// <summary>The weakest and the strongest outcome of a family, so that tuning its numbers breaks no test.</summary>
    static (uint Weak, uint Strong) Family()
    {
        // Grouping keeps the order of the table, so this relies on each family's rows running from
        // weakest to strongest.
        IEnumerable<TabEquipQualityData> family = TableResMgr.All<TabEquipQualityData>().GroupBy(row => row.data.belong).First();
        return (family.First().data.id, family.Last().data.id);
    }

    [Fact]
    public void Quality_texts_show_the_value_and_the_best_possible_one()
    {
        using var game = new TestGame();
        (uint weak, uint strong) = Family();
        BagItem item = Worn(game, weak, strong);
        SuitAttrData attr = TableResMgr.GetRecordById<TabEquipQualityData>(weak)!.suitParam[0];
        string[] lines = GameUtil.GetEquipDesc(item, true, false).Split('\n');

        Assert.Equal(2, lines.Length);
        Assert.StartsWith($"{attr.desc} +{attr.value * item.EquipData!.data.eat_float:0.00}% (", lines[0]);
        // The second line shows the strongest quality, whose own value is the best possible one,
        // so it must reappear in the first line's brackets.
        Assert.EndsWith(lines[1].Split(' ')[1].TrimStart('+') + ")", lines[0]);
        Assert.DoesNotContain("(", GameUtil.GetEquipDesc(item, false, false));
        // One unknown id empties the whole text, even beside a valid one.
        Assert.Equal("", GameUtil.GetEquipDesc(item, [weak, 9999]));
        Assert.EndsWith("<color=#FFD700>(强3)</color>", GameUtil.GetItemNameText(item));
    }

    [Fact]
    public void Washed_result_has_another_colour_when_it_is_worse()
    {
        using var game = new TestGame();
        (uint weak, uint strong) = Family();
        string Colour(uint has, params List<uint> rolled)
        {
            // Clearing keeps the piece of an earlier call from being found under the same guid.
            game.Account.equipCS.array.Clear();
            return GameUtil.GetRefineCandidateDesc(new RefineCandidate(new EquippedItem(Worn(game, has), 0), rolled))!.Single().Split('>')[0];
        }
        Assert.Equal("<color=#02ff00", Colour(strong, weak));
        Assert.Equal("<color=#FFED00", Colour(weak, strong));
        // Three rolls no better than the present one still get the colour of an improvement.
        Assert.Equal("<color=#FFED00", Colour(weak, weak, weak));
    }

    [Fact]
    public void Devoured_traits_show_their_level_from_1_on()
    {
        TabEquipDevourData trait = GameUtil.RandomDevourRow(3)!;
        Assert.StartsWith($"{trait.equip_name}(Lv.3)：", GameUtil.GetDevourSuitDesc(trait.tab_data.id, 3));
        // Level 0 has a form of its own, in another colour and without beginning with the trait's
        // name and level.
        Assert.StartsWith("<color=#ff0200>【", GameUtil.GetDevourSuitDescBlock(trait.tab_data.id, 0));
        Assert.DoesNotContain("{", GameUtil.GetDevourSuitDesc(trait.tab_data.id, 3));
        Assert.Equal("", GameUtil.GetDevourSuitDesc(9999, 1));
    }
}
