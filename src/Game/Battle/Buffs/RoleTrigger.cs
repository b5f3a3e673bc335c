namespace Qelmarch.Game;

/// <summary>The buffs that wait for their moment.</summary>
public sealed class RoleTrigger(RoleBase role)
{
    public RoleBase role { get; } = role;

    /// <summary>Something has happened to him, or he did it.</summary>
    /// <param name="value">Goes on to the buffs that it brings.</param>
    public void OnRoleTrigger(EBuffTriggerEnum moment, float value = 0) { }

    /// <summary>Something has happened that concerns everybody.</summary>
    /// <param name="who">Whom it happened to; null for the whole fight.</param>
    internal void OnBattleMoment(EBuffTriggerEnum moment, RoleBase? who) { }
    /// <summary>A side has got its energy for the round.</summary>
    internal void OnEnergyRevert(CampType camp) { }

    public void AddConditionSkillBuff(SkillInstance skill, List<SkillBuffGroup> groups) { }
    /// <summary>What he wears.</summary>
    public void LoadSuitConditionBuffs(WornEffect effect) { }
    public void LoadEquipEntryBuffs(SealValue seal) { }
    public void RemoveSkillGroupBuffs(SkillInstance skill) { }
    public void Clean() { }
}
