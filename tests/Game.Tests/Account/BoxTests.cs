/*
 * Tests opening boxes from the bag. UseBox opens a number of equal boxes and gives what they hold,
 * while ChooseFromBox opens one and gives the item named by the caller. BoxContents tells which
 * lists a box draws from and which choices it offers. A refused call must leave the boxes in the
 * bag.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class BoxTests : AccountFixture
{
    [Fact]
    public void Purse_gives_its_gold_once()
    {
        Account.AddItemOne(2100019, 4);
        // More than the four owned is refused as a whole, not cut down to four.
        Assert.False(Account.UseBox(2100019, 5));
        Assert.True(Account.UseBox(2100019, 3));
        // Three purses of 50000 gold each, and one left over.
        Assert.Equal((150_000ul, 1u), (Account.accountCS.coin, Have(2100019)));
    }

    [Theory]
    [InlineData(2100001, 2100000, 9, 9)]
    [InlineData(2100009, 2100008, 8, 9)]
    [InlineData(2100008, 2100008, 1, 1)]
    public void Box_of_ten_draws_uses_mostly_the_plainer_list(uint box, uint table, int fewest, int most)
    {
        ResShopGoodsData row = CNetSys.GetShopData(box)!;
        uint[] cards = [.. BoxContents.CardsOf(row)];
        // The first box draws exactly nine times from the plainer list. The second may do so eight
        // or nine times, so chance plays a part there.
        Assert.InRange(cards.Count(card => card == table), fewest, most);
        Assert.Equal(row.data.count, (uint)cards.Length);
        Account.AddItemOne(box, 1);
        Assert.True(Account.UseBox(box, 1));
        Assert.Equal(0u, Have(box));
    }

    [Fact]
    public void Box_drops_are_added_and_logged()
    {
        Account.AddItemOne(2100024, 2);
        Assert.True(Account.UseBox(2100024, 2));
        Assert.Equal(0u, Have(2100024));
        Assert.NotEmpty(Account.bagCS.array);
    }

    [Fact]
    public void Choice_box_gives_one_chosen_item()
    {
        Account.AddItemOne(2100038, 2);
        // A box with a choice cannot be opened by UseBox, which has no way to name the item.
        Assert.False(Account.UseBox(2100038, 2));
        // This item is not among the choices, and the box must not be lost over it.
        Assert.False(Account.ChooseFromBox(2100038, 83001));
        Assert.Equal(2u, Have(2100038));
        Assert.True(Account.ChooseFromBox(2100038, 82002));
        Assert.Equal((1u, 1u), (Have(2100038), Have(82002)));
        Account.ReduceItemOne(2100038, 1);   // sold while the page was open
        // The choice is valid, but no box is left to pay for it: ownership is checked again when
        // choosing.
        Assert.False(Account.ChooseFromBox(2100038, 82003));
        Assert.Equal(0u, Have(82003));
    }

    [Theory]
    [InlineData(2100053), InlineData(2100060), InlineData(2100061), InlineData(2100062), InlineData(2100063), InlineData(2100064)]
    public void Box_of_an_old_save_still_offers_its_choice(uint box)
    {
        Account.AddItemOne(box, 1);
        // Takes the second choice, so the list of each box must have at least two.
        Assert.True(Account.ChooseFromBox(box, BoxContents.ChoicesIn(box)[1]));
        Assert.Equal(0u, Have(box));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Red_packages_open_only_during_their_campaign(bool runs)
    {
        Account.AddItemOne(50005, 20);
        RemoteSetControl.Instance.UseRedPackage = runs;
        // Outside the campaign the call is refused and all 20 packages stay.
        Assert.Equal(runs, Account.UseBox(50005, 20));
        Assert.Equal(runs ? 0u : 20, Have(50005));
    }
}
