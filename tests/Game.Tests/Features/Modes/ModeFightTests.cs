/*
 * Plays fights of several modes and checks what they leave behind in the account. The modes with a
 * page go the player's way: press the button, wait for the fight, end it, close the result and
 * wait for the page. Copy maps are entered and left through the map, with the boss's result
 * reported directly, and boss fights are built by hand and ticked to their end. Until does the
 * waiting for the first group and fails a test whose condition doesn't come true.
 */
using Qelmarch.Game.Tests.Battle;
using Qelmarch.Game.Tests.Map;

namespace Qelmarch.Game.Tests.Features.Modes;

/// <summary>Fights of the play modes, from the button on a mode's page until the page opens again.</summary>
public sealed class ModeFightTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each case, so each gets its own fixture and disposes of it
    /// at the end.
    /// </summary>
    readonly MapFixture map = new();

    static CNetSys Account => MapFixture.Account;

    public ModeFightTests() => Account.ImproveLevel(CNetSys.MainHero, 100);

    public void Dispose() => map.Dispose();

    /// <summary>State of a mode that its fights change.</summary>
    static string Standing(SystemEnum mode) => mode switch
    {
        SystemEnum.HeroIsland => $"{Account.shopRefreshCS.heroIsland_lst.currentLevel}",
        SystemEnum.FireRoad => $"{Account.purgatoryCs.currentMap} {(Account.purgatoryCs.oneCS.spawn_interval > 0 ? "waits" : "goes on")}",
        _ => Account.shopRefreshCS.chipBat_lst.Find(static battle => battle.over == 1 || battle.chance < CNetSys.Tries) is { } fought
            ? $"{fought.over} {fought.chance}" : "none",
    };

    /// <summary>
    /// A win moves the island from 0 to 1 and the fire road from 1 to 2, while flight from the fire
    /// road starts a wait. A chip battle shows its over flag and its chance: a win leaves 2, or 3
    /// when midnight passed during the fight, and flight costs nothing.
    /// </summary>
    [Theory]
    [InlineData(SystemEnum.HeroIsland, "Challenge_Button", "won", "1")]
    [InlineData(SystemEnum.HeroIsland, "Challenge_Button", "fled", "0")]
    [InlineData(SystemEnum.FireRoad, "Challenge_Button", "won", "2 goes on")]
    [InlineData(SystemEnum.FireRoad, "Challenge_Button", "fled", "1 waits")]
    [InlineData(SystemEnum.ChipChallenge, "ChallengeBtn", "won", "1 2")]
    [InlineData(SystemEnum.ChipChallenge, "ChallengeBtn", "fled", "none")]
    [InlineData(SystemEnum.HeroIsland, "Challenge_Button", "won after midnight", "1")]
    [InlineData(SystemEnum.FireRoad, "Challenge_Button", "won after midnight", "1 goes on")]   // it was a stage of yesterday
    [InlineData(SystemEnum.ChipChallenge, "ChallengeBtn", "won after midnight", "1 3")]
    [InlineData(SystemEnum.FireRoad, "Challenge_Button", "won in the wait's last second", "2 goes on")]
    public void Modes_count_won_fights_and_open_their_page_again(SystemEnum mode, string button, string end, string standing)
    {
        // A chip battle belongs to a hero, so the hero of the first one joins before the page
        // opens.
        Account.AddHeroOne(TableResMgr.GetRecordById<TabChipBattleData>(Account.shopRefreshCS.chipBat_lst[0].id)!.data.hero_id);
        CGameRoot.OverlapState(mode);
        map.Game.Run(.2);
        // A wait of 1800 seconds that began 1799 seconds ago has one left. The fight begins within
        // it, and the win must still count.
        if (end.EndsWith("last second"))
            Account.purgatoryCs.oneCS = new() { last_die_time = PlatformTime.Now.AddSeconds(-1799).ToBinary(), spawn_interval = 1800 };
        UIManager.Instance.uiRoot.AllBelow<Button>().First(found => found.IsLive && found.Object.Name == button).Clicked!();
        Until(static () => BattleUISys.Instance.Battle is { batState: BattleState.E_Update });
        Assert.False(CGameRoot.SystemIsOn(mode));

        BattleSys fight = BattleUISys.Instance.Battle!;
        if (end.EndsWith("midnight")) PlatformTime.Set(PlatformTime.Now.AddDays(1));
        // Flight is a forced defeat. Otherwise each enemy keeps a single point of health: at 500
        // the change is 1 - 500 = -499. The fight then ends by its own rules, not by a shortcut.
        if (end == "fled") fight.ForceDefeat();
        else foreach (RoleBase enemy in fight.GetTeam(CampType.E_RED).roles) enemy.ChangeHp(1 - enemy.data.mHp);
        fight.IsAuto = true;
        Until(static () => CGameRoot.SystemIsOn(SystemEnum.BattleResult));
        map.Game.Run(3);
        Assert.Equal(standing, Standing(mode));
        BattleResultSys.Instance.Close();
        Until(() => CGameRoot.SystemIsOn(mode));
        // The mode was laid over the main page, so the main state must still be the current one
        // after the return.
        Assert.Equal(SystemEnum.Main, CGameRoot.mCurState);
    }

    [Fact]
    public void Copy_map_counts_as_won_when_its_boss_is_beaten()
    {
        ResMapCopyExpInfo copy = TableResMgr.GetRecordByIndex<TabMapCopyExpData>(0)!.tab_data;
        // The visit without a fight has to come first. After a win the map stays completed, and
        // the other visit would prove nothing.
        foreach (bool fights in (bool[])[false, true])
        {
            Account.SetCurrentChallangeCopyMapId(copy.map_id);
            MapFixture.Map.ChangeCopymap(copy.map_id);
            map.Arrive();
            if (fights)
            {
                Assert.True(MapFixture.Map.Begin(new WildFight(BattleType.E_Normal, copy.boss_id)));
                MapFixture.Map.OnBattleFinish(won: true, quit: false);
                map.Game.Run(3);
            }
            MapFixture.Map.ChangeMapFromAdventure();
            map.Arrive();
            Assert.Equal(fights, Account.IsCopyMapCompleted(copy.map_id));
        }
    }

    [Fact]
    public void Bosses_hit_harder_from_round_to_round()
    {
        foreach (TabBossData boss in TableResMgr.All<TabBossData>().Take(4))   // the others win in the first rounds
        {
            BattleUISys screen = BattleUISys.Instance;
            screen.StartBattle(BattleType.E_Boss, boss.tab_data.id, TableResMgr.GetRecordById<ResMonsterData>(boss.tab_data.id)!, 0, boss.tab_data.level);
            screen.BuildSelfTeam();
            // The screen supplies both teams, but the fight itself is built here, so that it can
            // be ticked without the screen.
            BattleSys fight = Fighters.Prepare(new BossFight(boss.tab_data.id, number: 7), screen.selfTeam, screen.enemyTeam);
            fight.IsAuto = true;
            fight.StartFight();
            Dictionary<int, int> attacks = [];
            // TryAdd keeps the first value seen in each round, so later changes within a round
            // don't count. The fight must last three rounds, or the lookups below throw.
            for (; fight.batState != BattleState.E_Over; fight.Tick())
                attacks.TryAdd(fight.Round, fight.GetTeam(CampType.E_RED).roles[0].data.attrBattle.attack);
            Assert.True(attacks[1] < attacks[2] && attacks[2] < attacks[3], $"{boss.boss_name}: {string.Join(' ', attacks.Values)}");
        }
    }

    /// <summary>
    /// Waits at most 4000 steps of a thirtieth of a second, about 133 seconds of game time. The
    /// condition is checked once more at the end, so running out of steps fails the test.
    /// </summary>
    void Until(Func<bool> isSo)
    {
        for (int i = 0; i < 4000 && !isSo(); i++) map.Game.Run(1 / 30.0);
        Assert.True(isSo());
    }
}
