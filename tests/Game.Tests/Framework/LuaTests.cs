/*
 * Runs Lua scripts against a live TestGame and checks from C# what they changed. Lua.Run takes a
 * source and a name and returns false when the script fails, so an assert inside a script reaches
 * the test through Assert.True. Lua.Call runs a function by its name, and Lua.Ask returns its
 * answer as a bool, or null if there is no such function. Scripts see the systems and the account
 * under global names such as BagSys and CNetSys. The last tests check that a script that goes
 * wrong doesn't keep the next one from running.
 */
namespace Qelmarch.Game.Tests;

public sealed class LuaTests : IDisposable
{
    readonly TestGame game = new();

    public void Dispose()
    {
        // Lua is static, so a table such as LuaBagSys would otherwise go on replacing a system in
        // the next test.
        Lua.Reset();
        game.Dispose();
    }

    [Fact]
    public void Script_replaces_a_system_and_changes_the_account()
    {
        // Nothing has defined LuaBagSys yet; a missing function gives false and no exception,
        // which lets the caller use its own code instead.
        Assert.False(Lua.Call("LuaBagSys.SysEnter"));
        // A table named "Lua" plus the name of a system takes over that system's methods. This
        // SysEnter also sets ShopSys.IsSysOk to false, which makes the root refuse Shop below.
        Assert.True(Lua.Run("""
            LuaBagSys = { SysEnter = function() CNetSys.accountCS.dead_count = CNetSys.accountCS.dead_count + 1; ShopSys.IsSysOk = false end }
            function CheckLimit() return CNetSys.accountCS.dead_count < 2 end
            """, "test"));
        CGameRoot.OverlapState(SystemEnum.Bag);
        CGameRoot.OverlapState(SystemEnum.Shop);
        // BagSys counts as entered although the script ran in place of its own SysEnter.
        Assert.True(BagSys.Instance.IsSysEnter);
        Assert.Equal([SystemEnum.Bag], CGameRoot.mOverlapState);
        // Opening Bag raised dead_count once, which is still below 2.
        Assert.True(Lua.Ask("CheckLimit"));
        game.Account.accountCS.dead_count = 2;
        Assert.False(Lua.Ask("CheckLimit"));
        // Null tells "no such function" apart from an answer of false.
        Assert.Null(Lua.Ask("CheckLimit2"));
    }

    [Fact]
    public void Script_can_replace_every_page()
    {
        game.Load().Begin();
        List<string> wrong = [];
        string doing = "";
        // Faults on a page are logged and not thrown, so they are collected here with the name of
        // the page being tried. Log.Faulted is static, hence the removal after the loop.
        Log.Faulted += Note;
        // The filter is lazy and reads mSysDic while pages open and close; a page that added a
        // system to it would end the loop with an exception.
        foreach ((SystemEnum state, CGameSystem system) in CGameRoot.mSysDic.Where(static entry => entry.Value.HasPage))
        {
            doing = system.Object.Name;
            // The doubled braces yield single ones in the script, for example "LuaBagSys = {
            // SysEnter = function() end }".
            Assert.True(Lua.Run($"Lua{doing} = {{ SysEnter = function() end }}", "test"));
            CGameRoot.OverlapState(state);
            // Lets the page live for a moment although its own SysEnter, which may have prepared
            // it, did not run.
            game.Run(.1);
            CGameRoot.CloseOverlapState(state);
        }
        Log.Faulted -= Note;
        Assert.Empty(wrong);

        void Note(Exception fault) => wrong.Add($"{doing}: {fault.Message}");
    }

    [Fact]
    public void Script_creates_records_and_uses_services()
    {
        AccountMag.PlayerID = "2777";
        // Records are made with __new, and C# lists offer Add and the length operator. The name
        // becomes "2777" .. 70000 = "277770000". online_total gets the length of the bag, 1, if
        // the type reads as 3 both on the item and on its data. The last two calls merely have to
        // run without a fault.
        Assert.True(Lua.Run("""
            local one = ItemOneCs.__new()
            one.itemId = 70000
            one.num = 3
            CNetSys.bagCS.array.Add(one)
            CNetSys.accountCS.role_name = AccountMag.PlayerID .. TableResMgr.GetTable(4).FindItem(70000).data.id
            local item = TableResMgr.GetTable(4).FindItem(70000)
            if item.type == 3 and item.data.type == 3 then CNetSys.gameCfg.online_total = #CNetSys.bagCS.array end
            GameTimeGlobal.RemoveMedicineRefresh(1)
            AudioManager.PlaySound(11300017)
            """, "test"));
        Assert.Equal((3u, "277770000", 1), (game.Account.GetItemCount(70000), game.Account.accountCS.role_name, game.Account.gameCfg.online_total));
    }

