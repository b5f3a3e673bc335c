using Qelmarch.Game.Tests.Battle;

namespace Qelmarch.Game.Tests.Map;

public sealed class RepeatedFightTests
{
    /// <summary>Map that gives its monsters one or two stars, and a random share of their strength.</summary>
    const uint Camp = 111017;
    /// <summary>Six monsters who fight together.</summary>
    const uint Gang = 120604;

    /// <summary>A fight can be played again by a step of `tools/Stage`, which is its line in the log.</summary>
    [Fact]
    public void Logged_fights_can_be_repeated()
    {
        string logged = "";
        Log.Written += Hear;
        try
        {
            string first = Fight(1, static () => new(BattleType.E_Normal, Gang, number: 7, level: 30));
            string[] words = logged.Split(' ');
            Assert.Equal(["fight", $"{Gang}", "E_Normal", "30", words[4], $"{Camp}", "7"], words);
            Assert.Equal(first, Fight(2, () => new(BattleType.E_Normal, Gang, level: 30) { StartSeed = ulong.Parse(words[4]) }));
            Assert.NotEqual(first, Fight(2, static () => new(BattleType.E_Normal, Gang, level: 30)));
        }
        finally { Log.Written -= Hear; }

        void Hear(LogLevel level, string text) { if (text.StartsWith("fight ")) logged = text; }
    }

    /// <summary>Bosses pay for the health that they lose, so their drops are drawn after the fight.</summary>
    [Fact]
    public void Repeated_fights_bring_the_same_drops()
    {
        string first = DropsOfBoss(luck: 1);
        Assert.NotEmpty(first);
        Assert.Equal(first, DropsOfBoss(luck: 2));

        static string DropsOfBoss(ulong luck)
        {
            using var map = new MapFixture();
            ResBossInfo row = TableResMgr.All<TabBossData>().First().tab_data;
            Assert.True(MapFixture.Map.Begin(new BossFight(row.id, number: 7, row.level) { StartSeed = 1 }));
            Until(static () => BattleUISys.Instance.Battle is { batState: BattleState.E_Update });
            Chance.Seed(luck);
            RoleBase boss = BattleUISys.Instance.Battle!.GetTeam(CampType.E_RED).roles[0];
            boss.ChangeHp(1 - boss.data.mHp);
            BattleUISys.Instance.Battle.ForceDefeat();
            Until(static () => CGameRoot.SystemIsOn(SystemEnum.BattleResult));
            return string.Join(' ', MapFixture.Account.bagCS.array.Select(static item => $"{item.itemId}x{item.num}"));

            void Until(Func<bool> isSo)
            {
                for (int i = 0; i < 600 && !isSo(); i++) map.Game.Run(1 / 30.0);
                Assert.True(isSo());
            }
        }
    }

    /// <param name="luck">Seed of the game before the fight.</param>
    /// <returns>Course of the fight.</returns>
    static string Fight(ulong luck, Func<WildFight> plan)
    {
        using var map = new MapFixture(Camp);
        MapFixture.Account.ImproveLevel(CNetSys.MainHero, 30);
        Chance.Seed(luck);
        Assert.True(MapFixture.Map.Begin(plan()));
        BattleSys battle = BattleUISys.Instance.Battle!;
        battle.StartFight();
        Fighters.Finish(battle);
        return Fighters.Course(battle);
    }
}
