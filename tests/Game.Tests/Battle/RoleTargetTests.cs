/*
 * Checks whom each target rule picks, depending on stations, wounds, the player's pick and
 * confusion. Choose sets up a fight from station numbers, lets a test change the fighters, asks
 * the first of ours for targets and returns their stations as text. Stations i, i + 3 and i + 6
 * form a row, and three in succession from 0, 3 or 6 a column. The expected strings follow from
 * that layout.
 */
namespace Qelmarch.Game.Tests.Battle;

public sealed class RoleTargetTests : IDisposable
{
    const uint Man = 20002, Woman = 20001;

    readonly TestGame game = new TestGame().Load();

    public void Dispose() => game.Dispose();

    /// <summary>Stations that the first of our fighters chooses as targets. Our own stations count from 10.</summary>
    static string Choose(TargetRule rule, int count, int[] ours, int[] theirs, Action<RoleBase, List<RoleBase>>? prepare = null, bool select = false,
        bool confused = false)
    {
        BattleSys battle = Fighters.Fight(Stand(ours), Stand(theirs));
        // The chooser is the one at the first station listed for our side, wherever it is in the
        // list.
        RoleBase role = battle.GetTeam(CampType.E_BLUE).roles.Find(one => one.station == ours[0])!;
        List<RoleBase> enemies = battle.GetTeam(CampType.E_RED).roles, found = [];
        // Sorted, so that enemies[1] in a test means the second lowest station.
        prepare?.Invoke(role, [.. enemies.OrderBy(enemy => enemy.station)]);
        role.target.GetTgt(found, rule, count, select, confused);
        // Sorting the numbers drops the order of choice; the tests see only who was chosen.
        return string.Join(" ", found.Select(one => one.station + (one.camp == CampType.E_BLUE ? 10 : 0)).Order());
    }

    /// <summary>
    /// Even stations get the man, odd ones the woman. Of ours at 2, 3 and 7, only the first is a
    /// man.
    /// </summary>
    static CSTeam Stand(int[] stations) => new() { team_hero = [.. stations.Select(station => Fighters.One(station % 2 == 0 ? Man : Woman, station))] };

    /// <summary>
    /// left is the share of the present health that remains: .5 halves it, 0 kills.
    /// </summary>
    static void Wound(RoleBase role, float left) => role.ChangeHp(-(int)(role.data.mHp * (1 - left)));

    /// <summary>
    /// The chooser at 2 has nobody in his own row, so EnemiesAhead takes 1 and 4 from the row of
    /// station 1. OtherMen falls back to the chooser when there is no other man. Attacker and
    /// Victim find nobody before a blow, and an unknown rule gives no targets instead of an error.
    /// </summary>
    [Theory]
    [InlineData(TargetRule.Self, 1, "12")]
    [InlineData(TargetRule.RandomFriends, 5, "12 13 17")]
    [InlineData(TargetRule.RandomEnemies, 9, "1 3 4 7")]
    [InlineData(TargetRule.RandomEnemies, 0, "")]
    [InlineData(TargetRule.EnemiesAhead, 1, "1")]
    [InlineData(TargetRule.EnemiesAhead, 2, "1 4")]
    [InlineData(TargetRule.EnemyColumn, 0, "1")]
    [InlineData(TargetRule.Enemies, 0, "1 3 4 7")]
    [InlineData(TargetRule.EnemyRow, -1, "1 4 7")]
    [InlineData(TargetRule.EnemyRow, 0, "")]
    [InlineData(TargetRule.Friends, 0, "12 13 17")]
    [InlineData(TargetRule.Women, 9, "13 17")]
    [InlineData(TargetRule.Men, 1, "12")]
    [InlineData(TargetRule.OtherMen, 1, "12")]
    [InlineData(TargetRule.Everybody, 0, "1 3 4 7 12 13 17")]
    [InlineData(TargetRule.Attacker, 1, "")]
    [InlineData(TargetRule.Victim, 1, "")]
    [InlineData((TargetRule)99, 1, "")]
    public void Target_rules_find_their_targets(TargetRule rule, int count, string found) =>
        Assert.Equal(found, Choose(rule, count, [2, 3, 7], [1, 3, 4, 7]));

    /// <summary>An ultimate whose rule finds no target takes its energy for nothing.</summary>
    [Fact]
    public void Every_rule_finds_a_target()
    {
        // Goes through the enum itself, so a new rule is tested as soon as it is added.
        foreach (TargetRule rule in Enum.GetValues<TargetRule>())
        {
            string found = Choose(rule, 1, [2, 3], [1], static (role, enemies) =>
            {
                role.target.GetSkillTarget(role.skills.GetNormalSkill()!);
                // Some rules point to a fighter from an earlier blow. These have to be set, or
                // such rules would find nobody.
                role.target.attacker = role.target.currentHitTgt = enemies[0];
            });
            Assert.True(found != "", $"{rule} finds no target.");
        }
    }

    /// <summary>
    /// The chooser's row (2, 5, 8) is empty. Station 3 stands in a column before that of 7, so its
    /// row is taken.
    /// </summary>
    [Fact]
    public void Empty_rows_are_replaced_by_that_of_the_foremost_enemy() => Assert.Equal("3", Choose(TargetRule.EnemiesAhead, 1, [2], [3, 7]));

    [Fact]
    public void Weakest_targets_come_first_then_lower_stations()
    {
        // Station 4 has lost half its health and is chosen before 1. In the next line all are
        // unhurt, and the lower stations win.
        Assert.Equal("4", Choose(TargetRule.WeakestEnemies, 1, [0], [1, 4, 5], (_, enemies) => Wound(enemies[1], .5f)));
        Assert.Equal("1 4", Choose(TargetRule.WeakestEnemies, 2, [0], [1, 4, 5]));
    }

    /// <summary>
    /// The pick enemies[3] is station 5. It leads to column 3 to 5 or row 2, 5, 8, and it goes
    /// before station 0, which would win among equally healthy enemies.
    /// </summary>
    [Theory]
    [InlineData(TargetRule.EnemyColumn, 1, "3 5")]
    [InlineData(TargetRule.WeakestEnemies, 1, "5")]
    [InlineData(TargetRule.EnemyRow, 2, "2 5")]
    [InlineData(TargetRule.AnyEnemy, 0, "5")]
    public void Picked_targets_come_first(TargetRule rule, int count, string found) =>
        Assert.Equal(found, Choose(rule, count, [0], [0, 2, 3, 5], (role, enemies) => role.target.ChoosedTarget = enemies[3], select: true));

    [Fact]
    public void Fallen_fighters_are_neither_targets_nor_picked() =>
        Assert.Equal("0", Choose(TargetRule.EnemiesAhead, 1, [1], [0, 1], (role, enemies) =>
        {
            // Picked while alive and killed afterwards, so the pick is out of date when targets
            // are chosen.
            role.target.ChoosedTarget = enemies[1];
            Wound(enemies[1], 0);
        }, select: true));

    [Fact]
    public void Confused_fighters_attack_their_side_but_not_themselves()
    {
        // The enemy at 1 is ignored and the chooser, 12, is missing from his own side's targets.
        // Alone, as in the next line, he finds nobody.
        Assert.Equal("13 17", Choose(TargetRule.Enemies, 0, [2, 3, 7], [1], confused: true));
        Assert.Equal("", Choose(TargetRule.EnemiesAhead, 1, [2], [1], confused: true));
    }
}
