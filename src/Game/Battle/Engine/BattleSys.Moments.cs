namespace Qelmarch.Game;

// Moments that all fighters are told of, in reverse order. Reactions may change anything, also the list of fighters. The scene then tells the rest
// of the game.
public sealed partial class BattleSys
{
    readonly List<BattleRoundRecord> records = [];

    /// <summary>Statistics of all fighters, the heroes first.</summary>
    [Promised] public IReadOnlyList<BattleRoundRecord> battleData => records;

    public BattleRoundRecord Record(RoleBase role)
    {
        BattleRoundRecord? record = records.Find(known => known.role == role);
        if (record == null) records.Add(record = new(role));
        return record;
    }

    /// <summary>Number of moments that are being handled inside each other.</summary>
    internal int MomentsRunning { get; set; }

    internal void Announce(EBuffTriggerEnum moment, RoleBase? who = null)
    {
        ForAll(role =>
        {
            role.trigger.OnBattleMoment(moment, who);
            if (moment == EBuffTriggerEnum.E_Die && who != null) role.buffs.OnRoleDie(who);
        });
        scene.Announce((int)moment, who);
    }

    /// <param name="lit">Fighter who has caught fire; null when one has stopped burning.</param>
    internal void ChangeBurning(RoleBase? lit = null)
    {
        ForAll(static role => role.buffs.OnBurningChanged());
        scene.Announce(lit == null ? GameMsgID.E_Battle_BurningRemove : GameMsgID.E_Battle_BurningAdd, lit);
    }

    internal void EndHit()
    {
        ForAll(static role => role.buffs.OnHitEnd());
        scene.Announce(GameMsgID.E_DamComplete);
    }

    /// <summary>Takes a fighter who has fallen for good out of the order of turns.</summary>
    internal void RemoveActor(RoleBase role)
    {
        if (actorOrder.Remove(role)) Announce(role.sex == SexEnum.E_Female ? EBuffTriggerEnum.E_CampFemale : EBuffTriggerEnum.E_CampMale, role);
    }

    void ForAll(Action<RoleBase> tell)
    {
        for (int i = fighters.Count - 1; i >= 0; i--) if (!fighters[i].IsDeathDone) tell(fighters[i]);
    }
}
