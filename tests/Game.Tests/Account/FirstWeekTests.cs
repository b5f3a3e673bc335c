/*
 * Plays seven days in a row, each in a new TestGame on the same MemoryDisk, so that progress
 * reaches the next day only through what was saved. A day consists of fights, equipment, shopping
 * and a minute of running time, and ends with the notice that the program quits. An eighth game
 * then checks what the week has left: levels, enhanced equipment, health and the count of days.
 */
namespace Qelmarch.Game.Tests.Account;

/// <summary>The first week of a new player, played with the operations that pages call.</summary>
public sealed class FirstWeekTests
{
    [Fact]
    public void New_player_gets_through_the_first_week()
    {
        var disk = new MemoryDisk();
        var start = new DateTime(2030, 5, 1, 8, 0, 0);
        uint level = 1;
        for (int day = 0; day < 7; day++)
        {
            using TestGame game = new TestGame(start.AddDays(day).ToString("s")).Load(disk);
            CNetSys account = game.Account;
            Assert.Equal(level, account.accountCS.level);   // yesterday is still there
            game.Begin();
            game.Run(1);
            // The day before added 40 to this task, so anything but 0 means that the daily reset
            // failed. A task without an entry counts as 0.
            Assert.Equal(0, account.GetDaily(AchieveEnum.E_Killmonster)?.own ?? 0);

            Fight(40);
            if (day == 0) Assert.True(account.Draw(ECoinType.Gold, 1).Count > 0);   // the first one is free
            Wear(account);
            Spend(account);
            account.TriggerDaily(AchieveEnum.E_Killmonster, 40);
            game.Run(60);
            // Read just before quitting and compared with what the next game loads, so progress
            // that isn't saved on quitting shows up.
            level = account.accountCS.level;
            Device.TellQuitting();
        }

        using TestGame later = new TestGame(start.Date.AddDays(7).ToString("s")).Load(disk);   // at midnight
        CNetSys grown = later.Account;
        HeroOneCS hero = grown.GetHero(CNetSys.MainHero)!;
        Assert.True(level >= 5 && hero.level >= 5, $"level {level}, hero {hero.level}");
        Assert.True(hero.arm_lst.Count > 0 && hero.arm_lst.Exists(piece => piece.enhance_lv > 0));
        Assert.True(HeroAttrSheet.Compute(hero)[HeroAttrEnum.E_Hp] > 0);
        // Calendar days count, with the first as 1: from 1 May 08:00 to 8 May 00:00 only 6 days
        // and 16 hours pass, yet the result is 8.
        Assert.Equal(8, grown.GetActivity7DaysPassedDays());
    }

    static void Fight(int times)
    {
        // No battle is fought. The drops of the first map that can be swept are set directly, and
        // the result page is opened and closed as after a victory.
        ResMapData map = TableResMgr.All<ResMapData>().First(map => map.data.sweep_normal_id != 0);
        for (int i = 0; i < times; i++)
        {
            BattleResultSys.Instance.SetBattleDrops(map.data.id, map.data.sweep_normal_id, EBattleResultType.WorldNormalMonster);
            BattleResultSys.Instance.OpenSys(true);
            BattleResultSys.Instance.Close();
        }
    }

    /// <summary>Puts on the best equipment, and enhances it while there is money.</summary>
    static void Wear(CNetSys account)
    {
        // The bag is copied first, because putting a piece on may change the list that is being
        // walked through.
        foreach (ItemOneCs piece in account.bagCS.array.Where(IsEquipment).ToArray()) account.PutOnEquip(CNetSys.MainHero, piece);
        foreach (ItemOneCs piece in account.Getarmlist(CNetSys.MainHero)) account.EnhanceEquip(piece.guid, CNetSys.MainHero);
    }

    /// <summary>Spends money on everything that can be paid, and sells plain equipment.</summary>
    static void Spend(CNetSys account)
    {
        // Copied for the same reason: buying may change the offers.
        foreach (ShopOneCs offer in account.shopRefreshCS.shopOne_lst.ToArray())
            account.BuyShopItem(MerchantKind.ShopOne, new(offer, MerchantKind.ShopOne));
        BagItem[] equipment = [.. account.bagCS.array.Where(IsEquipment).Select(entry => new BagItem(entry))];
        // Only pieces below blue are sold, so better ones remain for the days to come.
        account.SellItems(equipment.Where(piece => piece.Quality < (int)ItemQuality.E_Blue));
    }

    static bool IsEquipment(ItemOneCs entry) => CNetSys.GetItemData(entry.itemId)!.type == ItemType.E_Equip;
}
