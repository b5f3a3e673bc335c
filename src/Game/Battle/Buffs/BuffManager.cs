namespace Qelmarch.Game;

/// <summary>Buffs on a fighter, the oldest first.</summary>
public sealed partial class BuffManager(RoleBase role)
{
    readonly List<BuffBase> bufflist = [];

    /// <summary>Buffs that are shown to the player.</summary>
    public IEnumerable<BuffBase> Shown =>
        bufflist.Where(static buff => !buff.row.data.no_show_name && !buff.group.is_one && buff.id != BuffIds.Breath && !buff.IsUsedUp);

    public bool Checkbuff(uint id) => bufflist.Exists(buff => buff.id == id);
    public int Getnum(uint id) => bufflist.Count(buff => buff.id == id);

    /// <summary>Finds a buff by the id that was to be laid; another buff may have taken its place.</summary>
    public BuffBase? FindBuffById(uint groupId) => bufflist.Find(buff => buff.group.id == groupId);

    /// <summary>Number of buffs that deal damage in each round.</summary>
    /// <param name="caster">Null counts the buffs of all casters.</param>
    public int GetDotCount(RoleBase? caster = null) => bufflist.Count(buff => BuffIds.OverTime.Contains(buff.id) && IsOf(buff, caster));

    /// <summary>Number of different tastes, from 0 to 5.</summary>
    public int GetNegTypeCount(RoleBase? caster = null) => BuffIds.Tastes.Count(taste => bufflist.Exists(buff => buff.id == taste && IsOf(buff, caster)));

    static bool IsOf(BuffBase buff, RoleBase? caster) => caster == null || buff.caster == caster;

    public void RemoveBuff(BuffBase buff)
    {
        if (!bufflist.Remove(buff)) return;
        buff.End();
        ChangeStates(buff, by: -1);
        DropEffect(buff);
        if (buff.id == BuffIds.Burning) role.battle.ChangeBurning();
    }

    /// <summary>Removes buffs of a type, the newest first.</summary>
    /// <param name="count">Most buffs to remove; 0 removes all.</param>
    /// <returns>True when any buff was removed.</returns>
    public bool RemoveTypeBuff(BuffTypeEnum type, ERemoveBuffType which = ERemoveBuffType.E_All, int count = 0)
    {
        int removed = RemoveAll(buff => buff.Type == type && !IsOfTeamSkill(buff) && IsOfKind(buff), count);
        if (removed > 0) role.battle.scene.PlaySound(Sounds.Cleared);
        return removed > 0;

        static bool IsOfTeamSkill(BuffBase buff) => buff.skill is { ward: not 0 };
        bool IsOfKind(BuffBase buff) => which switch
        {
            ERemoveBuffType.E_Round => buff.group.IsRound,
            ERemoveBuffType.E_Noround => !buff.group.IsRound,
            ERemoveBuffType.E_Overlay => buff.group.IsOverlay,
            _ => true,
        };
    }

    /// <summary>Removes the buffs of a skill and its sub-skills.</summary>
    public void RemoveSkillGroupBuffs(SkillInstance skill) =>
        RemoveAll(buff => buff.caster == skill.role && buff.skill?.main_skillid == skill.main_skillid);

    /// <param name="most">Most buffs to remove; 0 removes all.</param>
    /// <returns>Number of removed buffs.</returns>
    internal int RemoveAll(Predicate<BuffBase> which, int most = 0)
    {
        int removed = 0;
        for (int i = bufflist.Count - 1; i >= 0 && (most == 0 || removed < most); i--)
        {
            if (i >= bufflist.Count) continue;   // the end of a buff may end others
            if (!which(bufflist[i])) continue;
            RemoveBuff(bufflist[i]);
            removed++;
        }
        return removed;
    }

    /// <summary>Ends all buffs of a fighter who has fallen for good.</summary>
    public void Clean() => RemoveAll(static _ => true);
}

public enum ERemoveBuffType { E_All, E_Round, E_Noround, E_Overlay }
