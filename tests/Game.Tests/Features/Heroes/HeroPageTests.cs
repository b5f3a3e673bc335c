using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed partial class HeroPageTests : AccountFixture
{
    public HeroPageTests() => Game.Begin();

    static Label Shown(string name) => UIManager.Instance.uiRoot.FindByName(name)!.Get<Label>()!;

    [Fact]
    public void Another_level_brings_what_the_page_promised()
    {
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Join(Star);
        Account.ImproveLevel(Star, 20);
        HeroInfoSys.Open(ETabType.Hero_Enhance, Star);
        Game.Run(.1);
        HeroAttrSheet before = MainPlayerSys.Instance.GetHeroAttr(Star)!;
        MatchCollection promised = Gain().Matches(Shown("GainText").Text);
        Assert.NotEmpty(promised);

        Account.ImproveLevel(Star, 21);
        HeroAttrSheet after = MainPlayerSys.Instance.GetHeroAttr(Star)!;
        foreach (Match gain in promised)
        {
            HeroAttrEnum attr = GameUtil.GetAttrList().First(attr => GameUtil.GetAttrName(attr) == gain.Groups[1].Value);
            Assert.Equal(int.Parse(gain.Groups[2].Value), after[attr] - before[attr]);
        }
    }

    [Fact]
    public void A_round_of_hammering_costs_what_it_says_and_brings_new_pieces_to_the_best()
    {
        Account.ImproveLevel(CNetSys.MainHero, 40);
        foreach (uint piece in (uint[])[42530, 43130, 43430])
        {
            Account.AddItemOne(piece, 1);
            Account.PutOnEquip(CNetSys.MainHero, Account.bagCS.array.Find(item => item.itemId == piece)!);
        }
        List<ItemOneCs> worn = CNetSys.Getarmlist(Account.GetHero(CNetSys.MainHero)!);
        worn[0].enhance_lv = 1;
        const ulong Rest = 10_000_000;   // whoever has less is asked whether he means it
        Hammer.Round round = Hammer.Next([Account.GetHero(CNetSys.MainHero)!]);
        Account.accountCS.coin = Rest + round.Price;
        MainPlayerSys.OpenPage(CNetSys.MainHero);
        Game.Run(.1);
        UIManager.Instance.uiRoot.FindByName("HammerBtn")!.Get<Button>()!.Clicked!();
        Assert.True(worn[0].enhance_lv > 1);
        Assert.All(worn, piece => Assert.Equal(Math.Min(round.Goal, CNetSys.GetEquiAttrData(piece.itemId)!.Top), piece.enhance_lv));
        Assert.Equal(Rest, Account.accountCS.coin);
    }

    [Fact]
    public void The_player_says_who_gets_what_several_would_have()
    {
        const uint Towel = 47051, Friend = 20009;
        Account.ImproveLevel(CNetSys.MainHero, 60);
        Join(Friend);
        Account.ImproveLevel(Friend, 60);
        foreach (uint hero in (uint[])[CNetSys.MainHero, Friend]) Account.GetHero(hero)!.is_battle = true;
        Account.AddItemOne(Towel, 1);
        HeroGrowSys.OfferTeam();
        Game.Run(1);   // nobody answers by a tap that was meant for something else
        Assert.All((uint[])[CNetSys.MainHero, Friend], hero => Assert.Empty(Account.Getarmlist(hero)));
        ScrollViewLooper people = UIManager.Instance.uiRoot.FindByName("uigrown")!.FindByName("People")!.Get<ScrollViewLooper>()!;
        people.onCellClick!(null!, 1);
        Assert.Single(new[] { CNetSys.MainHero, Friend }, hero => Account.Getarmlist(hero).Exists(static worn => worn.itemId == Towel));
    }

    [Fact]
    public void What_one_material_takes_the_others_cannot()
    {
        List<KeyPairVal>? taken = null;
        MaterialPickerView view = UIManager.Instance.GetUI<UIHeroGongView>("uiherogong/uiherogong")!.GongChipPage;
        var picker = new MaterialPicker(view, _ => 1.5f, "{0}", "{0}", "", chosen => taken = chosen);
        picker.Open([new BagItem(820041, 20), new BagItem(820042, 5)], 10, "");
        AmountView[] rows = [.. view.Object.AllBelow<AmountView>().Where(row => row.Object.IsActive)];
        Assert.Equal([10f, 5f], rows.Select(row => row.Slider.Max));
        rows[0].Slider.Value = 7;
        Assert.Equal([10f, 3f], rows.Select(row => row.Slider.Max));
        rows[1].Slider.Value = 2;
        Assert.Equal(("13.5", 8f), (view.DegreeText.Text, rows[0].Slider.Max));
        view.ChipSureBtn.Clicked!();
        Assert.Null(taken);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal([(820041u, 7u), (820042u, 2u)], taken!.Select(item => (item.id, item.itemNum)));
    }

    [Fact]
    public void A_hero_whom_the_tables_do_not_know_any_more_breaks_no_page()
    {
        const uint Unknown = 99999;
        Account.heroDataCS.heros.Add(new() { id = Unknown, level = 3, star = 1 });
        HeroOneCS odd = Join(Star);
        (odd.star, odd.rise.level) = (90, 90);
        odd.skill_lst.Add(new() { id = Unknown, level = 1, used = true });
        odd.medicine_lst.Add(new() { itemId = Unknown, num = 1 });
        odd.gong_list.Add(new() { book_id = Unknown, level = 2 });
        odd.gong_list.Add(new() { book_id = 84002, level = 900 });
        List<string> faults = [];
        Log.Faulted += Note;
        try
        {
            foreach (uint hero in (uint[])[Star, Unknown])
            {
                MainPlayerSys.OpenPage(hero);
                Game.Run(.2);
                HeroRiseSys.OpenSys(MainPlayerSys.Instance.GetHeroEntry(hero));
                Game.Run(.2);
                HeroGongSys.OpenGongPage(hero);
                Game.Run(.2);
                HeroInfoSys.Open(ETabType.Hero_Enhance, hero);
                foreach (string tab in (string[])["ImproveStar", "ImproveSkill"])
                {
                    Game.Run(.2);
                    UIManager.Instance.uiRoot.FindByName(tab)!.Get<Toggle>()!.IsOn = true;
                }
                Game.Run(.2);
            }
        }
        finally { Log.Faulted -= Note; }
        Assert.Empty(faults);

        void Note(Exception fault) => faults.Add(fault.ToString());
    }

    [Fact]
    public void A_book_in_the_hand_is_learnt_by_who_fights_like_that()
    {
        const uint Inner = 83002, Outer = 83001;
        uint striker = GameUtil.GetHeroList().First(static hero => hero.hero_feature == FeatureEnum.E_Power).data.id;
        Join(striker);
        foreach (uint book in (uint[])[Inner, Outer]) Account.AddItemOne(book, 1);
        foreach (uint book in (uint[])[Inner, Outer])
        {
            HeroGongSys.OpenWith(book);
            UIManager.Instance.GetUI<UIHeroGongView>("uiherogong/uiherogong")!.GongBookUseBtn.Clicked!();
            HeroGongSys.Instance.Close();
        }
        Assert.Equal([Inner, Outer], ((uint[])[CNetSys.MainHero, striker]).Select(hero => Account.GetHeroGonglist(hero).Single().book_id));
    }

    [GeneratedRegex(@"([^\s+]+)\+(\d+)")]
    private static partial Regex Gain();
}
