namespace Qelmarch.Game;

// Moments that all fighters are told of.
public sealed partial class RoleTrigger
{
    /// <param name="who">Fighter to whom it has happened; null when it concerns all.</param>
    internal void OnBattleMoment(EBuffTriggerEnum moment, RoleBase? who)
    {
        bool isOurs = who?.camp == role.camp;
        switch (moment)
        {
            case EBuffTriggerEnum.E_BatBegin:
                OnRoleTrigger(moment);
                if (BattleField.Column(role.station) == 0) OnRoleTrigger(EBuffTriggerEnum.E_FirstColumn);
                OnRoleTrigger(EBuffTriggerEnum.E_HpUp50);
                OnRoleTrigger(EBuffTriggerEnum.E_HpUp20);
                break;
            case EBuffTriggerEnum.E_BatRound:
                BeginRound();
                OnRoleTrigger(moment);
                if (role.data.mWall > 0) OnRoleTrigger(EBuffTriggerEnum.E_ShieldExist);
                break;
            case EBuffTriggerEnum.E_CampMale or EBuffTriggerEnum.E_CampFemale:
                if (isOurs) OnRoleTrigger(moment);
                break;
            case EBuffTriggerEnum.E_Die:
                OnRoleTrigger(moment);
                if (!isOurs) OnRoleTrigger(EBuffTriggerEnum.E_TgtDie);
                break;
            case EBuffTriggerEnum.E_BeHit:
                if (isOurs && who != role) OnRoleTrigger(EBuffTriggerEnum.E_TeamBeHit);
                break;
            default:
                OnRoleTrigger(moment);
                break;
        }
    }

    /// <summary>Tells the fighter that a side has got its energy for the round.</summary>
    internal void OnEnergyRevert(CampType camp)
    {
        if (camp == role.camp) OnRoleTrigger(EBuffTriggerEnum.E_EnergyRevert);
    }

    /// <summary>Counts a round for all waiting buffs, and removes those of skills whose duration is over.</summary>
    void BeginRound()
    {
        foreach (List<BuffGroupSkill> list in waiting.Values) list.RemoveAll(static buff => !buff.BeginRound());
    }
}
