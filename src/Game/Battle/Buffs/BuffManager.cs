namespace Qelmarch.Game;

public enum ERemoveBuffType { E_All, E_Round, E_Noround, E_Overlay }

/// <summary>The buffs that somebody carries. The fight tells it of every moment that may end one.</summary>
public sealed class BuffManager(RoleBase role)
{
    public RoleBase role { get; } = role;

    public void AddBuff(RoleBase? caster, SkillInstance? skill, uint buffId, SkillBuffGroup group, float value) { }

    /// <returns>Whether at least one was removed.</returns>
    public bool RemoveTypeBuff(BuffTypeEnum type, ERemoveBuffType which = ERemoveBuffType.E_All, int count = 0) => false;
    /// <summary>Those that a skill for a whole side has laid.</summary>
    public void RemoveSkillGroupBuffs(SkillInstance skill) { }
    public void Clean() { }

    public BuffBase? FindBuffById(uint groupId) => null;
    public bool Checkbuff(uint buffId) => false;
    public int Getnum(uint buffId) => 0;
    public int GetDotCount(RoleBase? caster) => 0;
    public int GetNegTypeCount(RoleBase? caster) => 0;

    /// <summary>A round begins.</summary>
    internal void OnBattleRound() { }
    /// <summary>Somebody's hit is over.</summary>
    internal void OnHitEnd() { }
    /// <summary>Somebody has fallen for good.</summary>
    internal void OnRoleDie(RoleBase dead) { }
    /// <summary>Somebody burns, or no longer does.</summary>
    internal void OnBurningChanged() { }
    /// <summary>A blow takes life or shield of the bearer.</summary>
    internal void OnHurt(SkillInstance? skill) { }
}
