/*
 * Tests how Wardrobe.Dress chooses equipment from the bag and how CanFillPlace reports that an
 * empty place could be filled. Each test raises the main hero to the level it needs, adds pieces,
 * calls Told so that the bag sees them, and then dresses him. The result is read from the worn
 * pieces or from the number that Dress returns. Where pieces have random attributes that could tip
 * the choice, the tests clear or replace them.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class WardrobeTests : AccountFixture
{
    const uint Weak = 42410, Good = 43420, ForLater = 44420, Charm = 43140, NextCharm = 44152, LaterCharm = 44140;
    const uint OuterAttack = 10001, InnerAttack = 10002;

    /// <summary>
    /// Runs before each test, since xUnit makes a new instance for each; tests that need a higher
    /// level raise it further.
    /// </summary>
    public WardrobeTests() => Account.ImproveLevel(CNetSys.MainHero, 20);

    [Fact]
    public void Dress_puts_on_the_highest_piece_that_the_hero_can_wear()
    {
        foreach (uint weapon in (uint[])[Weak, Good, ForLater]) Add(weapon);
        Told();   // the bag reads its lists anew
        Main.is_battle = false;
        // The same bag gives no hint while the hero is out of the line-up.
        Assert.False(Wardrobe.CanFillPlace(Main));
        Main.is_battle = true;
        Assert.True(Wardrobe.CanFillPlace(Main));
        // One piece goes on although two could be worn, because Dress picks the best for the place
        // at once. The second call returns 0: with nothing better left it must not swap again.
        Assert.Equal(1, Wardrobe.Dress(Main));
        Assert.Equal([Good], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.itemId));
        Assert.Equal(0, Wardrobe.Dress(Main));
    }

    [Fact]
    public void Dress_passes_over_a_Duskfang_that_refuses_the_hero()
    {
        const uint Proud = 300001, Modest = 300002;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        // One level above the hero's 40, so this piece must neither raise the hint nor be put on.
        Add(Proud).enhance_lv = 41;
        Told();
        Assert.False(Wardrobe.CanFillPlace(Main));
        Add(Modest);
        Told();
        Assert.True(Wardrobe.CanFillPlace(Main));
        Wardrobe.Dress(Main);
        Assert.Equal([Modest], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.itemId));
    }

    [Fact]
    public void Dress_prefers_a_strong_piece_to_a_weak_one_for_a_higher_level()
    {
        Account.ImproveLevel(CNetSys.MainHero, 30);
        // The charm for the higher level comes first, so neither its place in the bag nor its
        // level may decide.
        foreach (uint charm in (uint[])[LaterCharm, NextCharm]) Add(charm);
        Told();
        Wardrobe.Dress(Main);
        Assert.Equal([NextCharm], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.itemId));
    }

    [Theory]
    [InlineData(SkillSets.First, InnerAttack)]
    [InlineData(SkillSets.Second, OuterAttack)]
    public void Dress_prefers_the_attack_that_the_skills_in_use_need(uint skills, uint attack)
    {
        const uint Jade = 510001;
        Account.ImproveLevel(CNetSys.MainHero, 80);
        // Leaves one skill of the chosen set in use, so that this set alone decides which attack
        // counts.
        Account.MainPlayerUseSkill(CNetSys.MainHero, 0, SkillSets.SkillsOf(skills).First(), keepOthers: false);
        // The two jades have the same item and the same value of 250 and differ in the attribute
        // alone, so strength can't settle the choice.
        foreach (uint attribute in (uint[])[OuterAttack, InnerAttack])
            Account.GetEquipOneCs(Add(Jade).guid)!.jade_attr_list = [new() { sealId = attribute, sealValue = 250 }];
        Told();
        Wardrobe.Dress(Main);
        Assert.Equal(attack, Account.GetEquipOneCs(Assert.Single(Main.arm_lst).guid)!.jade_attr_list[0].sealId);
    }

    [Fact]
    public void Dress_completes_a_set_at_once()
    {
        const uint Hat = 40061, Necklace = 40062, NecklaceOfSet = 40057, CoatOfSet = 40058, SabreOfSet = 40059;
        Account.ImproveLevel(CNetSys.MainHero, 80);
        foreach (uint piece in (uint[])[Hat, Necklace, NecklaceOfSet, CoatOfSet, SabreOfSet])
            Account.GetEquipOneCs(Add(piece).guid)!.qualityList = [];   // random attributes
        Told();
        // Five pieces fill four places because two of them are necklaces. Necklace must lose to
        // NecklaceOfSet in this first call, not after the rest of the set is on.
        Assert.Equal(4, Wardrobe.Dress(Main));
        Assert.Equal([Hat, NecklaceOfSet, CoatOfSet, SabreOfSet], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.itemId));
    }

    [Fact]
    public void Dress_keeps_a_complete_set_when_a_piece_with_an_effect_comes()
    {
        const uint HatWithEffect = 48068;
        uint[] set = [40061, 40062, 40063, 40064, 40065];
        Account.ImproveLevel(CNetSys.MainHero, 80);
        // The sixth piece competes with the hat of the set, 40061.
        foreach (uint piece in (uint[])[.. set, HatWithEffect]) Account.GetEquipOneCs(Add(piece).guid)!.qualityList = [];   // random attributes
        foreach (uint piece in set) Account.PutOnEquip(CNetSys.MainHero, Account.bagCS.array.Find(entry => entry.itemId == piece));
        Told();
        // Zero means that no piece was exchanged: the hat with the effect isn't worth breaking the
        // set.
        Assert.Equal(0, Wardrobe.Dress(Main));
    }

    [Theory]
    [InlineData(0, false, NextCharm, NextCharm)]
    [InlineData(1, false, LaterCharm, LaterCharm)]
    [InlineData(3, false, LaterCharm, Charm)]
    [InlineData(0, true, LaterCharm, Charm)]
    public void Dress_leaves_locked_pieces_on_and_enhanced_ones_until_there_is_a_much_stronger_one(uint level, bool isLocked, uint offered, uint worn)
    {
        Account.ImproveLevel(CNetSys.MainHero, 30);
        ItemOneCs old = Add(Charm);
        Account.PutOnEquip(CNetSys.MainHero, old);
        // The level is set on the object that Add returned, which still stands for the piece now
        // worn. At level 1 the old charm gives way to LaterCharm, at level 3 it stays.
        old.enhance_lv = level;
        // The locked case has level 0, so the lock alone must keep the charm on.
        if (isLocked) Account.LockEquip(old.guid);
        Add(offered);
        Told();
        Wardrobe.Dress(Main);
        Assert.Equal([worn], Account.Getarmlist(CNetSys.MainHero).Select(static piece => piece.itemId));
    }
}
