/*
 * Plays fights together with their picture and page, and checks what a player would see, tap and
 * hear about them. Some tests build a BattleSys through Fighters and step the scene by hand:
 * World.Frame moves the clock, then scene.Follow brings figures and texts up to date. The others
 * go through the real entrance, BattleUISys.StartBattle followed by MapSceneSys.GoBattle, and let
 * the game run until a wanted system is on. Every test case gets its own TestGame, but clock,
 * input, interface and systems are reached through static members, so tests with a hand-made scene
 * leave it at their end.
 */
using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game.Tests.Battle;

/// <summary>Fights with their scene and page.</summary>
public sealed class ShownFightTests : IDisposable
{
    const ulong Fights = 10;
    /// <summary>
    /// Records of ResMonsterData, picked by how their fights go: a hero of level 60 beats Weak, one
    /// of level 1 loses to Boss, and Leader brings a team skill with lines to speak.
    /// </summary>
    const uint Weak = 110066, Boss = 141098, Leader = 141019;

    /// <summary>
    /// Field initialisers run before the constructor body, so the tables are loaded by the time
    /// Begin is called.
    /// </summary>
    readonly TestGame game = new TestGame().Load();

    public ShownFightTests() => game.Begin();

    public void Dispose() => game.Dispose();

    [Fact]
    public void Fights_go_the_same_way_with_and_without_a_scene()
    {
        for (ulong seed = 1; seed <= Fights; seed++)
        {
            // Cleared before both fights of a seed, so that Random starts from the same account
            // each time and only the scene can make a difference.
            game.Account.equipCS.array.Clear();
            BattleSys unseen = Fighters.Random(seed);
            Fighters.Finish(unseen);

            game.Account.equipCS.array.Clear();
            var pace = new BattlePace();
            var scene = new BattleScene(MapSceneSys.FirstMap, pace);
            BattleSys seen = Fighters.Random(seed, scene);
            // The scene draws only fighters that were added to it, so both teams have to be added
            // before the first frame.
            foreach (RoleBase role in seen.GetTeam(CampType.E_BLUE).roles.Concat(seen.GetTeam(CampType.E_RED).roles)) scene.Add(role);
            UIBattleView view = UIManager.Instance.GetUI<UIBattleView>("uibattle/uibattle")!;
            scene.Hud = new(view, seen, scene.Figures, scene.Eye);
            // Frames 0, 3, 6 and so on last .05 s and the rest .02 s, so the fight is cut into
            // other steps than in Finish and must still take the same course.
            for (int frame = 0; seen.batState != BattleState.E_Over; frame++)
            {
                pace.Speed = 5;
                pace.Apply(isOver: false);
                World.Frame(frame % 3 == 0 ? .05 : .02);   // uneven frames
                // The fight gets the step that the clock made of this frame, not the raw .05 or
                // .02, so the pace applied above counts as well.
                seen.Advance(Clock.Step);
                scene.Follow();
            }
            // The clock is static and would carry the changed pace into the fight of the next
            // seed.
            Clock.Scale = 1;
            scene.Leave();
            Assert.Equal(Fighters.Course(unseen), Fighters.Course(seen));
        }
    }

