namespace Qelmarch.Game;

// Ends of buffs.
public sealed partial class BuffManager
{
    /// <summary>Begins a round for all buffs of some fighters. Buffs that damage over time lays meanwhile don't lose this round.</summary>
    internal static void BeginRound(IEnumerable<RoleBase> fighters)
    {
        BuffBase[] carried = [.. fighters.SelectMany(static role => role.buffs.bufflist)];
        foreach (BuffBase buff in Enumerable.Reverse(carried))
            if (buff.IsActive && !buff.BeginRound()) buff.bearer.buffs.RemoveBuff(buff);
    }

    /// <summary>Removes buffs that last for one hit only, after any hit.</summary>
    internal void OnHitEnd() => RemoveAll(static buff => buff.group.mRound < 0);

    /// <summary>Removes taunts and revivals whose caster has fallen. A fighter who already waits for the revival keeps it.</summary>
    internal void OnRoleDie(RoleBase dead)
    {
        RemoveAll(buff => buff.caster == dead && buff.id == BuffIds.Taunt);
        if (!role.IsDead) RemoveAll(buff => buff.caster == dead && buff.id == BuffIds.Revival);
    }

    /// <summary>Removes buffs that end with damage, unless the same skill has just laid them.</summary>
    internal void OnHurt(SkillInstance? skill) => RemoveAll(buff => buff.row.data.hurt_remove && buff.skill != skill);

    /// <summary>Updates buffs that depend on burning enemies.</summary>
    internal void OnBurningChanged()
    {
        foreach (BuffBase buff in bufflist) if (buff.DependsOnFire) buff.Recompute();
    }
}
