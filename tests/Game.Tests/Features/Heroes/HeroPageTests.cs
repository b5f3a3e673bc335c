/*
 * Tests the pages on which heroes grow: levels, stars, skills, equipment, techniques and rises.
 * Each test prepares the account first, opens a page, lets the game run briefly so that the page
 * is laid out, and then acts by held pointer input or by calling the handlers of the views.
 * Results are read from the account, from texts on the page or from sliders. The material picker
 * is tested by itself on a borrowed view, and the last test opens the pages with ids and levels
 * that the tables don't know.
 */
using System.Numerics;
using System.Text.RegularExpressions;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

public sealed partial class HeroPageTests : AccountFixture
{
    public HeroPageTests() => Game.Begin();

    static Label Shown(string name) => UIManager.Instance.uiRoot.FindByName(name)!.Get<Label>()!;

    [Fact]
    public void Growth_page_shows_what_the_next_level_adds()
    {
        Account.ImproveLevel(CNetSys.MainHero, 40);
        Join(Star);
        Account.ImproveLevel(Star, 20);
        HeroInfoSys.Open(ETabType.Hero_Enhance, Star);
        Game.Run(.1);
        // Has to be read before the level rises, as the test compares the two sheets.
        HeroAttrSheet before = MainPlayerSys.Instance.GetHeroAttr(Star)!;
        MatchCollection promised = Gain().Matches(Shown("GainText").Text);
        Assert.NotEmpty(promised);

        Account.ImproveLevel(Star, 21);
        HeroAttrSheet after = MainPlayerSys.Instance.GetHeroAttr(Star)!;
        foreach (Match gain in promised)
        {
            // Turns the name shown on the page back into its attribute; a name that belongs to
            // none makes First throw.
            HeroAttrEnum attr = GameUtil.GetAttrList().First(attr => GameUtil.GetAttrName(attr) == gain.Groups[1].Value);
            Assert.Equal(int.Parse(gain.Groups[2].Value), after[attr] - before[attr]);
        }
    }

    [Fact]
    public void Held_button_eats_no_other_food_when_the_chosen_one_is_used_up()
    {
        // Two different foods: two pieces of the first and five of the other are put into the bag.
        uint chosen = HeroGrowSys.Food.Value[0].data.id, dearer = HeroGrowSys.Food.Value[3].data.id;
        Account.ImproveLevel(CNetSys.MainHero, 80);
        Join(Companion);
        Account.AddItemOne(chosen, 2);
        Account.AddItemOne(dearer, 5);
        Game.Run(1);
        HeroGrowSys.Open(ETabType.LevelUp, Companion);
        Game.Run(.5);
        Vector2 button = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName("EatOneBtn")!, Camera.Interface!)!.Value;
        // Three seconds are more than two pieces last. The button is still held when the chosen
        // food runs out and must not go on with the other.
        Press(3);
        Assert.Equal((0u, 5u), (Have(chosen), Have(dearer)));
        Game.Run(1);
        // A new, short press may take the other food, and takes one piece: 5 become 4.
        Press(.05);
        Assert.Equal(4u, Have(dearer));

