/*
 * Plays many random fights without a scene and checks every fighter at each step. Play builds a
 * fight from its seed, lets Fighters.Finish call Check along the way, then removes all buffs and
 * compares the fighters with their values from before. Meanwhile Hear collects warnings from the
 * log, which count as failures too.
 */
namespace Qelmarch.Game.Tests.Battle;

/// <summary>Random fights end, keep all values in their bounds and leave no buff behind.</summary>
public sealed class SoakTests : IDisposable
{
    /// <summary>Number of fights. The variable QELMARCH_FIGHTS asks for more.</summary>
    static readonly int Fights = int.TryParse(Environment.GetEnvironmentVariable("QELMARCH_FIGHTS"), out int more) ? more : 300;

    readonly TestGame game = new TestGame().Load();
    readonly List<string> faults = [];

    /// <summary>
    /// Listening starts only after the game has loaded, as field initialisers run first.
    /// </summary>
    public SoakTests() => Log.Written += Hear;

    public void Dispose()
    {
        // The log is static and would otherwise keep calling this instance after its test.
        Log.Written -= Hear;
        game.Dispose();
    }

    [Fact]
    public void Random_fights_end_and_leave_no_changes()
    {
        for (ulong seed = 1; seed <= (ulong)Fights; seed++)
        {
            string first = Play(seed);
            // Every tenth seed is played twice, since the same seed must give the same course.
            if (seed % 10 == 0) Assert.Equal(first, Play(seed));
        }
    }

    /// <returns>The course of the fight.</returns>
    string Play(ulong seed)
    {
        game.Account.equipCS.array.Clear();
        BattleSys battle = Fighters.Random(seed);
        RoleBase[] everybody = [.. battle.GetTeam(CampType.E_BLUE).roles, .. battle.GetTeam(CampType.E_RED).roles];
        // Taken before the first step, so that it shows the fighters as they were built.
        string[] before = [.. everybody.Select(Lent)];
        try
        {
            Fighters.Finish(battle, () => Check(battle));
            foreach (RoleBase role in everybody) role.buffs.Clean();
            Assert.Equal(before, everybody.Select(Lent));
        }
        catch (Exception fault) { throw new InvalidOperationException($"Fight {seed}, round {battle.Round}, after {battle.Now:0.0} s.", fault); }
        Assert.True(faults.Count == 0, $"Fight {seed}: {string.Join("\n", faults)}");
        return Fighters.Course(battle);
    }

    /// <summary>Values that must be as before once all buffs are gone.</summary>
    static string Lent(RoleBase role) =>
        string.Join("\n", Fighters.Values(role).Split('\n').Where(static line => line.Split(' ')[0] is not ("energy" or "max" or "wall")));

    static void Check(BattleSys battle)
    {
        foreach (BattleTeam team in (BattleTeam[])[battle.GetTeam(CampType.E_BLUE), battle.GetTeam(CampType.E_RED)])
        {
            Assert.InRange(team.TotalEnergy, 0, 100);
            foreach (RoleBase role in team.roles)
            {
                // The living need at least 1 life, while the dead may have 0.
                int least = role.IsDead ? 0 : 1;
                if (role.data.mHp < least || role.data.mHp > role.data.maxHP || role.data.mWall < 0)
                    Assert.Fail($"{role.resId} has {role.data.mHp} of {role.data.maxHP} life and {role.data.mWall} shield, dead: {role.IsDead}.");
                // A chase outside a combo needs targets that are held still, with a time scale of
                // 0, unless they are dead.
                if (role.attack is { CanPhaseSkill: false, skill: { skillType: SkillTypeEnum.E_Chase, IsComboChase: false } chase }
                    && chase.skillTargets.Exists(static target => target is { IsDead: false, TimeScale: > 0 }))
                    Assert.Fail($"{role.resId} chases somebody who doesn't wait for it.");
            }
        }
    }

    void Hear(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning) faults.Add(text);
    }
}
