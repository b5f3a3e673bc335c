namespace Qelmarch.Game;

// What everybody hears of, the last who came first. Whoever reacts may change anything, even who is still there.
public sealed partial class BattleSys
{
    readonly List<BattleRoundRecord> records = [];

    /// <summary>What everybody did, ours first.</summary>
    [Promised] public IReadOnlyList<BattleRoundRecord> battleData => records;

    public BattleRoundRecord Record(RoleBase role)
    {
        BattleRoundRecord? record = records.Find(one => one.role == role);
        if (record == null) records.Add(record = new(role));
        return record;
    }

    /// <summary>How many moments have led to the one that is just being told.</summary>
    internal int MomentsRunning { get; set; }

    internal void Announce(EBuffTriggerEnum moment, RoleBase? who = null) => ForAll(role =>
    {
        role.trigger.OnBattleMoment(moment, who);
        if (moment == EBuffTriggerEnum.E_Die && who != null) role.buffs.OnRoleDie(who);
    });

    /// <summary>Somebody burns, or no longer does.</summary>
    internal void ChangeBurning() => ForAll(static role => role.buffs.OnBurningChanged());

    internal void EndHit() => ForAll(static role => role.buffs.OnHitEnd());

    /// <summary>He won't come back.</summary>
    internal void RemoveActor(RoleBase role)
    {
        if (actorOrder.Remove(role)) Announce(role.sex == SexEnum.E_Female ? EBuffTriggerEnum.E_CampFemale : EBuffTriggerEnum.E_CampMale, role);
    }

    void ForAll(Action<RoleBase> tell)
    {
        for (int i = everybody.Count - 1; i >= 0; i--) if (!everybody[i].IsDeathDone) tell(everybody[i]);
    }
}