    [Fact]
    public void Script_adds_and_removes_items_and_money()
    {
        game.Load();
        // Item 70000 goes from 5 to 5 + 3 = 8. The first ReduceItems asks for 3 of 90031 where
        // there are 2, so it takes nothing at all and the extra coin isn't given. The second takes
        // 2 and 1, which leaves 0 and 7. Lua tables serve as the lists of ids and counts.
        Assert.True(Lua.Run("""
            CNetSys.AddMoney(1, 100)
            CNetSys.AddItemOne(70000, 5)
            CNetSys.AddItems({70000, 90031}, {3, 2}, true)
            if CNetSys.ReduceItems({90031, 70000}, {3, 1}, true) then CNetSys.AddMoney(1, 1) end
            if CNetSys.ReduceItems({90031, 70000}, {2, 1}, true) and CNetSys.ReduceMoney(1, 10) then CNetSys.AddMoney(2, 1) end
            CNetSys.AddItemOne(2150001, 1)
            CNetSys.StartHost(1, 1, 0, 0)
            CNetSys.AddItemOne(41010, 1)
            CNetSys.PutOnEquip(20000, BagSys.GetDatasWithType(1)[0].ItemRecord)
            CNetSys.EnhanceEquip(MainPlayerSys.GetHeroEntry(20000).Record.arm_lst[0].guid, 20000)
            """, "test"));
        Assert.Equal(41010u, Assert.Single(game.Account.GetHero(20000)!.arm_lst).itemId);
        Assert.True(game.Account.IsHosting(ETrusteeshipType.Treasure));
        Assert.Equal((7u, 0u), (game.Account.GetItemCount(70000), game.Account.GetItemCount(90031)));
        // Kind 1 of money is coins, kind 2 diamonds. Of 100 coins ReduceMoney takes 10, and
        // enhancing the equipment takes its coinbase from the remaining 90.
        Assert.Equal((90ul - CNetSys.GetEquiAttrData(41010)!.data.coinbase, 1ul), (game.Account.accountCS.coin, game.Account.accountCS.diamond));
    }

