/*
 * Checks what a freshly loaded account holds, and how OninitData repairs one whose saved data is
 * damaged or outdated. The repair tests load a game, break its records by hand, call OninitData
 * again and compare the result with values noted beforehand. Each test creates its own TestGame
 * and disposes it at the end.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class StartTests
{
    [Fact]
    public void New_account_has_its_defaults()
    {
        using var game = new TestGame();
        AccountMag.IslandReset = 1;   // left by another player
        CNetSys account = game.Load().Account;
        Assert.Equal(CNetSys.GetItemData(CNetSys.MainHero)!.item_name, account.accountCS.role_name);
        Assert.True(account.accountCS is { level: 1, coin: 0, diamond: 0 });
        Assert.True(account.gameCfg is { rongzhu_num: 10, unseal_num: 20 });
        Assert.Equal((1000u, 1u), (account.tasklistCS.main_task.current_task, account.battleGroundCS.level));
        Assert.True(account.purgatoryCs is { currentStar: 1, maxStar: 1 });
        Assert.Equal((CNetSys.MainHero, CNetSys.MainHero), (Assert.Single(account.heroDataCS.heros).id, account.heroDataCS.moveRoleId));
        Assert.True(account.shopDiscountCS is { discount: 1, discount_card1: 1, discount_card2: 1, discount_card3: 1 });
        Assert.Equal([1u, 2u, 3u], account.shopDiscountCS.selectBatch);
        Assert.Equal(1u, account.shopRefreshCS.heroIsland_lst.resetTime);
        Assert.Equal((AccountMag.EntryKey, AccountMag.PlayerID), (account.mainDbKeyCS.main_key, account.bagCS.baseCS.playerID));
        Assert.Empty(account.bagCS.array);
    }

    [Fact]
    public void Account_keeps_its_level_when_heroes_or_money_are_lost()
    {
        using var game = new TestGame().Load();
        game.Account.AddMoney(ECoinType.Gold, 70);
        game.Account.ImproveLevel(CNetSys.MainHero, 30);
        // With the hero list empty, the account record is the only one of the two that still holds
        // level 30, so the main hero has to be created again from it.
        game.Account.heroDataCS.heros.Clear();
        game.Account.OninitData();
        Assert.Equal(5, game.Account.GetHero(CNetSys.MainHero)!.skill_lst.Count(static skill => skill.used));
        Assert.Equal((30u, 70ul), (game.Account.GetHero(CNetSys.MainHero)!.level, game.Account.accountCS.coin));
        // Now the loss is the other way round: the level comes back from the main hero, but coins
        // have no second copy and return to 0.
        game.Account.accountCS = new();
        game.Account.OninitData();
        Assert.Equal((30u, 0ul), (game.Account.accountCS.level, game.Account.accountCS.coin));
    }

    [Fact]
    public void Heroes_get_the_skills_of_a_new_version_and_keep_the_levels_of_others()
    {
        const uint Removed = 1, Hero = 20006;
        using var game = new TestGame().Load();
        game.Account.AddHeroOne(Hero);
        HeroOneCS hero = game.Account.GetHero(Hero)!;
        // Copied to an array before the edits below, otherwise the expected ids would change along
        // with the hero.
        uint[] skills = [.. hero.skill_lst.Select(static skill => skill.id)];
        hero.skill_lst[0].id = Removed;
        hero.skill_lst[1].level = 7;
        // The battle flag is set on purpose, so that the false at the end shows the unknown hero
        // no longer counts.
        game.Account.heroDataCS.heros.Add(new() { id = Removed, is_battle = true });
        List<SkillDataCS> ownSkills = game.Account.GetHero(CNetSys.MainHero)!.skill_lst;
        uint[] used = [.. ownSkills.Where(static skill => skill.used).Select(static skill => skill.id)];
        // Breaks a skill in use, to show that its replacement is put in use at the same position.
        ownSkills.Find(static skill => skill.used)!.id = Removed;
        game.Account.OninitData();
        Assert.Equal(used, game.Account.GetHero(CNetSys.MainHero)!.skill_lst.Where(static skill => skill.used).Select(static skill => skill.id));
        Assert.Equal(skills, hero.skill_lst.Select(static skill => skill.id));
        Assert.Equal(7u, hero.skill_lst[1].level);
        Assert.False(game.Account.GetHeroBattleState(Removed));
    }
}
