/*
 * Tests the random rewards and attributes and the merging of rewards, partly over whole tables and
 * partly over small lists made here. The test framework creates a new instance for each test, so
 * the constructor seeds Chance and starts listening to the log, and Dispose stops listening. Error
 * messages gather in errors, which many tests expect to be empty at the end, since a bad roll may
 * show up only there.
 */
namespace Qelmarch.Game.Tests;

public class RollTests : IDisposable
{
    readonly List<string> errors = [];

    public RollTests()
    {
        Chance.Seed(7);
        Log.Written += Note;
    }

    /// <summary>
    /// Log.Written is static and would otherwise keep calling finished tests.
    /// </summary>
    public void Dispose() => Log.Written -= Note;

    void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error) errors.Add(text);
    }

    [Fact]
    public void Drop_groups_give_allowed_counts()
    {
        foreach (ResDropData group in TableResMgr.All<ResDropData>())
            for (int roll = 0; roll < 20; roll++)
            {
                // Even rolls pass true and odd rolls false, so each group is tried ten times both
                // ways.
                List<KeyPairVal> rewards = GameUtil.RollDrop(group.tab_data.id, roll % 2 == 0);
                Assert.InRange(rewards.Count, 0, group.drop_area_max);
                // One entry has to match both id and amount; the id of one with the maximum of
                // another isn't enough.
                Assert.All(rewards, reward =>
                    Assert.Contains(group.drop, entry => entry.id == reward.id && reward.itemNum >= 1 && reward.itemNum <= entry.maxNum));
            }
        Assert.Empty(errors);
    }

    [Fact]
    public void Map_drops_stay_within_their_bounds()
    {
        using var game = new TestGame();
        uint monster = TableResMgr.All<ResMonsterData>().First(row => row.drops.Count > 0).data.id;
        foreach (ResMapData map in TableResMgr.All<ResMapData>())
        {
            List<KeyPairVal> rewards = GameUtil.RollMapDrop(map.data.id, false);
            Assert.InRange(rewards.Count, map.drop_area_min, map.drop_area_max);
            Assert.Equal(rewards.Count, rewards.DistinctBy(reward => reward.id).Count());
            if (map.map_type != MapTypeEnum.E_ExploreMap) continue;
            rewards = GameUtil.GetMapBattleRewardsFull(map.data.id, monster).items;
            Assert.InRange(rewards.Count, map.drop_area_min, map.drop_area_max);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void Roll_with_impossible_bounds_ends_with_an_error()
    {
        DropItem[] groups = [new() { id = 34001, maxNum = 1, rate = 100 }, new() { id = 34002, maxNum = 1, rate = 100 }];
        Assert.Single(GameUtil.RollDropArea(1, 1, groups, false));
        // Five can't be reached with two groups, so the roll has to end by itself and give both.
        Assert.Equal(2, GameUtil.RollDropArea(5, 9, groups, false).Count);
        Assert.Equal(2, errors.Count);
    }

    [Fact]
    public void Weighted_drop_follows_weights_and_can_give_nothing()
    {
        List<DropItem> entries = [new() { id = 1, rate = 30 }, new() { id = 2, rate = 40 }, new() { id = 0, rate = 30 }];
        // A null pick and the entry with id 0 are counted together under 0.
        var picked = Enumerable.Range(0, 20000).CountBy(_ => GameUtil.PickWeightedDrop(entries)?.id ?? 0).ToDictionary();
        Assert.InRange(picked[1], 6000, 6400);
        // The weights add up to 100, so 20000 draws give id 2 about 20000 * 40 / 100 = 8000 times.
        Assert.InRange(picked[2], 7800, 8200);
    }

    [Fact]
    public void Merged_rewards_add_up_and_leave_their_lists_unchanged()
    {
        List<KeyPairVal> first = [new(1, 1), new(1, 1)];
        // Id 1 adds up to 1 + 1 + 3 = 5, and id 2 stops at the largest uint instead of wrapping
        // round to 0.
        List<KeyPairVal> merged = GameUtil.MergeRewardLists(first, [new(1, 3), new(2, uint.MaxValue), new(2, 1)]);
        Assert.Equal([(1u, 5u), (2u, uint.MaxValue)], merged.Select(reward => (reward.id, reward.itemNum)));
        // Adding the sum to a pair of the first list in place would show here.
        Assert.Equal([1u, 1u], first.Select(reward => reward.itemNum));
    }

    [Fact]
    public void Purgatory_rewards_begin_with_orders()
    {
        Assert.Equal(8, GameUtil.GetBuiltInRewardPool().Count);
        foreach (TabPurgatoryData stage in TableResMgr.All<TabPurgatoryData>())
        {
            KeyPairVal orders = GameUtil.GetPurgatoryRewards(stage.tab_data.id)[0];
            Assert.Equal((AppHelper.JiShaLingID, stage.tab_data.order), (orders.id, orders.itemNum));
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void Unsealing_gives_a_second_entry_depending_on_the_countdown()
    {
        int Second(int counter) => Enumerable.Range(0, 1000).Count(_ => GameUtil.RandomSlotTypes(ItemSlot.E_Weapon, counter).Count == 2);
        // Up to a counter of 14 is not tested, only 14 itself: there the second entry is certain,
        // while at 15 it comes about once in five.
        Assert.Equal(1000, Second(14));
        Assert.InRange(Second(15), 150, 250);
    }

    [Fact]
    public void Jade_has_at_least_one_hole_and_no_attribute_four_times()
    {
        for (int i = 0; i < 500; i++)
        {
            Assert.Equal(1, AppHelper.GetJadeHolenum(2));
            Assert.InRange(AppHelper.GetJadeHolenum(6), 1, 5);
            List<SealValue> attrs = AppHelper.GetJadeAttrList(12);
            Assert.Equal(12, attrs.Count);
            // Twelve attributes with at most three of a kind need at least four different ids.
            Assert.All(attrs.CountBy(attr => attr.sealId), same => Assert.InRange(same.Value, 1, 3));
        }
        Assert.Equal(0, AppHelper.GetJadeHolenum(7));
    }

    [Fact]
    public void Rolled_qualities_are_sorted()
    {
        for (int i = 0; i < 200; i++)
        {
            List<uint> ids = GameUtil.RandomEquipQualities();
            Assert.InRange(ids.Count, 1, 5);
            // Equal neighbours pass, so a quality may come more than once.
            Assert.Equal(ids.Order(), ids);
        }
        Assert.Empty(errors);
    }
}