    [Fact]
    public void Numbers_over_fighters_do_not_cover_each_other()
    {
        const uint SixDancers = 141072;
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        // Only serves to fill enemyTeam from the record. GoBattle is not called, so no fight of
        // the game itself begins.
        BattleUISys.Instance.StartBattle(BattleType.E_TaskNpc, TableResMgr.GetRecordById<ResMonsterData>(SixDancers)!);
        CSTeam six = BattleUISys.Instance.enemyTeam;
        // The same team stands on both sides, but only the red one is added to the scene and gets
        // numbers.
        RoleBase[] struck = [.. Fighters.Create(six, six, scene, new() { type = BattleType.E_TaskNpc })!.GetTeam(CampType.E_RED).roles];
        foreach (RoleBase role in struck) scene.Add(role);
        foreach (RoleBase role in struck)
        {
            // Two kinds of damage that belong together: 1234 + 567 make the 1801 expected below.
            scene.ShowText(role, E_RolePos.E_Head, ETextType.E_Hurt, "1234", raise: true);
            scene.ShowText(role, E_RolePos.E_Head, ETextType.E_Dot, "567", raise: true);
        }
        Pass(.2, scene);
        foreach (RoleBase role in struck)
        {
            // A crit comes .2 s later, while the first numbers are still there, and must not be
            // added to them.
            scene.ShowText(role, E_RolePos.E_Head, ETextType.E_HurtCrit, "~1000", raise: true);
            scene.ShowText(role, E_RolePos.E_Head, ETextType.E_ShieldDamage, "89", raise: true);
        }
        Pass(.3, scene);
        // Everything in the scene hangs under the parent of the eye, so the search starts there.
        // The minus sign picks out the numbers of damage.
        WorldText[] texts = [.. scene.Eye.Object.Parent!.AllBelow<WorldText>().Where(static text => text.Text.StartsWith('-'))];
        Assert.Equal(struck.Length, texts.Count(static text => text.Text == "-1801"));   // hits and burning of one fighter in one number
        Assert.Equal(struck.Length, texts.Count(static text => text.Text == "-1000"));   // crits in a number of their own
        // With six fighters that makes 2 * 6 + 1 = 13: the shield losses of 89 share one number
        // instead of having one each.
        Assert.Equal(2 * struck.Length + 1, texts.Length);   // one more for the shields
        Vector3[] numbers = [.. texts.Where(static text => text.Object.IsActive).Select(static text => text.Object.WorldPosition)];
        // At least one number per fighter must still be visible, or the comparison of places below
        // would prove little.
        Assert.InRange(numbers.Length, struck.Length, texts.Length);
        // Starting at i + 1 compares each pair once. Two numbers may be close in one direction, as
        // long as they are more than .7 apart across or more than .25 apart in height.
        for (int i = 0; i < numbers.Length; i++)
            foreach (Vector3 other in numbers.AsSpan(i + 1))
                Assert.True(Math.Abs(other.X - numbers[i].X) > .7f || Math.Abs(other.Y - numbers[i].Y) > .25f, $"{other} lies on {numbers[i]}.");
        scene.Leave();
    }

    [Fact]
    public void Healing_and_shields_are_written_however_small()
    {
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        CSTeam one = new() { team_hero = [Fighters.One(20002, 1)] };
        RoleBase role = Fighters.Fight(one, one, scene).GetTeam(CampType.E_BLUE).roles[0];
        scene.Add(role);
        // The shield of 30 takes the first 30 of the 35 damage and life loses the other 5, which
        // leaves room for healing 2. Each of the four steps must leave its own text.
        role.hurt.ShieldAdd(30);
        role.hurt.HurtDamage(35, null);
        role.hurt.HurtAdd(2);
        Pass(.3, scene);
        // Ordinal order puts '+' before '-' and compares digit by digit, hence "-30" before "-5".
        Assert.Equal(["+2", "+30", "-30", "-5"], scene.Eye.Object.Parent!.AllBelow<WorldText>()
            .Select(static text => text.Text).Where(static text => text.Length > 0).Order(StringComparer.Ordinal));
        scene.Leave();
    }

    [Fact]
    public void Domes_vanish_when_the_shield_is_used_up()
    {
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        CSTeam one = new() { team_hero = [Fighters.One(20002, 1)] };
        RoleBase role = Fighters.Fight(one, one, scene).GetTeam(CampType.E_BLUE).roles[0];
        scene.Add(role);
        // The dome is put up without its buff, so what is tested is only how its colour follows
        // the shield of the fighter.
        scene.KeepEffect(role, BattleEffects.Dome);
        // Single also makes sure that there is just one such effect, as a second one would make it
        // throw.
        SpriteRenderer dome = scene.Eye.Object.Parent!.AllBelow<SpriteRenderer>().Single(static picture => picture.Object.Name == "Effect");
        role.hurt.ShieldAdd(30);
        Pass(.1, scene);
        Assert.Equal(SKColors.White, dome.Colour);
        // Exactly as much damage as there is shield, so the shield ends at 0 and not with some
        // rest.
        role.hurt.HurtDamage(30, null);
        Pass(.1, scene);
        // The dome is not taken away but made invisible, which is why the renderer found earlier
        // can still be asked.
        Assert.Equal(SKColors.Transparent, dome.Colour);
        scene.Leave();
    }