    [Fact]
    public void Script_uses_results_of_the_account()
    {
        game.Load().Begin();
        // Lists that come from C# count from 0 here, so results[7] is the eighth.
        // SwapBatchWashAttr accepts such a list as well as a Lua table. Several calls get nil for
        // a list, an item or a callback and must bear it; SellItems then answers false. A fighter
        // with 3 of 9 gives GetBossBekillHp 9 - 3 = 6. GetWeekSignDate hands back two values at
        // once. CompleteTask takes the task's data or its id, and the second call for task 1000 is
        // refused.
        Assert.True(Lua.Run("""
            CNetSys.AddItemOne(43040, 1)
            CNetSys.AddItemOne(90028, 50)
            CNetSys.AddMoney(1, 1000010)
            local results = CNetSys.WashBatchEquips(EquippedItem.__new(BagSys.GetDatasWithType(1)[0].ItemRecord, 0))
            assert(CNetSys.SwapBatchWashAttr(results[7].Worn, results[7].Qualities))
            assert(CNetSys.SwapBatchWashAttr(results[7].Worn, {101, 102}))
            assert(CNetSys.PlayDice(true, 10).First > 0)
            EquipSys.gem_unequip_mats.level = 5
            assert(CNetSys.TweezersPrice(BagItem.__new(510004, 1)).itemNum == 16)
            assert(MainPlayerSys.GetHeroAttr(20000).hp == MainPlayerSys.GetHeroEntry(20000).Attr.hp)
            assert(MainPlayerSys.GetHeroAttr(20000).speed > 0 and MainPlayerSys.GetHeroAttr(7) == nil)
            assert(CNetSys.GetBossBekillHp({FighterState.__new(1, 1, 3, 9)}) == 6)
            CNetSys.SetBossSpawnData(1, {FighterState.__new(1, 1, 3, 9)})
            CNetSys.AddItemOne(90031, 3)
            assert(CNetSys.ReduceItems({KeyPairVal.__new(90031, 3)}))
            assert(CNetSys.GetTotalDayCount(CNetSys.GetFirstTime()) < 1 and CNetSys.GetLastOfflineTime() < 0)
            BagSys.StartSortItems(nil)
            RapidUseSys.Open(nil, true, true)
            GameStationSys.EnqueueRewardItem(nil, true)
            assert(not CNetSys.SellItems(nil) and #GameUtil.MergeRewardLists(nil, nil) == 0 and EquippedItem.__new(nil, 0).Item.HasNoRecord)
            CNetSys.BuyGrowUpSuccess()
            assert(CNetSys.TakeAwayAwards(5, {90028}, {1}))
            WorldMapSys.UnlockMaps({0, 111033})
            assert(WorldMapSys.IsMapUnlocked(111033) and not WorldMapSys.IsMapUnlocked(0))
            WorldMapSys.ClearUnlockedMaps()
            assert(not WorldMapSys.IsMapUnlocked(WorldMapSys.GetAreaMapId(0)))
            CNetSys.SetLastSpawnData(3, Vector3.__new(1, 2, 3))
            assert(CNetSys.GetLastMapPos(3).Z == 3)
            local year, month = CNetSys.GetWeekSignDate()
            assert(month < 13)
            BattleUISys.StartBattleWithHeroes(1, {20000}, 5, 0)
            assert(BattleUISys.enemyTeam.team_hero[0].hero.level == 5)
            BattleUISys.StartBattle(7, TableResMgr.GetTable(12).FindItem(600001))
            assert(BattleUISys.enemyTeam.team_hero[0].batType == 7)
            assert(TaskSys.CompleteTask(TaskSys.GetTaskDataById(1000)) and not TaskSys.CompleteTask(1000, true))
            BossSys.SetBossReward()
            """, "test"));
        // The table {101, 102} was swapped in last, so it has replaced the qualities from the
        // batch and reached the record as a C# list.
        Assert.Equal([101, 102], BagSys.Instance.GetDatasWithType(ItemType.E_Equip)[0].EquipRecord!.qualityList);
    }

    [Fact]
    public void Script_uses_helpers_and_keeps_things_at_the_root()
    {
        game.Load();
        // GetVectorLength ignores Z: (3, 4, 12) gives 5, not 13. GetSubstring keeps the path up to
        // one part after 'b', and ToLower changes ASCII letters alone, so 'Ä' stays. The unpacked
        // bytes arrive as a Lua table that counts from 1, hence [2] for the second byte, while
        // m_tablePathDict keeps its own keys from 0. RegEvent also takes the name of a global
        // function in place of the function.
        Assert.True(Lua.Run("""
            assert(Utility.GetSubstring('a/b/c/d', 'b', 1, '/') == 'a/b/c' and Utility.Combine('a', 'b') == 'a/b' and Utility.ToLower('AÄ') == 'aÄ')
            assert(Utility.equal(Vector3.__new(1, 2, 3), Vector3.__new(1, 2, 3)) and Utility.GetVectorLength(Vector3.__new(3, 4, 12)) == 5)
            assert(Utility.GetVectorSquareLengthXY(Vector2.__new(0, 0), Vector2.__new(3, 4)) == 25)
            assert(GameUtil.DateToText(PlatformTime.Now) == '2030-05-01 08:00:00')
            SensitiveWordHelper.SensitiveWordsLoad()
            assert(SensitiveWordHelper.SensitiveWordsPross('你去死吧') == '你**吧')
            assert(GzipHelper.GzipDecompress(GzipHelper.GzipCompress({65, 66}))[2] == 66)
            TableResMgr.LoadBinary(33)
            local assets = {}
            for number, asset in pairs(TableResMgr.m_tablePathDict) do assets[number] = asset end
            assert(assets[0] == 'Hero' and assets[33] == 'CoinRate')
            assert(GameUtil.RollCoins() >= 200)
            CGameRoot.Instance.isDrag = true
            function Heard() CNetSys.gameCfg.online_total = 7 end
            LuaEventHandler.RegEvent(0, 'Heard')
            LuaEventHandler.TriggerEvent(0)
            """, "test"));
        // Shows that the script wrote to the same CGameRoot instance that C# uses, and that the
        // handler registered by name ran.
        Assert.Equal((true, 7), (CGameRoot.Instance.isDrag, game.Account.gameCfg.online_total));
    }

