namespace Qelmarch.Game;

/// <summary>The buffs that somebody carries, the oldest first.</summary>
public sealed partial class BuffManager(RoleBase role)
{
    readonly List<BuffBase> bufflist = [];

    /// <summary>Those that a player hears of and that last.</summary>
    public IEnumerable<BuffBase> Told => bufflist.Where(static buff => !buff.row.data.no_show_name && !buff.group.is_one && buff.id != BuffIds.Breath);

    public bool Checkbuff(uint id) => bufflist.Exists(buff => buff.id == id);
    public int Getnum(uint id) => bufflist.Count(buff => buff.id == id);

    /// <summary>By what was laid; that may have become something else on the way.</summary>
    public BuffBase? FindBuffById(uint groupId) => bufflist.Find(buff => buff.group.id == groupId);

    /// <summary>How many buffs hurt him every round.</summary>
    /// <param name="caster">Null: whoever laid them.</param>
    public int GetDotCount(RoleBase? caster = null) => bufflist.Count(buff => BuffIds.OverTime.Contains(buff.id) && IsOf(buff, caster));

    /// <summary>How many of the five tastes he carries.</summary>
    public int GetNegTypeCount(RoleBase? caster = null) => BuffIds.Tastes.Count(taste => bufflist.Exists(buff => buff.id == taste && IsOf(buff, caster)));

    static bool IsOf(BuffBase buff, RoleBase? caster) => caster == null || buff.caster == caster;

    public void RemoveBuff(BuffBase buff)
    {
        if (!bufflist.Remove(buff)) return;
        buff.End();
        LowerStates(buff);
        DropEffect(buff);
        if (buff.id == BuffIds.Burning) role.battle.ChangeBurning();
    }

    /// <summary>The newest first.</summary>
    /// <param name="count">0: all of them.</param>
    /// <returns>Whether there was any.</returns>
    public bool RemoveTypeBuff(BuffTypeEnum type, ERemoveBuffType which = ERemoveBuffType.E_All, int count = 0)
    {
        int removed = RemoveAll(buff => buff.Type == type && buff.skill is not { ward: not 0 } && which switch
        {
            ERemoveBuffType.E_Round => buff.group.IsRound,
            ERemoveBuffType.E_Noround => !buff.group.IsRound,
            ERemoveBuffType.E_Overlay => buff.group.IsOverlay,
            _ => true,
        }, count);
        if (removed > 0) role.battle.scene.PlaySound(Sounds.Cleared);
        return removed > 0;
    }

    /// <summary>What a skill has laid, with all that belongs to it.</summary>
    public void RemoveSkillGroupBuffs(SkillInstance skill) =>
        RemoveAll(buff => buff.caster == skill.role && buff.skill?.main_skillid == skill.main_skillid);

    internal int RemoveAll(Predicate<BuffBase> which, int most = 0)
    {
        int removed = 0;
        for (int i = bufflist.Count - 1; i >= 0 && (most == 0 || removed < most); i--)
        {
            if (i >= bufflist.Count || !which(bufflist[i])) continue;
            RemoveBuff(bufflist[i]);
            removed++;
        }
        return removed;
    }

    /// <summary>He has fallen for good. Everything ends as it would have ended by itself.</summary>
    public void Clean() => RemoveAll(static _ => true);
}

public enum ERemoveBuffType { E_All, E_Round, E_Noround, E_Overlay }
