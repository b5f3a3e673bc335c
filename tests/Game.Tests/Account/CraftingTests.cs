/*
 * Tests making items from recipes, joining treasure maps and opening the parcels of the growth
 * fund. Pay sets the gold and materials in the bag to exactly the given amounts, so a test can be
 * one coin or one material short and can repeat a craft from the same start. MakeItem takes the
 * price and gives the product, or refuses and takes nothing.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class CraftingTests : AccountFixture
{
    const uint Porridge = 150002, Book = 81001;

    static ResGoodsCompData Recipe(uint id) => TableResMgr.GetRecordById<ResGoodsCompData>(id)!;

    [Fact]
    public void Crafting_takes_all_materials_or_none()
    {
        ResGoodsCompData recipe = Recipe(Porridge);
        KeyPairVal[] materials = [.. recipe.MaterialsList];
        // All but the last material. The next attempt has every material but one coin too few, so
        // each half of the price is checked alone.
        Pay(recipe.data.cost_num, materials[..^1]);
        Assert.False(Account.MakeItem(recipe, NPCType.E_CookingNpc));
        Pay(recipe.data.cost_num - 1, materials);
        Assert.False(Account.MakeItem(recipe, NPCType.E_CookingNpc));
        Assert.Equal((recipe.data.cost_num - 1ul, ""), (Account.accountCS.coin, Told()));
        Pay(recipe.data.cost_num, materials);
        Assert.True(Account.MakeItem(recipe, NPCType.E_CookingNpc));
        Assert.Equal((1u, 0ul), (Have(Porridge), Account.accountCS.coin));
        Assert.All(materials, material => Assert.Equal(0u, Have(material.id)));
        Assert.Equal(1, Account.GetDaily(AchieveEnum.E_GetCooking)!.own);
    }

    [Fact]
    public void Crafting_takes_the_plainest_piece()
    {
        ResGoodsCompData recipe = Recipe(43040);
        Pay(recipe.data.cost_num, recipe.MaterialsList);
        // The plain piece is added after the dear one, so taking simply the first match would
        // destroy the better piece.
        ItemOneCs dear = Account.bagCS.array.Last(), plain = Add(dear.itemId);
        (dear.enhance_lv, plain.enhance_lv) = (6, 2);
        Assert.True(Account.MakeItem(recipe, NPCType.E_MakeNpc));
        Assert.True(Account.bagCS.array.Contains(dear) && !Account.bagCS.array.Contains(plain));
        Assert.Equal(CNetSys.SpentOn(plain), Account.accountCS.coin);   // the hammer's price comes back
    }

    [Fact]
    public void Failed_copy_costs_one_page_of_the_first_half()
    {
        ResGoodsCompData recipe = Recipe(Book);
        KeyPairVal[] pages = [.. recipe.MaterialsList];
        // Collects the places of the pages lost in failed copies.
        HashSet<int> lost = [];
        int copies = 0;
        for (int i = 0; i < 100; i++)
        {
            Pay(recipe.data.cost_num, pages);
            uint books = Have(Book);
            // True even when the copy fails: the result tells that the attempt was made, not that
            // a book came out.
            Assert.True(Account.MakeItem(recipe, NPCType.E_GongComp));
            int[] gone = [.. Enumerable.Range(0, pages.Length).Where(page => Have(pages[page].id) < pages[page].itemNum)];
            if (Have(Book) > books) copies++;
            else lost.Add(gone.Single());
            Assert.Equal(Have(Book) > books ? pages.Length : 1, gone.Length);
        }
        // Only the first three pages are ever lost. A hundred attempts are enough to see each of
        // them, and to keep the number of copies within wide bounds.
        Assert.Equal([0, 1, 2], lost.Order());
        Assert.InRange(copies, 50, 90);
    }

    [Theory]
    [InlineData(2150001, 2, 0)]
    [InlineData(2150001, 3, 2150002)]
    [InlineData(2150002, 3, 2150003)]
    [InlineData(2150003, 3, 0)]
    public void Three_treasure_maps_make_one_of_the_next_kind(uint map, uint count, uint next)
    {
        Account.AddItemOne(map, count);
        // Two maps are too few, and the last kind has no next one. In both cases the maps stay in
        // the bag.
        Assert.Equal(next != 0, Account.CompoundMap(map));
        Assert.Equal(next == 0 ? count : 0, Have(map));
        if (next != 0) Assert.Equal(1u, Have(next));
    }

    [Theory]
    [InlineData(5, true)]
    [InlineData(65, false)]
    [InlineData(70, true)]
    public void Parcel_is_opened_once(uint level, bool exists)
    {
        RewardEntry[] parcel = [new(Porridge, 2)];
        Assert.False(Account.TakeAwayAwards(level, parcel));   // without the fund
        Account.BuyGrowUpSuccess();
        // Level 65 has no parcel and is refused even with the fund.
        Assert.Equal(exists, Account.TakeAwayAwards(level, parcel));
        // The parcel is marked as taken by its level, so the second call gives nothing and the
        // count stays at 2.
        Assert.False(Account.TakeAwayAwards(level, parcel));
        Assert.Equal(exists ? 2u : 0, Have(Porridge));
    }
}