    [Fact]
    public void Script_gives_more_values_than_an_operation_needs()
    {
        game.Load().Begin();
        // The second argument of OpenCloseHeroYx closes: false leaves open_yx true, and true makes
        // it false. Cleaning a plant's record lets it spawn again. The three refreshes must
        // succeed although no free refresh is left, and three adverts add up to a total of 3.
        Assert.True(Lua.Run("""
            CNetSys.AddHeroGong(20000, 81001)
            CNetSys.SetHeroGongYx(20000, 81001)
            CNetSys.OpenCloseHeroYx(20000, false, false)
            assert(CNetSys.GetHeroUseGong(20000).open_yx)
            CNetSys.OpenCloseHeroYx(20000, true, false)
            assert(not CNetSys.GetHeroUseGong(20000).open_yx)
            CNetSys.SetPlantSpawn(111001, 120301, 5, 0)
            CNetSys.CleanPlantSpawn(111001, 120301, 5)
            assert(CNetSys.IsCanSpawn(111001, 5))
            assert(CNetSys.IsMainTaskUnLock(1, 1000) and not CNetSys.IsMainTaskUnLock(1, 1005))
            CNetSys.SetEL_bossOver(true)
            CNetSys.SetEL_bossOver(false)
            assert(not CNetSys.roomCS.boss_over)
            CNetSys.ChallengeIsland(1)
            assert(CNetSys.shopRefreshCS.heroIsland_lst.currentLevel == 1)
            CNetSys.purgatoryCs.freeRefresh = 0
            assert(CNetSys.RefreshOneData(false, true) and CNetSys.RefreshTwoData(false, true) and CNetSys.RefreshPurgatoryShop(false, true))
            CNetSys.RechargeAdUpdate(3)
            CNetSys.UpdateAdWelfare(true, true)
            assert(CNetSys.GetAdWelfareTotal() == 3)
            """, "test"));
    }

    [Fact]
    public void Script_finds_its_way_on_a_map()
    {
        // MapFixture needs the place of the game that the field has started, so that one ends
        // first. The Dispose of the class ends it once more after the test; a second call must
        // therefore do no harm.
        game.Dispose();
        using var map = new Map.MapFixture();
        // A point on the map belongs to a numbered cell, -1 being outside; 10.24 down leads from
        // cell 2 to cell 6. GetMapDir tells where in its cell a point lies: 0 in the middle, 4
        // towards the upper left, 8 towards the lower right. Unknown transfers fall back to
        // SpawnPoint. GetJumpPos returns a flag and a place. The searches for the nearest thing
        // skip those passed as the second argument and give nil when nothing remains, as after
        // Clean; AwakeInit fills the data again.
        Assert.True(Lua.Run("""
            local field = MapSceneSys.gridMapMgr
            assert(field.GetMapIndex(Vector3.__new(16, 0, 0)) == 2 and field.GetMapIndex(Vector3.__new(14, 5.12, 0)) == -1)
            assert(field.GetMapIndex(Vector3.__new(20.48, -10.24, 0)) == 6)
            assert(field.GetMapDir(Vector3.__new(20.48, -10.24, 0)) == 0)
            assert(field.GetMapDir(Vector3.__new(15.4, -5.2, 0)) == 4 and field.GetMapDir(Vector3.__new(25.5, -15.3, 0)) == 8)
            local things = field.mapData
            local foe = things.monsterlist[0]
            assert(things.GetPlantByInstId(foe.uid).plantId == foe.plantId)
            assert(things.ContainsTransfer(things.transfer[0].plantId).X == things.transfer[0].Position.X)
            assert(things.ContainsTransfer(0).X == things.SpawnPoint.X)
            local isFound, place = things.GetJumpPos(111001)
            assert(isFound and place.X == things.SpawnPoint.X)
            local fly = things.GetNearFly2D(foe.Position)
            assert(things.GetNearFly2D(foe.Position, {fly.uid}) ~= fly)
            assert(things.GetFlyPos(fly) ~= nil and things.GetFlyPos(nil) == nil)
            things.monsterlist = {things.GetNearMonster2D(foe.Position, {})}
            assert(things.GetNearMonster2D(foe.Position, things.monsterlist) == nil)
            field.Clean()
            assert(things.GetNearFly2D(foe.Position) == nil)
            things.AwakeInit()
            field.cam.LookAt(foe.Position)
            field.map_id = 111006
            assert(field.map_id == 111006)
            MapSceneSys.AddSpawnTask(0, foe.plantId)
            assert(MapSceneSys.HadSpawnTask(7, foe.plantId) and not MapSceneSys.HadSpawnTask(8, foe.plantId))
            FirstLoadSys.OnLogCallback("broken", "here", 4)
            MapSceneSys.ChangeMap(111006, true)
            """, "test"));
        // The log callback joins message and place with a line break and puts them on the
        // clipboard.
        Assert.Equal("broken\nhere", Device.Host.Clipboard);
        ConfirmWinSys.Instance.Close();
        // The change of map isn't finished when the script returns; Arrive carries it through
        // before mapid is read.
        map.Arrive();
        Assert.Equal(111006u, MapSceneSys.Instance.mapid);
        // Goes back by the other way, setting the map and then loading it through gridMapMgr
        // instead of calling ChangeMap.
        Assert.True(Lua.Run("MapSceneSys.SetCurrentMap(111001) MapSceneSys.gridMapMgr.LoadMap()", "test"));
        map.Arrive();
        Assert.Equal(111001u, MapSceneSys.Instance.gridMapMgr!.map_id);
    }

