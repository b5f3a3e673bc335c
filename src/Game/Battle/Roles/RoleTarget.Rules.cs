namespace Qelmarch.Game;

// Target rules of skills and waiting buffs.
public sealed partial class RoleTarget
{
    /// <summary>Adds the targets of a rule to a list.</summary>
    /// <param name="select">True when the target that the player has picked comes first.</param>
    /// <param name="confused">True when the fighter attacks the own side.</param>
    /// <returns>First target of the list; null when it is empty.</returns>
    public RoleBase? GetTgt(List<RoleBase> found, TargetRule rule, int count, bool select = false, bool confused = false)
    {
        RoleBase? pick = select && !confused ? ChoosedTarget : null;
        if (pick?.camp == role.camp) pick = null;

        switch (rule)
        {
            case TargetRule.LastEnemies:
                foreach (RoleBase fighter in last.Take(count).Where(fighter => fighter.camp != role.camp).ToArray()) Add(found, fighter);
                break;
            case TargetRule.Self:
                Add(found, role);
                break;
            case TargetRule.RandomFriends:
                AddRandom(found, Friends(), count);
                break;
            case TargetRule.RandomEnemies when count > 0:
            case TargetRule.AnyEnemy:
                count = Math.Max(count, 1);
                if (pick != null && Add(found, pick)) count--;
                AddRandom(found, Enemies(), count);
                break;
            case TargetRule.EnemiesAhead:
                AddPick();
                AddRow(found, Enemies(), found.FirstOrDefault(role).station, count);
                break;
            case TargetRule.EnemyColumn:
                AddPick();
                AddColumn(found, Enemies(), pick?.station ?? 0);
                break;
            case TargetRule.WeakestEnemies:
                AddPick();
                AddWeakest(found, Enemies(), count);
                break;
            case TargetRule.Enemies:
                AddPick();
                AddAll(found, Enemies());
                break;
            case TargetRule.EnemyRow:
                AddPick();
                AddRow(found, Enemies(), (pick ?? role).station, count);
                break;
            case TargetRule.WeakestFriends:
                AddWeakest(found, Friends(), count);
                break;
            case TargetRule.Friends:
                AddAll(found, Friends());
                break;
            case TargetRule.Women:
                AddOfSex(found, Friends(), SexEnum.E_Female, count);
                break;
            case TargetRule.Men or TargetRule.OtherMen:
                AddOfSex(found, Friends(), SexEnum.E_Male, count);
                break;
            case TargetRule.Everybody:
                AddAll(found, Friends());
                AddAll(found, role.battle.GetTeam(role.OtherCamp).LiveRoles());
                break;
            case TargetRule.Attacker when attacker != null:
                Add(found, attacker);
                break;
            case TargetRule.Victim when currentHitTgt != null:
                Add(found, currentHitTgt);
                break;
        }
        return found.FirstOrDefault();

        List<RoleBase> Friends() => role.Team.LiveRoles();

        List<RoleBase> Enemies()
        {
            List<RoleBase> enemies = role.battle.GetTeam(confused ? role.camp : role.OtherCamp).LiveRoles();
            if (confused) enemies.Remove(role);
            return enemies;
        }

        void AddPick()
        {
            if (pick != null) Add(found, pick);
        }
    }

    /// <summary>Finds an enemy that is in the motion that a chase waits for.</summary>
    RoleBase? GetChaseTgt(List<RoleBase> found, OneStateEnum hit, ERoleOneState state)
    {
        // Called in each step while a fighter flies or lies, so it allocates nothing.
        List<RoleBase> enemies = role.battle.GetTeam(role.OtherCamp).roles;
        for (int i = enemies.Count - 1; i >= 0; i--)
        {
            if (enemies[i].IsDead || enemies[i].state.Attach != hit || enemies[i].state.One != state) continue;
            found.Add(enemies[i]);
            return enemies[i];
        }
        return null;
    }

    static bool Add(List<RoleBase> found, RoleBase fighter)
    {
        if (found.Contains(fighter)) return false;
        found.Add(fighter);
        return true;
    }

    static void AddAll(List<RoleBase> found, List<RoleBase> candidates)
    {
        foreach (RoleBase fighter in candidates) Add(found, fighter);
    }

    void AddRandom(List<RoleBase> found, List<RoleBase> candidates, int count)
    {
        while (count > 0 && candidates.Count > 0)
        {
            int at = role.battle.Luck.Whole(0, candidates.Count);
            if (Add(found, candidates[at])) count--;
            candidates.RemoveAt(at);
        }
    }

    /// <summary>Adds candidates of the station's row from the front; if it is empty, those of the foremost candidate's row.</summary>
    /// <param name="count">Most targets of the list; below 0 for all.</param>
    static void AddRow(List<RoleBase> found, List<RoleBase> candidates, int station, int count)
    {
        if (count == 0 || candidates.Count == 0) return;
        candidates.Sort(static (a, b) => a.station.CompareTo(b.station));
        int row = BattleField.Row(station);
        if (!candidates.Exists(fighter => BattleField.Row(fighter.station) == row)) row = BattleField.Row(candidates[0].station);
        foreach (RoleBase fighter in candidates.Where(fighter => BattleField.Row(fighter.station) == row))
        {
            if (count > 0 && found.Count >= count) return;
            Add(found, fighter);
        }
    }

    /// <summary>Adds all candidates in the station's column; if it is empty, those in the first candidate's column.</summary>
    static void AddColumn(List<RoleBase> found, List<RoleBase> candidates, int station)
    {
        if (candidates.Count == 0) return;
        int column = BattleField.Column(station);
        if (!candidates.Exists(fighter => BattleField.Column(fighter.station) == column)) column = BattleField.Column(candidates[0].station);
        AddAll(found, candidates.FindAll(fighter => BattleField.Column(fighter.station) == column));
    }

    /// <summary>Adds the candidates with the smallest share of health; at the same share the lower station comes first.</summary>
    static void AddWeakest(List<RoleBase> found, List<RoleBase> candidates, int count)
    {
        if (count == 0) return;
        foreach (RoleBase fighter in candidates.OrderBy(static fighter => fighter.data.hpRate).ThenBy(static fighter => fighter.station))
        {
            if (count > 0 && found.Count >= count) return;
            Add(found, fighter);
        }
    }

    static void AddOfSex(List<RoleBase> found, List<RoleBase> candidates, SexEnum sex, int count)
    {
        if (count == 0) return;
        foreach (RoleBase fighter in candidates.Where(fighter => fighter.sex == sex))
        {
            if (count > 0 && found.Count >= count) return;
            Add(found, fighter);
        }
    }
}
