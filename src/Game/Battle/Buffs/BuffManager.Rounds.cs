namespace Qelmarch.Game;

// What ends a buff, or has it work once more.
public sealed partial class BuffManager
{
    /// <summary>A round begins. Who is hurt by one of them may lose them all.</summary>
    internal void OnBattleRound()
    {
        foreach (BuffBase buff in Enumerable.Reverse(bufflist.ToArray()))
            if (buff.IsActive && !buff.LivesOn()) RemoveBuff(buff);
    }

    /// <summary>A blow has landed, whoever struck it: what only held for that is over.</summary>
    internal void OnHitEnd() => RemoveAll(static buff => buff.group.mRound < 0);

    /// <summary>Nobody stays taunted by the dead, nor is kept alive by them.</summary>
    internal void OnRoleDie(RoleBase dead) =>
        RemoveAll(buff => buff.caster == dead && (buff.id == BuffIds.Taunt || buff.id == BuffIds.Revival && !role.IsDead));

    /// <summary>He is hurt: some buffs don't outlive that, unless the skill that hurts has just laid them.</summary>
    internal void OnHurt(SkillInstance? skill) => RemoveAll(buff => buff.row.data.hurt_remove && buff.skill != skill);

    /// <summary>Somebody has caught fire, or burns no longer.</summary>
    internal void OnBurningChanged()
    {
        foreach (BuffBase buff in bufflist) if (buff.MindsFire) buff.Reweigh();
    }
}
