using Qelmarch.Game.Tests.Saves;

namespace Qelmarch.Game.Tests.Account;

public sealed class StartTests
{
    [Fact]
    public void A_new_account_has_its_defaults_and_keeps_them()
    {
        var disk = new MemoryDisk();
        using (var game = new TestGame().Load(disk))
        {
            CNetSys account = game.Account;
            Assert.Equal((1u, 0ul, 0ul, CNetSys.GetItemData(CNetSys.MainHero)!.item_name), (account.accountCS.level, account.accountCS.coin, account.accountCS.diamond, account.accountCS.role_name));
            Assert.Equal((10, 20, 1000u, 1u), (account.gameCfg.rongzhu_num, account.gameCfg.unseal_num, account.tasklistCS.main_task.current_task, account.battleGroundCS.level));
            Assert.Equal((1u, 1u, CNetSys.MainHero), (account.purgatoryCs.currentStar, account.purgatoryCs.maxStar, account.heroDataCS.moveRoleId));
            Assert.Equal((1f, 1f, 1f, 1f), (account.shopDiscountCS.discount, account.shopDiscountCS.discount_card1, account.shopDiscountCS.discount_card2, account.shopDiscountCS.discount_card3));
            Assert.Equal([1u, 2u, 3u], account.shopDiscountCS.selectBatch);
            Assert.Equal(AccountMag.EntryKey, account.mainDbKeyCS.main_key);
            game.Begin();
            game.Run(1);
            Engine.Device.TellQuitting();
        }
        Assert.Equal(SaveFiles.Components.Count, disk.List(SavePaths.Data).Count);
    }
}
