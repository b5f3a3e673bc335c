using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class WardrobeTests : AccountFixture
{
    const uint Weak = 42410, Good = 43420, ForLater = 44420;

    [Fact]
    public void What_helps_most_is_offered_until_it_is_worn()
    {
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        Assert.False(Wardrobe.HasBetterFor(hero));

        ItemOneCs weak = Add(Weak), good = Add(Good);
        Add(ForLater);
        Told();   // the bag looks again
        Assert.Equal(good.guid, Wardrobe.BetterFor(hero, ItemSlot.E_Weapon)?.Guid);
        Assert.True(Wardrobe.Dress(hero));
        Told();
        Assert.Equal([good.guid], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.guid));
        Assert.False(Wardrobe.HasBetterFor(hero) || Wardrobe.Dress(hero));

        // A weaker piece that was hammered long enough is the better one.
        weak.enhance_lv = 60;
        Assert.Equal(weak.guid, Wardrobe.BetterFor(hero, ItemSlot.E_Weapon)?.Guid);
    }

    [Fact]
    public void Whoever_sits_out_lends_his_things_to_those_who_fight()
    {
        const uint Friend = 20001;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        Account.AddHeroOne(Friend);
        Account.GetHero(Friend)!.level = 20;
        ItemOneCs good = Add(Good);
        Assert.True(Account.PutOnEquip(Friend, good));
        Told();

        Account.GetHero(CNetSys.MainHero)!.is_battle = true;
        Assert.True(Wardrobe.Dress(MainPlayerSys.Instance.GetMainHeroEntry()!));
        Assert.Equal([good.guid], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.guid));
        Assert.Empty(Account.Getarmlist(Friend));
    }
}
