namespace Qelmarch.Game;

// Ends of buffs.
public sealed partial class BuffManager
{
    /// <summary>Begins a round. Works on a copy of the list, since damage over time may end other buffs.</summary>
    internal void OnBattleRound()
    {
        foreach (BuffBase buff in Enumerable.Reverse(bufflist.ToArray()))
            if (buff.IsActive && !buff.BeginRound()) RemoveBuff(buff);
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