    [Fact]
    public void Script_refreshes_the_map_and_begins_a_fight()
    {
        game.Dispose();
        using var map = new Map.MapFixture();
        // The list of year monsters holds one map until OnOnlineTime is told of hour 12, which
        // empties it. The fight is begun before the damage rates are read, because they are asked
        // for fighters of the two teams. DamageRate 3 applies to the enemy, while the player's own
        // side keeps 1.
        Assert.True(Lua.Run("""
            MapSceneSys.SetRole(MapSceneSys.gridMapMgr.LoadMoveRole(MapSceneSys.RoleMapPos))
            MapSceneSys.InitTaskFunc()
            MapSceneSys.TryFireRewardTask()
            MapSceneSys.CalMapAttrExEntry()
            MapSceneSys.InitYear()
            CNetSys.yearMonsterCS.map_list.Add(111001)
            MapSceneSys.TryYearmonster()
            MapSceneSys.OnOnlineTime(NotifyOnlineHour.__new(12))
            assert(#CNetSys.yearMonsterCS.map_list == 0)
            MapSceneSys.EnterCheckYearMonster()
            BattleUISys.StartBattleWithHeroes(0, {20000}, 5, 0)
            MapSceneSys.GoBattle(0, 120301)
            MapSceneSys.DamageRate = 3
            assert(MapSceneSys.GetMapDamRate(BattleUISys.enemyTeam.team_hero[0]) == 3)
            assert(MapSceneSys.GetMapDamRate(BattleUISys.selfTeam.team_hero[0]) == 1)
            """, "test"));
    }

    [Fact]
    public void Script_opens_a_page_and_listens_to_its_buttons()
    {
        // AddListeners takes a function without parameters for a button and one with a bool for a
        // toggle. Both append to the text, so its digits show which of them ran and in which
        // order.
        Assert.True(Lua.Run("""
            local page = UIManager.GetUI("uiloading/uistartpage")
            page.UIEnter()
            page.VersionText.Text = "1"
            UIManager.LoadUIAtlasTextrue(UIManager.GetUI("uiloading/uiloading").ImgBg, "uis/uiatlas/dice_1")
            page.AddListeners(page.BtnText, function() page.VersionText.Text = page.VersionText.Text .. "2" end)
            page.AddListeners(page.ActionToggle, function(on) if on then page.VersionText.Text = page.VersionText.Text .. "3" end end)
            """, "test"));
        UIStartPageView page = UIManager.Instance.GetUI<UIStartPageView>("uiloading/uistartpage")!;
        // Clicked is null until something listens, so this line also fails if the script's
        // function was not attached.
        page.BtnText.Clicked!();
        page.ActionToggle.Changed!(true);
        Assert.Equal("123", page.VersionText.Text);
    }