    [Fact]
    public void Words_of_a_whole_side_are_shown_once_and_make_way_for_debuffs()
    {
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        // The same hero three times, at stations 1, 2 and 3, so that a whole side can say the same
        // thing.
        CSTeam three = new() { team_hero = [.. Enumerable.Range(1, 3).Select(static place => Fighters.One(20002, place))] };
        BattleSys fight = Fighters.Fight(three, three, scene, new TaskFight(0));
        RoleBase[] side = [.. fight.GetTeam(CampType.E_BLUE).roles];
        foreach (RoleBase role in side) scene.Add(role);
        foreach (RoleBase role in side)
        {
            scene.ShowText(role, E_RolePos.E_Body, ETextType.E_State, "皮厚", raise: true);
            scene.ShowText(role, E_RolePos.E_Body, ETextType.E_Shield, "100", raise: true);
        }
        Pass(.1, scene);
        // Three shields of 100 become one text with a count, and the word that was called first
        // has to wait for it.
        Assert.Equal(["+100 ×3"], Seen());
        // Equal texts that come while the first is still shown raise its count from 3 to 6 instead
        // of adding another text.
        foreach (RoleBase role in side) scene.ShowText(role, E_RolePos.E_Body, ETextType.E_Shield, "100", raise: true);
        Pass(.1, scene);
        Assert.Equal(["+100 ×6"], Seen());
        Pass(1.5, scene);
        // Once the shields have gone, the waiting word appears. All three fighters have it, so it
        // is written once, in the form for a whole side.
        Assert.Equal([GameUtil.GetText(FightTexts.AllOfThem, "皮厚")], Seen());
        Pass(1, scene);
        Assert.Empty(Seen());

        // Three words wait at one fighter when a debuff comes to another. A second later only the
        // debuff may be seen.
        foreach (string word in (string[])["扎手", "回本", "胃口好"]) scene.ShowText(side[0], E_RolePos.E_Body, ETextType.E_State, word, raise: true);
        scene.ShowText(side[1], E_RolePos.E_Body, ETextType.E_StateNeg, "发懵", raise: true);
        Pass(1, scene);
        Assert.Equal(["发懵"], Seen());
        // Long enough for the debuff to go, so that the next text is alone.
        Pass(2, scene);
        scene.ShowText(side[0], E_RolePos.E_Body, ETextType.E_State, "扎手", raise: true);   // the first one was pushed out unread
        Pass(1, scene);
        Assert.Equal(["扎手"], Seen());
        side[0].hurt.ShowNoDamage(FightTexts.Dodged);
        Pass(.1, scene);
        // Contains and not Equal, because the word from before may still be visible after only .1
        // s.
        Assert.Contains(GameUtil.GetText(FightTexts.Dodged), Seen());
        scene.Leave();

        // Texts that are switched off or at most half opaque do not count as seen, so a number
        // fading out does not disturb the lists above.
        string[] Seen() => [.. scene.Eye.Object.Parent!.AllBelow<WorldText>()
            .Where(static text => text.Object is { Name: "Number", IsActive: true } && text.Object.Get<Group>()!.Alpha > .5f).Select(static text => text.Text)];
    }

    [Fact]
    public void Winners_stay_at_their_stations_and_cheer_while_a_boss_falls()
    {
        // Places 6, 7 and 8 and level 60 against a single enemy, so that the side surely wins and
        // somebody has nothing to do when the enemy falls.
        CSTeam three = new() { team_hero = [.. Enumerable.Range(6, 3).Select(static place => Fighters.One(20002, place, level: 60))] };
        var scene = new BattleScene(MapSceneSys.FirstMap, new());
        BattleSys fight = Fighters.Fight(three, Fighters.Team(20002), scene, new TaskFight(0));
        foreach (RoleBase role in fight.GetTeam(CampType.E_BLUE).roles.Concat(fight.GetTeam(CampType.E_RED).roles)) scene.Add(role);
        // Bystanders start out empty and are gathered anew in the loop.
        BattleFigure[] winners = [.. scene.Figures.Where(static figure => !figure.Role.IsEnemy)], bystanders = [];
        while (fight.batState != BattleState.E_Over)
        {
            World.Frame(.02);
            fight.Advance(Clock.Step);
            scene.Follow();
            // While the fight runs, the idle winners of the latest frame are noted. As soon as the
            // state changes, that list stays as it is, and each of them must keep within .2 of the
            // station in every later frame.
            if (fight.batState == BattleState.E_Update) bystanders = [.. winners.Where(static figure => figure.Role.IsIdle)];
            else foreach (BattleFigure figure in bystanders) Assert.Equal(figure.Role.StandPosition.X, figure.Point(E_RolePos.E_Shadow).X, .2f);
        }
        // Without at least one bystander the check in the loop would never have compared anything.
        Assert.True(fight.IsWin && bystanders.Length > 0);
        // All winners have to cheer in the end, those too who were busy when the enemy fell.
        Assert.Equal(winners.Length, scene.Eye.Object.Parent!.AllBelow<Animator>().Count(static figure => figure.Current == SkillManager.Win));
        scene.Leave();
    }

