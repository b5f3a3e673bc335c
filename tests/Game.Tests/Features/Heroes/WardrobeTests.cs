using System.Globalization;
using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed class WardrobeTests : AccountFixture
{
    const uint Weak = 42410, Good = 43420, ForLater = 44420, Shoes = 42510;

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
    public void What_only_a_gift_can_do_isnt_lost_without_a_word()
    {
        const uint Incense = 43151, Necklace = 43120;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(Incense)));
        ItemOneCs other = Add(Necklace);
        Strides strides = new(Main);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, other));
        Assert.EndsWith($"换下{CNetSys.GetItemData(Incense)!.item_name}", strides.Measure().Deeds);
    }

    [Fact]
    public void A_gift_grows_with_its_owner_and_isnt_put_away_for_a_few_numbers()
    {
        const uint Incense = 43151, Necklace = 48140;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        ItemOneCs gift = Add(Incense);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, gift));
        (int young, HeroEntry hero) = (HeroAttrSheet.Compute(Main).attack, MainPlayerSys.Instance.GetMainHeroEntry()!);
        int AttackOf(uint piece) => (int)new BagItem(piece, 1).EquipData!.attr.Find(static attr => attr.type == HeroAttrEnum.E_Attack)!.value;
        int first = AttackOf(Incense);

        Account.ImproveLevel(CNetSys.MainHero, 90);
        Assert.Equal(AttackOf(Necklace), AttackOf(Incense));
        Assert.True(AttackOf(Incense) > 5 * first && HeroAttrSheet.Compute(Main).attack > young);
        Add(Necklace);
        Told();
        Assert.False(Wardrobe.HasBetterFor(hero));
    }

    [Fact]
    public void A_gift_makes_somebody_clearly_stronger_as_it_comes_and_can_be_turned_into_no_coins()
    {
        const uint Friend = 20001;
        uint[] pillows = [43451, 44451, 48452];
        Account.AddHeroOne(Friend);
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, Account.GetHero(Friend)!]) (hero.level, hero.is_battle) = (90, true);
        Account.ImproveLevel(CNetSys.MainHero, 90);
        foreach (uint id in pillows)
        {
            Assert.NotEmpty(ItemSections.Of(new(id, 1), MainPlayerSys.Instance.GetMainHeroEntry()));   // also while it is only promised
            ItemOneCs gift = Add(id);
            (HeroOneCS first, double gain) = Wardrobe.WhoCanWear(new(gift))[0];
            Assert.True(gain > .15 && Wardrobe.Wear(first, new(gift)));
            Assert.Equal(0ul, CNetSys.SpentOn(gift));
        }
    }

    [Fact]
    public void What_the_player_has_put_on_somebody_stays_his_until_the_player_thinks_of_something_else()
    {
        const uint Friend = 20001, Pillow = 43451, Mallet = 48452;
        Account.AddHeroOne(Friend);
        HeroOneCS friend = Account.GetHero(Friend)!;
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, friend]) hero.level = 90;
        Account.ImproveLevel(CNetSys.MainHero, 90);
        (friend.is_battle, Main.is_battle) = (true, false);
        (ItemOneCs pillow, ItemOneCs mallet) = (Add(Pillow), Add(Mallet));
        mallet.enhance_lv = mallet.given = 60;
        foreach (ItemOneCs piece in (ItemOneCs[])[mallet, pillow]) Assert.True(Wardrobe.Wear(friend, new(piece)));
        Told();
        Assert.Equal(0, WholeTeam.Dress());
        Assert.Contains("没动", Wardrobe.OutdoneAmong([friend]));

        // While he sits out another one may have it.
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, mallet) && Account.TakeOffEquip(CNetSys.MainHero, mallet));
        Account.bagCS.array.Remove(mallet);
        (friend.is_battle, Main.is_battle) = (false, true);
        Told();
        Assert.True(WholeTeam.Dress() == 1 && CNetSys.Getarmlist(Main).Contains(pillow));
        (friend.is_battle, Main.is_battle) = (true, false);
        Told();
        Assert.True(WholeTeam.Dress() == 1 && CNetSys.Getarmlist(friend).Contains(pillow));

        Account.bagCS.array.Add(mallet);
        Told();
        Assert.True(Wardrobe.Wear(friend, new(mallet)));
        Told();
        Assert.Equal((0, ""), (WholeTeam.Dress(), Wardrobe.OutdoneAmong([friend])));
    }

    /// <summary>Tapping through the cards of his gifts never ties him to one of them.</summary>
    [Fact]
    public void The_gift_of_yesterday_gives_way_to_a_much_better_one_and_a_hammered_ladle_to_no_ruler_that_is_hardly_better()
    {
        const uint Dice = 42151, Date = 48161, Ladle = 42410, Ruler = 42420;
        Account.ImproveLevel(CNetSys.MainHero, 90);
        Main.is_battle = true;
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        (ItemOneCs dice, ItemOneCs ladle) = (Add(Dice), Add(Ladle));
        ladle.enhance_lv = 8;
        foreach (ItemOneCs piece in (ItemOneCs[])[dice, ladle]) Assert.True(Wardrobe.Wear(Main, new(piece)));
        (ItemOneCs date, _) = (Add(Date), Add(Ruler));
        Told();
        Assert.Equal([date.guid], Wardrobe.BestFor(Main).Select(static piece => piece.Guid));
        Assert.Contains(new BagItem(date).DisplayName, string.Join("", WholeTeam.Chores));
        Assert.Equal(Main, Wardrobe.WhoNeeds(new(date)));

        // Whatever is drawn while he changes is true already.
        List<string> offered = [];
        NotifyNet.Event.Register(CNetMsgID.E_Hero_UpdateHero, this, () => offered.AddRange(Wardrobe.BestFor(Main).Select(static piece => piece.DisplayName)));
        Assert.True(Wardrobe.Wear(Main, new(date)));
        Told();
        Assert.Empty(offered);
        Assert.False(Wardrobe.HasBetterFor(hero));
    }

    [Fact]
    public void Whom_the_button_promises_something_gets_it()
    {
        const uint Friend = 20003, Abacus = 46452, Pillow = 43451;
        HeroOneCS friend = Join(Friend);
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, friend]) (hero.level, hero.is_battle) = (60, true);
        Account.ImproveLevel(CNetSys.MainHero, 60);
        Assert.True(Account.PutOnEquip(Main.id, Add(Pillow)));
        ItemOneCs abacus = Add(Abacus);
        abacus.enhance_lv = 60;
        Told();
        string promise = string.Join("", WholeTeam.Chores);
        Assert.True(WholeTeam.Dress() > 0);
        HeroOneCS wearer = WholeTeam.People.Find(hero => CNetSys.Getarmlist(hero).Contains(abacus))!;
        Assert.Contains($"给{CNetSys.GetItemData(wearer.id)!.item_name}换上{new BagItem(abacus).DisplayName}", promise);
        Assert.Equal(friend, wearer);
    }

    [Fact]
    public void What_was_hammered_goes_along_so_that_nobody_gets_weaker_or_poorer()
    {
        const uint Coat = 42230, NewCoat = 43220, NewWeapon = 43430;
        Account.ImproveLevel(CNetSys.MainHero, 20);
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        Account.accountCS.coin = 100_000;
        ItemOneCs[] all = [.. ((uint[])[Coat, Weak, NewCoat, NewWeapon]).Select(Add)];
        foreach (ItemOneCs old in all[..2])
        {
            old.enhance_lv = 6;
            Assert.True(Account.PutOnEquip(CNetSys.MainHero, old));
        }
        Told();
        (HeroAttrSheet before, ulong wealth) = (HeroAttrSheet.Compute(Main), Wealth());
        Assert.True(Wardrobe.Dress(hero));
        Assert.Equal([6u, 0, 0, 2], all.Select(static piece => piece.enhance_lv));   // the old coat is still the better one
        Assert.Equal(wealth, Wealth());
        Assert.Empty(HeroAttrTexts.Losses(before, HeroAttrSheet.Compute(Main)));
        Told();
        Assert.False(Wardrobe.HasBetterFor(hero));

        ulong Wealth() => all.Aggregate(Account.accountCS.coin, static (sum, piece) => sum + Calculator.CalSellPrice(piece, true));
    }

    [Fact]
    public void Nobody_clings_to_old_boots_for_the_little_that_was_washed_into_them()
    {
        const uint OldBoots = 43540, NewBoots = 48540;
        Account.ImproveLevel(CNetSys.MainHero, 95);
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        Account.accountCS.coin = 50_000_000;
        ItemOneCs old = Add(OldBoots);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, old));
        Account.GetEquipOneCs(old.guid)!.qualityList = [602, 703, 803, 903, 1005];
        old.enhance_lv = 1;
        ItemOneCs plain = Add(NewBoots);
        plain.enhance_lv = 30;
        Account.GetEquipOneCs(plain.guid)!.qualityList = [];
        Told();

        HeroAttrSheet before = HeroAttrSheet.Compute(Main);
        Assert.True(Wardrobe.Dress(hero));
        Assert.Equal([plain.guid], Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.guid));
        Assert.Contains(HeroAttrTexts.Losses(before, HeroAttrSheet.Compute(Main)), static loss => loss.Attr == HeroAttrEnum.E_CritDam);
        Told();
        Assert.False(Wardrobe.HasBetterFor(hero));
    }

    [Fact]
    public void Nobody_gives_a_good_coat_for_thorns()
    {
        const uint Coat = 48240, Thorny = 45250;
        Account.ImproveLevel(CNetSys.MainHero, 95);
        Main.star = 10;
        ItemOneCs coat = Add(Coat), thorny = Add(Thorny);
        Account.GetEquipOneCs(coat.guid)!.qualityList = [];
        Account.GetEquipOneCs(thorny.guid)!.qualityList = [105, 1205, 1305, 1405];
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, coat));
        Told();
        Assert.False(Wardrobe.HasBetterFor(MainPlayerSys.Instance.GetMainHeroEntry()!));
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

    [Fact]
    public void What_is_somebodys_own_waits_for_him_on_the_bench()
    {
        const uint Watchman = 20021, Lamp = 47454;
        Account.AddHeroOne(Watchman);
        HeroOneCS owner = Account.GetHero(Watchman)!;
        (Main.level, owner.level, Main.is_battle) = (90, 90, true);
        ItemOneCs lamp = Add(Lamp);
        Told();
        Assert.Equal(owner, Wardrobe.WhoNeeds(new(lamp)));
        Assert.False(Account.PutOnEquip(CNetSys.MainHero, lamp));
        Assert.True(Account.PutOnEquip(Watchman, lamp));
        Assert.Empty(Wardrobe.BestFor(Main));   // nor does he lend it
    }

    [Fact]
    public void A_suit_comes_together_on_one_of_them()
    {
        const uint Friend = 20001, Hat = 40061, Apron = 40063;
        Account.AddHeroOne(Friend);
        HeroOneCS[] both = [Main, Account.GetHero(Friend)!];
        foreach (HeroOneCS hero in both) (hero.level, hero.is_battle) = (90, true);
        foreach (HeroOneCS hero in both)
        {
            ItemOneCs apron = Add(Apron);
            Assert.True(Account.PutOnEquip(hero.id, apron));
            Told();
            Assert.Equal(hero, Wardrobe.WhoNeeds(new(Add(Hat))));
            Assert.True(Account.TakeOffEquip(hero.id, apron));
        }
    }

    [Fact]
    public void A_whole_suit_is_put_on_at_once_also_over_gifts_and_no_gift_is_offered_that_would_break_it()
    {
        const uint Towel = 47051, Lock = 48151, Pot = 48051;
        uint[] suit = [40061, 40062, 40063, 40064, 40065];
        Account.ImproveLevel(CNetSys.MainHero, 90);
        Account.accountCS.coin = 50_000_000;
        Main.is_battle = true;
        foreach (uint gift in (uint[])[Towel, Lock]) Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(gift)));
        foreach (uint piece in suit) Add(piece);
        Told();

        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        Assert.True(Wardrobe.Dress(hero));
        Told();
        Assert.Equal(suit, Account.Getarmlist(CNetSys.MainHero).Select(static worn => worn.itemId).Order());
        Assert.False(Wardrobe.HasBetterFor(hero));
        Assert.Null(Wardrobe.WhoNeeds(new(Add(Pot))));
    }

    [Fact]
    public void What_counts_by_blows_is_for_whoever_strikes_hardest_and_stays_with_him()
    {
        const uint Fighter = 20004, Thinker = 20003, Kite = 44451, Plain = 44420;
        foreach (uint id in (uint[])[Thinker, Fighter]) Account.AddHeroOne(id);
        HeroOneCS[] team = [Main, Account.GetHero(Thinker)!, Account.GetHero(Fighter)!];
        foreach (HeroOneCS hero in team) (hero.level, hero.is_battle) = (40, true);
        HeroOneCS strongest = team.MaxBy(static hero => HeroAttrSheet.Compute(hero).attack)!;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        ItemOneCs kite = Add(Kite);
        Add(Plain);
        Told();
        Assert.Equal(strongest, Wardrobe.WhoNeeds(new(kite)));
        Assert.True(WholeTeam.Dress() > 0);
        Assert.Contains(kite, CNetSys.Getarmlist(strongest));
        Told();
        Assert.False(WholeTeam.CanDress);
    }

    [Fact]
    public void Shoes_that_somebody_has_made_for_him_arent_put_away_for_nameless_ones()
    {
        const uint Made = 41530, Green = 44520;
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Main.is_battle = true;
        ItemOneCs made = Add(Made);
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, made));
        Add(Green);
        Told();
        WholeTeam.Dress();
        Assert.Equal([made], CNetSys.Getarmlist(Main));
    }

    [Theory]
    [InlineData(45051, 0)]     // it makes an enemy suffer more
    [InlineData(48169, 12)]
    public void His_page_says_how_much_less_he_suffers_himself(uint piece, int percent)
    {
        Account.ImproveLevel(CNetSys.MainHero, 90);
        HeroEntry hero = MainPlayerSys.Instance.GetMainHeroEntry()!;
        double before = Reduced();
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(piece)));
        Assert.Equal(percent, Reduced() - before, .11);

        double Reduced() => double.Parse(Regex.Match(HeroAttrTexts.Of(hero).Find(static line => line.Name == "减伤").Value, @"-?[\d.]+(?=%\(限)").Value,
            CultureInfo.InvariantCulture);
    }
}