    [Fact]
    public void Script_asks_a_question_with_the_usual_words()
    {
        // A nil title is replaced by the usual word for a notice. The function stands in sixth
        // place here and in fourth place in the next script; both are called when the player
        // answers yes.
        Assert.True(Lua.Run("ConfirmWinSys.OpenSys(nil, '?', nil, nil, nil, function() CNetSys.accountCS.dead_count = 7 end)", "test"));
        Assert.Equal(GameUtil.GetText(Words.Notice), ConfirmWinSys.Instance.Title);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(7, game.Account.accountCS.dead_count);
        Assert.True(Lua.Run("ConfirmWinSys.OpenSys('!', '?', nil, function() CNetSys.accountCS.dead_count = 8 end)", "test"));
        ConfirmWinSys.Instance.Answer(yes: true);
        // A title that is given is kept, and the 8 shows that the new function ran and not the one
        // from the first question.
        Assert.Equal(("!", 8), (ConfirmWinSys.Instance.Title, game.Account.accountCS.dead_count));
    }

    [Fact]
    public void Script_gets_the_number_and_the_item_that_the_player_chooses()
    {
        game.Load().Begin();
        // The callbacks are Lua functions that C# calls later, when a button is clicked.
        // BatchUseSys opens with 2 as its number and 9 further on in the arguments, so a click
        // without any change hands over 2. GetJadelist_quality gets the Guid of one of the two
        // jades and returns a single entry.
        Assert.True(Lua.Run("""
            CNetSys.AddItems({510003, 410101}, {2, 9}, true)
            assert(#BagSys.GetJadelist_quality(3, {BagSys.GetJadelist(0)[0].Guid}) == 1)
            BatchUseSys.Open(0, 2, 9, BagItem.__new(410101, 1), function(count) CNetSys.accountCS.dead_count = count end)
            UIChooseSys.OpenSys('?', BagSys.GetGemlist(), function(gem) CNetSys.gameCfg.online_total = gem.TableId end)
            """, "test"));
        UIManager.Instance.GetUI<UIBatchUseView>("uimessagetip/uibatchuse")!.Ok_Btn.Clicked!();
        // Nothing was picked before the click, so the page must already have chosen the one gem in
        // its list.
        UIManager.Instance.GetUI<UIChoosePageView>("uibag/uichoosepage")!.UseBtn.Clicked!();
        Assert.Equal((2, 410101), (game.Account.accountCS.dead_count, game.Account.gameCfg.online_total));
    }

    [Fact]
    public void Script_gives_a_month_card_and_shows_the_hidden_panel()
    {
        game.Load().Begin();
        // A script may give a state by its number, here 61. VIP_CardTwo alone is set, so the
        // player counts as VIP and the second card glows while the first stays dark. Turning on
        // the toggle from the script has to show the panel, just as a click would.
        Assert.True(Lua.Run("""
            assert(not VIPController.IsVipPlayer() and VIPController.GetMonthCardExpRate() == 0)
            VIPController.VIP_CardTwo = true
            assert(VIPController.IsVipPlayer() and VIPController.GetMonthCardExpRate() > 0)
            CGameRoot.OverlapState(61)
            UIManager.GetUI("uiwelfare/uiwelfarepage").Tab02_Toggle.IsOn = true
            """, "test"));
        UIWelfarePageView page = UIManager.Instance.GetUI<UIWelfarePageView>("uiwelfare/uiwelfarepage")!;
        Assert.Equal((true, false, true), (page.Cards.Object.Active, page.Cards.First.Glow.Active, page.Cards.Second.Glow.Active));
    }

    [Fact]
    public void Script_shows_something_else_on_an_open_page()
    {
        game.Load();
        // Each system is opened twice without being closed. The second call must refresh the page
        // that is already there, so the assertions look for the contents of the second argument.
        Assert.True(Lua.Run("AdGiftSys.Open(1) AdGiftSys.Open(0) ShopSys.Open(1) ShopSys.Open(2) TaskSys.Open(1) TaskSys.Open(2)", "test"));
        Assert.Contains("500000", UIManager.Instance.GetUI<UIAdGiftPageView>("uirecharge/uiadgiftpage")!.Rewards.Num_Txt!.Text);
        Assert.Equal(ShopSys.NameOf(MerchantKind.ShopTwo), UIManager.Instance.GetUI<UIShopSysView>("uishop/uishopsys")!.Title_Text.Text);
        Assert.Equal(GameUtil.GetText(TaskTexts.NoBounty), UIManager.Instance.GetUI<UITaskPageView>("uitask/uitaskpage")!.Name_Text.Text);
    }