    /// <summary>
    /// Moves the clock and the scene in frames of .02 s, but not the fight, so texts age while the
    /// fighters do nothing.
    /// </summary>
    static void Pass(double seconds, BattleScene scene)
    {
        for (double passed = 0; passed < seconds; passed += .02)
        {
            World.Frame(.02);
            scene.Follow();
        }
    }

    /// <summary>
    /// One case for each way out: level 60 against the weak monster wins, level 1 against the boss
    /// loses, and the last one taps the button to flee.
    /// </summary>
    [Theory]
    [InlineData(Weak, false, true)]
    [InlineData(Boss, false, false)]
    [InlineData(Boss, true, false)]
    public void Fights_lead_back_to_the_map_when_won_lost_or_fled(uint monster, bool flees, bool wins)
    {
        game.Account.GetHero(CNetSys.MainHero)!.level = wins ? 60u : 1;
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(monster)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, monster, 7);
        Until(SystemEnum.Battle);
        if (flees) Tap("BtnEscape");
        Until(SystemEnum.BattleResult);
        Assert.Equal(wins, BattleResultSys.Instance.isWin);
        // The 7 is the same number that was given to GoBattle. Only a won fight keeps the monster
        // from appearing there again.
        Assert.Equal(wins, !game.Account.IsCanSpawn(MapSceneSys.FirstMap, 7));