        void Press(double seconds)
        {
            Input.Button(0, true, button);
            Game.Run(seconds);
            Input.Button(0, false, button);
            // The release needs a frame of its own, or the next press would not be seen as a new
            // one.
            Game.Run(.05);
        }
    }

    [Theory]
    [InlineData(ETabType.StarUp, "StarGoBtn")]
    [InlineData(ETabType.SkillUp, "SkillGoBtn")]
    public void Held_button_stops_where_the_next_step_costs_a_further_material(ETabType tab, string name)
    {
        HeroOneCS hero = Join(Companion);
        (hero.star, hero.rise.level, hero.rise.is_rise) = (8, RiseSteps.Breakthrough, true);
        // Takes a skill that can be raised at all; it's unlocked and set to level 8 below, like
        // the star.
        SkillDataCS skill = hero.skill_lst.Find(static known => TableResMgr.GetRecordById<ResSkillData>(known.id)!.data.can_lvup)!;
        (skill.level, skill.islock, skill.used) = (8, false, true);
        uint[] materials = [CNetSys.GetItemData(Companion)!.data.chip_id, TableResMgr.GetRecordById<ResSkillData>(skill.id)!.data.book_id];
        // Plenty of the ordinary material, so that running out of it can't be what stops the
        // button.
        foreach (uint material in materials) Account.AddItemOne(material, 9000);
        Account.AddItemOne(AppHelper.Rise_DanChip, 500);
        Account.AddItemOne(AppHelper.Rise_SkillBookChip, 500);
        Game.Run(1);
        HeroGrowSys.Open(tab, Companion, skill.id);
        Game.Run(.5);
        Vector2 button = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName(name)!, Camera.Interface!)!.Value;
        Input.Button(0, true, button);
        Game.Run(3);
        Input.Button(0, false, button);
        Game.Run(.05);
        // Both go from 8 to 10 and stop there although the button is held on. The step after 10
        // would also cost one of the chips, and all 500 of each must be left.
        Assert.Equal(10u, tab == ETabType.StarUp ? hero.star : skill.level);
        Assert.Equal((500u, 500u), (Have(AppHelper.Rise_DanChip), Have(AppHelper.Rise_SkillBookChip)));
    }

    [Fact]
    public void Player_page_marks_only_empty_places_for_which_the_bag_holds_a_piece()
    {
        Account.ImproveLevel(CNetSys.MainHero, 40);
        // The hero wears a hat already, so the better one in the bag must not mark that place;
        // only the empty place of the necklace is marked.
        Assert.True(Account.PutOnEquip(CNetSys.MainHero, Add(42030)));
        foreach (uint piece in (uint[])[43030, 43130]) Add(piece);   // a better hat, and a necklace
        MainPlayerSys.OpenPage(CNetSys.MainHero);
        Game.Run(.1);
        SceneObject places = UIManager.Instance.GetUI<UIPlayerPageView>("uiplayer/uiplayerpage")!.EquipList;
        // The index of a child in the list is the number of its slot, which lets marked places be
        // compared with ItemSlot.
        Assert.Equal([(int)ItemSlot.E_Necklace], places.Children.Index()
            .Where(static place => place.Item.Get<EquipCellView>()!.Add_Image!.Active).Select(static place => place.Index));
    }

    [Fact]
    public void Skill_of_the_other_set_replaces_all_after_a_question()
    {
        Account.ImproveLevel(CNetSys.MainHero, 80);
        Account.AddHeroGong(CNetSys.MainHero, 84002);
        HeroGongCS gong = Main.gong_list[0];
        gong.unlock_yx = gong.open_yx = true;
        Game.Run(.1);
        CGameRoot.SwitchStateSingleton(SystemEnum.HeroDetail);
        Game.Run(.1);
        // Used returns an array, so this stays a snapshot when the skills change.
        uint[] before = Used();
        Tap("SetTwo_Toggle");
        UIManager.Instance.uiRoot.AllBelow<SmallSkillCellView>().First(static cell => cell.Object.IsActive).Get<Button>()!.Clicked!();
        Tap("SellBtn_Button");
        // A brace left in the question would mean that a placeholder of its text was not filled.
        Assert.DoesNotContain('{', ConfirmWinSys.Instance.Content);
        // Until the question is answered the skills in use stay as they were.
        Assert.Equal(before, Used());
        ConfirmWinSys.Instance.Answer(yes: true);
        // One skill of the other set takes the place of all those used before, and the set that
        // was open is closed.
        Assert.Equal([2000061u], Used());
        Assert.False(gong.open_yx);

        uint[] Used() => [.. Main.skill_lst.Where(static skill => skill.used).Select(static skill => skill.id)];

        void Tap(string name)
        {
            SceneObject thing = UIManager.Instance.uiRoot.FindByName(name)!;
            // Toggles are switched on and have no click to call; everything else is clicked as a
            // button.
            if (thing.Get<Toggle>() is { } toggle) toggle.IsOn = true;
            else thing.Get<Button>()!.Clicked!();
            Game.Run(.1);
        }
    }

    [Theory]
    [InlineData("GongLevelUp")]
    [InlineData("RiseUpBtn")]
    public void Double_click_pays_for_one_attempt(string button)
    {
        Account.ImproveLevel(CNetSys.MainHero, 80);
        Account.AddHeroGong(CNetSys.MainHero, 84002);
        // Supplies for several attempts, so that a second one would not fail for want of them.
        Account.AddItemOne(180033, 50);
        (Main.gong_exp, Main.rise.level, Main.rise.eat_num) = (1_000_000, 3, 500);
        Game.Run(1);
        if (button == "RiseUpBtn") HeroRiseSys.OpenSys(null);
        else CGameRoot.OverlapState(SystemEnum.Gong);
        Game.Run(1);
        Vector2 at = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName(button)!, Camera.Interface!)!.Value;
        int[] left = new int[2];
        for (int i = 0; i < 4; i++)
        {
            // Even steps press and odd ones release, so four steps make two quick clicks.
            Input.Button(0, i % 2 == 0, at);
            Game.Run(.05);
            // Written twice for each click; the value after the release stays. left[0] is what the
            // first click leaves, left[1] the second.
            left[i / 2] = Main.gong_exp;
        }
        Assert.True(left[0] < 1_000_000);
        // The second click comes too soon and must cost nothing.
        Assert.Equal(left[0], left[1]);
    }

    [Fact]
    public void Extra_true_qi_is_chosen_anew_for_each_step_and_hero()
    {
        Account.ImproveLevel(CNetSys.MainHero, 80);
        // Both heroes could take the step, so a reset slider can't be explained by a hero who has
        // nothing to add.
        foreach (HeroOneCS hero in (HeroOneCS[])[Main, Join(Star)]) (hero.gong_exp, hero.rise.level, hero.rise.eat_num) = (100000, 3, 500);
        Account.AddItemOne(180033, 50);
        HeroRiseSys.OpenSys(null);
        Game.Run(.1);
        UIHeroRiseView view = UIManager.Instance.GetUI<UIHeroRiseView>("uiherorise/uiherorise")!;
        view.UIGongExp.Slider.Value = 1000;   // makes the step certain
        view.RiseUpBtn.Clicked!();
        // The step took 10000 of 100000, raised the level from 3 to 4 and put the slider back to
        // zero.
        Assert.Equal((4, 90000, 0f), (Main.rise.level, Main.gong_exp, view.UIGongExp.Slider.Value));
        view.UIGongExp.Slider.Value = 500;
        // Choosing the second hero in the list must drop the amount set for the first.
        view.HeroLooper.onCellClick!(null!, 1);
        Assert.Equal(0, view.UIGongExp.Slider.Value);
        view.UIGongExp.Slider.Value = 500;
        HeroRiseSys.Instance.Close();
        HeroRiseSys.OpenSys(null);
        // The same view is shown again after closing, so its old value would still be there unless
        // opening resets it.
        Assert.Equal(0, view.UIGongExp.Slider.Value);
    }

    [Fact]
    public void Materials_share_the_limit_of_their_window()
    {
        List<KeyPairVal>? taken = null;
        MaterialPickerView view = UIManager.Instance.GetUI<UIHeroGongView>("uiherogong/uiherogong")!.GongChipPage;
        var picker = new MaterialPicker(view, _ => 1.5f, HeroTexts.MaterialAdds, HeroTexts.ChosenMaterialsAdd, HeroTexts.AskToUseMaterials,
            chosen => taken = chosen);
        picker.Open([new BagItem(820041, 20), new BagItem(820042, 5)], 10, "");
        AmountView[] rows = [.. view.Object.AllBelow<AmountView>().Where(row => row.Object.IsActive)];
        // Each row is bounded by what the bag holds and by the limit: 20 pieces are cut to 10,
        // while 5 fit.
        Assert.Equal([10f, 5f], rows.Select(row => row.Slider.Max));
        rows[0].Slider.Value = 7;
        // A row may take what the others leave of the limit: 10 - 7 = 3 for the second, still 10
        // for the first.
        Assert.Equal([10f, 3f], rows.Select(row => row.Slider.Max));
        rows[1].Slider.Value = 3;
        rows[1].AddBtn_Button.Clicked!();   // no more than that now
        rows[0].Slider.Value = 5;
        // Room that comes free raises the maximum only; the chosen amount stays.
        Assert.Equal(3, rows[1].Slider.Value);
        rows[0].Slider.Value = 7;
        rows[1].Slider.Value = 2;
        // Nine pieces at 1.5 each make 13.5, and the second row's 2 leave 10 - 2 = 8 for the
        // first.
        Assert.Equal(("总淬体值:13.5", 8f), (view.DegreeText.Text, rows[0].Slider.Max));
        view.ChipSureBtn.Clicked!();
        // The button only asks; the materials are handed over after a yes.
        Assert.Null(taken);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal([(820041u, 7u), (820042u, 2u)], taken!.Select(item => (item.id, item.itemNum)));
    }

    [Fact]
    public void Chosen_material_can_be_taken_back_when_a_better_one_has_filled_the_limit()
    {
        MaterialPickerView view = UIManager.Instance.GetUI<UIHeroGongView>("uiherogong/uiherogong")!.GongChipPage;
        // Here the limit of 10 counts worth and not pieces, and a single piece of the second
        // material is worth 30.
        var picker = new MaterialPicker(view, static item => item.TableId == 820041 ? 1 : 30, HeroTexts.MaterialAdds, HeroTexts.ChosenMaterialsAdd,
            HeroTexts.AskToUseMaterials, static _ => { }, isWorthLimited: true);
        picker.Open([new BagItem(820041, 20), new BagItem(820042, 5)], 10, "");
        AmountView[] rows = [.. view.Object.AllBelow<AmountView>().Where(static row => row.Object.IsActive)];
        rows[0].Slider.Value = 1;
        rows[1].Slider.Value = 1;
        // The total of 31 is past the limit, yet the cheap piece can still be removed, which
        // leaves 30.
        rows[0].SubBtn_Button.Clicked!();
        Assert.Equal("总淬体值:30", view.DegreeText.Text);
    }

    [Fact]
    public void Pages_of_heroes_open_with_unknown_ids_in_the_save()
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
        // Faults are reported through this event, so they have to be collected to make the test
        // fail.
        Log.Faulted += Note;
        try
        {
            // One known hero with unknown skills, medicines and books, and one whose own id is
            // unknown.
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
                    // Lets the page settle before each change of tab, so that faults of the page
                    // before it are met too.
                    Game.Run(.2);
                    UIManager.Instance.uiRoot.FindByName(tab)!.Get<Toggle>()!.IsOn = true;
                }
                Game.Run(.2);
                // Even a skill missing from the tables needs some text in its visible cell.
                Assert.All(UIManager.Instance.uiRoot.AllBelow<SkillBreakCellView>().Where(static cell => cell.Object.IsActive),
                    static cell => Assert.NotEmpty(cell.SkillName_Text.Text));
            }
        }
        finally { Log.Faulted -= Note; }
        Assert.Empty(faults);

        void Note(Exception fault) => faults.Add(fault.ToString());
    }

    /// <summary>
    /// Splits a text such as "Attack+12" into the name "Attack" and the number 12; a name holds
    /// neither spaces nor plus signs.
    /// </summary>
    [GeneratedRegex(@"([^\s+]+)\+(\d+)")]
    private static partial Regex Gain();
}