    [Fact]
    public void Script_chooses_in_lists_of_open_pages()
    {
        game.Load().Begin();
        // An index is taken only while there is a list to choose from: before the page opens,
        // ChoosedIndex stays -1. Three items give the indices 0 to 2, so 99 is ignored and
        // LeftSelectedIndex keeps the 2 set before. BatchSelectedIndex has nothing to choose and
        // stays -1 as well.
        Assert.True(Lua.Run("""
            CNetSys.AddItemOne(43040, 3)
            BagSys.ChoosedIndex = 1
            assert(BagSys.ChoosedIndex == -1)
            CGameRoot.OverlapState(11)
            BagSys.ChoosedIndex = 1
            assert(BagSys.ChoosedIndex == 1)
            EquipSys.OpenSys(52)
            EquipSys.XiLianSelectedIndex = 2
            EquipSys.XiLianSelectedIndex = 99
            EquipSys.BatchSelectedIndex = 1
            assert(EquipSys.LeftSelectedIndex == 2 and EquipSys.BatchSelectedIndex == -1)
            """, "test"));
    }

    /// <summary>
    /// The rows reach for closed members, the file and system libraries, loading of code and
    /// reflection, and then for endless time, memory and depth. The gsub row would build 100,000 *
    /// 100,000 characters, the concat row 400 strings of a million each. Two rows spend their time
    /// or depth inside the comparison function of table.sort, so limits must hold there too. The
    /// last one repeats "(" 90,000 times, which strains the parser before anything runs.
    /// </summary>
    [Theory]
    [InlineData("AccountMag.AccountPwd = 'x'")]
    [InlineData("RemoteSetControl.Secret('Account_AccountPwd')")]
    [InlineData("RemoteSetControl.Load('x')")]
    [InlineData("io.open('x', 'w')")]
    [InlineData("os.execute('x')")]
    [InlineData("load('return 1')()")]
    [InlineData("dofile('x')")]
    [InlineData("CNetSys.Object.Destroy()")]
    [InlineData("CNetSys.GetType().Assembly.GetTypes()")]
    [InlineData("while true do end")]
    [InlineData("string.rep('x', 400000000)")]
    [InlineData("local s = ('x'):rep(100000) s:gsub('x', s)")]
    [InlineData("local s = ('x'):rep(1000000) local t = {} for i = 1, 400 do t[i] = s end table.concat(t)")]
    [InlineData("unpack({}, 1, 100000000)")]
    [InlineData("local s = 'x' while true do s = s .. s end")]
    [InlineData("table.sort({ 1, 2, 3 }, function(a, b) while true do end end)")]
    [InlineData("local function f() return 1 + f() end f()")]
    [InlineData("local function f() table.sort({ 2, 1 }, f) end f()")]
    [InlineData("(", 90_000)]
    public void Forbidden_script_fails_and_the_next_one_runs(string source, int times = 1)
    {
        // Failure has to come back as false; an exception, a full stack or a loop without end
        // would take the whole test run along.
        Assert.False(Lua.Run(string.Concat(Enumerable.Repeat(source, times)), "bad"));
        // Shows that the stopped script left Lua usable, for running new source and for calling
        // what it defines.
        Assert.True(Lua.Run("function CheckLimit() return true end", "good"));
        Assert.True(Lua.Ask("CheckLimit"));
    }

    [Fact]
    public void Events_call_each_function_once()
    {
        // The second RegEvent of a is ignored, so the first trigger adds 1 + 10 and the second,
        // without b, adds 1: 12 in all. Counting a twice would give 14.
        Assert.True(Lua.Run("""
            local function a() CNetSys.gameCfg.online_total = CNetSys.gameCfg.online_total + 1 end
            local function b() CNetSys.gameCfg.online_total = CNetSys.gameCfg.online_total + 10 end
            LuaEventHandler.RegEvent(0, a); LuaEventHandler.RegEvent(0, a); LuaEventHandler.RegEvent(0, b)
            LuaEventHandler.TriggerEvent(0)
            LuaEventHandler.RemoveEvent(0, b)
            LuaEventHandler.TriggerEvent(0)
            """, "test"));
        Assert.Equal(12, game.Account.gameCfg.online_total);

        // A function that triggers its own event is stopped, and the game goes on.
        Lua.Run("LuaEventHandler.RegEvent(1, function() LuaEventHandler.TriggerEvent(1) end) LuaEventHandler.TriggerEvent(1)", "endless");
        // The result of the endless script isn't checked, since it matters only that Lua still
        // runs the next one.
        Assert.True(Lua.Run("function CheckLimit() return true end", "good"));
    }
}