        BattleResultSys.Instance.Close();
        Until(SystemEnum.Main);
        // Main is already on while the curtain may still be moving, so a second is given for it to
        // finish.
        game.Run(1);
        Assert.Equal((null, 1f, false), (BattleUISys.Instance.Battle, Clock.Scale, MaskTransfer.Instance.IsTransferring));
    }

    /// <param name="spare">True qi that the hero has beyond the price.</param>
    [Theory]
    [InlineData(0, true)]
    [InlineData(-1, false)]
    public void Skills_of_martial_arts_cost_true_qi_when_the_fight_begins(int spare, bool hasSkill)
    {
        // Only an art with a skill of its own can show whether that skill was paid for.
        TabGongData art = TableResMgr.All<TabGongData>().First(static row => row.data.yxskill_id != 0);
        int price = GameUtil.GetControlValInt(PriceValues.QiForVision);
        HeroOneCS hero = game.Account.GetHero(CNetSys.MainHero)!;
        hero.gong_list.Add(new() { book_id = art.data.id, isUse = true, unlock_yx = true, open_yx = true });
        // With 0 to spare the hero has exactly the price, with -1 one point too little: the two
        // sides of the limit.
        hero.gong_exp = price + spare;
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(Boss)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, Boss, 7);
        RoleBase fighter = BattleUISys.Instance.Battle!.GetTeam(CampType.E_BLUE).roles[0];
        // The skill is granted when the fight is built, but nothing has been paid yet, so the qi
        // is still price + spare in both cases.
        Assert.Equal((hasSkill, price + spare), (fighter.skills.GetSkillById(art.data.yxskill_id) != null, hero.gong_exp));
        Until(SystemEnum.Battle);
        game.Run(1);
        // Paid once the fight has begun: what remains is 0 in the first case, while the second
        // keeps its price - 1 untouched.
        Assert.Equal(hasSkill ? spare : price + spare, hero.gong_exp);
    }

    [Fact]
    public void Items_that_fly_into_the_bag_disappear_when_a_fight_begins()
    {
        Until(SystemEnum.Main);
        game.Run(4);
        GameStationSys.Instance.EnqueueRewardItem(new(CNetSys.ToothMedicine, 1), isNew: false);
        // Waits at most 100 * .05 = 5 s and stops at the first sight of the item, so that it is
        // still in the air when the state changes.
        for (int i = 0; i < 100 && !IsFlying(); i++) game.Run(.05);
        Assert.True(IsFlying());
        // No frame runs between this and the check, so the switch itself has to remove the item.
        CGameRoot.SwitchStateSingleton(SystemEnum.Battle);
        Assert.False(IsFlying());

        static bool IsFlying() => UIManager.Instance.GetUI<UIGameStationPageView>("uimainpage/uigamestationpage")!
            .AnimatePanel.AllBelow<UIBagItemView>().Exists(static item => item.Object.IsActive);
    }

    [Fact]
    public void Escape_pauses_the_fight_and_asks()
    {
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(Boss)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, Boss, 7);
        Until(SystemEnum.Battle);
        foreach (Key key in (Key[])[Key.Escape, Key.Escape, Key.Escape, Key.Enter])
        {
            game.Run(.3);
            double then = Clock.Now;
            Input.Press(new(key));
            game.Run(.5);
            // While the question is open the clock must stand still. Of the .5 s just run, at most
            // .3 s may have counted before it stopped.
            if (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin)) Assert.InRange(Clock.Now - then, 0, .3);
        }
        Assert.Equal(BattleState.E_Update, BattleUISys.Instance.Battle!.batState);   // no key flees
        Input.Press(new(Key.Escape));
        // A frame without length lets the key take effect but no time pass, so the moment noted
        // next is that of the pause.
        World.Frame(0);
        double paused = BattleUISys.Instance.Battle.Now;
        World.Frame(.3);   // a slow frame
        Assert.Equal(paused, BattleUISys.Instance.Battle.Now);
        // The answer false to the question of the pause gives up the fight, which counts as lost.
        ConfirmWinSys.Instance.Answer(false);
        Until(SystemEnum.BattleResult);
        Assert.False(BattleResultSys.Instance.isWin);
    }

    [Fact]
    public void Fight_goes_on_when_another_question_has_replaced_that_of_the_pause()
    {
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(Boss)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, Boss, 7);
        Until(SystemEnum.Battle);
        game.Run(1);
        Input.Press(new(Key.Escape));
        game.Run(.5);
        Notify.Event.Fire(GameMsgID.E_FolderIsClosed);   // as an automatic backup does
        // The same answer now belongs to the other question. It must not leave the clock stopped,
        // though the question that stopped it is gone.
        ConfirmWinSys.Instance.Answer(false);
        double then = Clock.Now;
        game.Run(.5);
        Assert.True(Clock.Now > then);
    }

    [Fact]
    public void Taps_on_enemies_pick_them_wherever_they_are()
    {
        game.Account.GetHero(CNetSys.MainHero)!.level = 30;
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(Boss)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, Boss, 7);
        Until(SystemEnum.Battle);
        BattleSys fight = BattleUISys.Instance.Battle!;
        var scene = (BattleScene)fight.scene;
        // Counts taps on enemies who have left their station. The test would say little if all of
        // them had stood still.
        int awayFromStation = 0;
        for (int i = 0; fight.batState is not (BattleState.E_Result or BattleState.E_Over); i++)
        {
            BattleFigure[] there = [.. scene.Figures.Where(static figure => figure.Role is { IsEnemy: true, IsDead: false })];
            // Without a living enemy, or during the introduction, there is nothing to tap, so time
            // just moves on.
            if (there.Length == 0 || scene.Hud!.IsIntroducing)
            {
                game.Run(.1, .02);
                continue;
            }
            BattleFigure foremost = there.MaxBy(static figure => figure.Order)!;
            BattleFigure farthest = there.MaxBy(static figure => Vector2.Distance(figure.Role.Position, figure.Role.StandPosition))!;
            // Takes turns between the enemy drawn in front and the one farthest from its station,
            // as those are the hard cases.
            BattleFigure meant = i % 2 == 0 ? foremost : farthest;
            if (meant.Role.Position != meant.Role.StandPosition) awayFromStation++;
            // Worked out anew for each tap, right before it, as the enemy moves and a place from
            // an earlier frame would miss it.
            Vector2 at = scene.Eye.Camera.ToScreen(meant.Point(E_RolePos.E_Body));
            // Clears the choice of the round before, so that a target found below comes from this
            // tap.
            fight.SelectTarget(null);
            Input.Button(0, true, at);
            Input.Button(0, false, at);
            game.Run(.04, .02);
            if (Array.Exists(there, static figure => figure.Role.IsDead)) continue;   // the tap may have meant the one who has just fallen
            Assert.NotNull(fight.SelectedTarget);
            // The farthest enemy may be hidden behind another one, and then the tap may pick that
            // one. So the exact fighter is only demanded for the foremost.
            if (meant == foremost) Assert.Equal(meant.Role, fight.SelectedTarget);   // no other fighter covers the foremost one
            game.Run(.3, .02);
        }
        Assert.True(awayFromStation > 0);
    }

    [Fact]
    public void Taps_on_heads_use_ultimates_while_a_portrait_is_shown()
    {
        BeginWithEnergy();
        BattleSys fight = BattleUISys.Instance.Battle!;
        RoleBase first = fight.GetTeam(CampType.E_BLUE).roles.MinBy(static role => role.station)!;
        SkillInstance ultimate = first.skills.GetEsoSkill()!;
        // PlaceOn turns the place of the head into screen coordinates, the ones in which Input
        // takes the pointer.
        Vector2 head = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName("heroUIRoot")!, Camera.Interface!)!.Value;
        fight.scene.ShowSplash(ultimate);
        game.Run(.2);
        Assert.True(UIManager.Instance.uiRoot.FindByName("anchorSplash")!.Active);
        Input.Button(0, true, head);
        game.Run(.05);
        Input.Button(0, false, head);
        game.Run(.05);
        // The ultimate may already have begun in the short run after the tap, so waiting and
        // running both count as used.
        Assert.True(ultimate.IsEsoReady || ultimate.SkillUsing);
    }

    [Fact]
    public void Chiefs_speak_when_their_team_skill_begins_and_ends()
    {
        BattleUISys.Instance.StartBattle(BattleType.E_TaskNpc, TableResMgr.GetRecordById<ResMonsterData>(Leader)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskNpc, Leader, 7);
        Until(SystemEnum.Battle);
        BattleTeam enemies = BattleUISys.Instance.Battle!.GetTeam(CampType.E_RED);
        // Gives the leader up to 200 * .05 = 10 s to begin the team skill. If it never comes, the
        // next check fails.
        for (int i = 0; i < 200 && enemies.teamSkill == null; i++) game.Run(.05);
        Assert.Equal(Line(0), Said());
        // Far more damage than any life, so the one who leads the team skill falls and the skill
        // ends with him.
        enemies.teamSkill!.role.hurt.HurtDamage(1e9f, null);
        game.Run(.1);
        Assert.Equal(Line(1), Said());

        // The lines are stored under ten times the number of the monster: 1410190 for the
        // beginning and 1410191 for the end.
        static string Line(uint number) => TableResMgr.GetRecordById<TabStoryData>(Leader * 10 + number)!.tab_data.dialog_content;
        // Null when no bubble is open, so a silent chief fails the comparison instead of throwing.
        static string? Said() => UIManager.Instance.uiRoot.AllBelow<SpeechBubble>().Find(static bubble => bubble.Object.Active)?.Words.Text;
    }

    /// <returns>The hint over the first hero's portrait.</returns>
    SceneObject BeginWithEnergy()
    {
        BattleUISys.Instance.StartBattle(BattleType.E_TaskMonster, TableResMgr.GetRecordById<ResMonsterData>(Weak)!);
        MapSceneSys.Instance.GoBattle(BattleType.E_TaskMonster, Weak, 7);
        // Set before the battle state is reached, so that the whole fight draws its chances from
        // this state and goes the same way each time.
        BattleUISys.Instance.Battle!.Luck.State = 2;   // this fight lasts long enough
        Until(SystemEnum.Battle);
        BattleUISys.Instance.Battle!.AddEnergy(CampType.E_BLUE, 100);
        game.Run(.2);
        return UIManager.Instance.uiRoot.FindByName("hint")!;
    }

    [Fact]
    public void Heads_say_how_to_use_an_ultimate_what_it_does_and_why_it_is_not_ready()
    {
        SceneObject hint = BeginWithEnergy();
        Assert.True(hint.Active);

        SceneObject about = UIManager.Instance.uiRoot.FindByName("about")!;
        Vector2 head = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName("heroUIRoot")!, Camera.Interface!)!.Value;
        Input.Move(head);
        // After .1 s the description is still hidden, after .7 s in all it is there: it waits for
        // the pointer to rest.
        game.Run(.1);
        Assert.False(about.Active);
        game.Run(.6);
        Assert.True(about.Active);
        // The first press orders the ultimate, which takes away both the hint and the description.
        // The second one brings the hint back.
        Press();
        game.Run(1);
        Assert.False(hint.Active || about.Active);
        Press();
        Assert.True(hint.Active);

        void Press()
        {
            Input.Button(0, true, head);
            game.Run(.1);
            Input.Button(0, false, head);
            game.Run(.1);
        }
    }

    [Fact]
    public void Heads_describe_nothing_to_a_pointer_that_has_not_moved_since_the_fight_began()
    {
        BeginWithEnergy();
        Vector2 head = Pointer.PlaceOn(UIManager.Instance.uiRoot.FindByName("heroUIRoot")!, Camera.Interface!)!.Value;
        // The pointer is left on the place of the head through the end of this fight and into the
        // next one.
        Input.Move(head);
        Tap("BtnEscape");
        Until(SystemEnum.BattleResult);
        BattleResultSys.Instance.Close();
        Until(SystemEnum.Main);
        game.Run(1);
        BeginWithEnergy();
        game.Run(1);
        SceneObject about = UIManager.Instance.uiRoot.FindByName("about")!;
        Assert.False(about.Active);
        // One step to the side is enough. The pointer has rested there for over a second, so the
        // description comes within .1 s without a new wait.
        Input.Move(head + Vector2.One);
        game.Run(.1);
        Assert.True(about.Active);
    }

    /// <summary>
    /// The stored speed is 5 in both cases. At the first task nothing is shown, and at task 1030 it
    /// is "x3", so the stored value is not taken as it is.
    /// </summary>
    [Theory]
    [InlineData(CNetSys.FirstTask, "")]
    [InlineData(1030, "x3")]
    public void Fights_only_run_at_the_last_chosen_speed_once_the_story_has_unlocked_it(uint task, string shown)
    {
        TaskSys.AddTasks(task, TaskType.E_Main);
        // Stored before the fight is started, since the page has to find the speed when it opens.
        Preferences.Player.Set("Speedup", 5f);
        BeginWithEnergy();
        Assert.Equal(shown, UIManager.Instance.GetUI<UIBattleView>("uibattle/uibattle")!.speedupText.Text);
    }

    [Fact]
    public void Fights_without_enemies_cost_and_pay_nothing()
    {
        BattleResultSys.Instance.SetChipsDrops([], 0, 100, 0, EBattleResultType.ChipBattle);
        BattleUISys.Instance.StartBattleWithHeroes(1, [1], 5, 0);   // no hero has this id
        MapSceneSys.Instance.GoBattle(BattleType.E_HeroChip, 1);
        game.Run(2);
        // The game is back on the map without a battle type and without gold, and no result page
        // had to be closed.
        Assert.Equal((SystemEnum.Main, BattleType.E_Normal, 0ul), (CGameRoot.mCurState, MapSceneSys.Instance.batType, BattleResultSys.Instance.gold));
    }

    /// <summary>
    /// Runs at most 400 * .5 = 200 s of game time in frames of .05 s. The state is looked at every
    /// .5 s, so the game may already be up to half a second into it.
    /// </summary>
    void Until(SystemEnum state)
    {
        for (int i = 0; i < 400 && !CGameRoot.SystemIsOn(state); i++) game.Run(.5, .05);
        Assert.True(CGameRoot.SystemIsOn(state), $"{state} never came.");
    }

    /// <summary>
    /// Calls the handler itself without a pointer, so it works even where something covers the
    /// button.
    /// </summary>
    static void Tap(string button) => UIManager.Instance.uiRoot.FindByName(button)!.Get<Button>()!.Clicked!();
}
