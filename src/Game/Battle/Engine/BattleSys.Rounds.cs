namespace Qelmarch.Game;

// Rounds and the order of turns.
public sealed partial class BattleSys
{
    /// <summary>Last round of a fight. If both sides are on their feet after it, the player has lost.</summary>
    public const int LastRound = 20;
    const int EnergyOfRound = 20;

    readonly HashSet<RoleBase> acted = [];
    int halfRounds;

    /// <summary>Number of the round, from 1; 0 before the first one.</summary>
    public int Round { get; private set; }
    public ERoundType RoundType { get; private set; }

    /// <summary>True when the fighter has had the turn of this half-round.</summary>
    public bool HasActed(RoleBase role) => acted.Contains(role);

    /// <summary>Fighter who attacks next; null when all have fallen. After the last attack of a round that is the first one of the next round.</summary>
    public RoleBase? UpNext
    {
        get
        {
            RoleBase? next = RoundType == ERoundType.E_Normal ? actorOrder.Find(role => !role.IsDead && !acted.Contains(role)) : null;
            return next ?? actorOrder.Find(static role => !role.IsDead);
        }
    }

    void NextHalfRound()
    {
        halfRounds++;
        acted.Clear();
        NoteHalfRound();
        RoundType = halfRounds % 2 == 1 ? ERoundType.E_Passive : ERoundType.E_Normal;
        if (RoundType == ERoundType.E_Normal) return;
        if (Round == LastRound)
        {
            End(BattleEnd.OutOfRounds);
            return;
        }
        Round++;
        SortTurnOrder();
        scene.ShowRound(Round);
        if (Round == 1) Announce(EBuffTriggerEnum.E_BatBegin);
        BeginRound();
    }

    void BeginRound()
    {
        blue.ComboCount = red.ComboCount = 0;
        scene.ShowCombo(CampType.E_BLUE, 0);
        GrantRoundEnergy(CampType.E_BLUE, Round * EnergyOfRound);
        GrantRoundEnergy(CampType.E_RED, Round * EnergyOfRound);
        ForAll(static role => role.skills.EvtSkillRound());   // fallen fighters too: they may be revived before their turn
        BuffManager.BeginRound(fighters);
        scene.Announce(GameMsgID.E_BattleRound);
        Announce(EBuffTriggerEnum.E_BatRound);
    }

    RoleBase? NextActor()
    {
        if (actorOrder.Find(role => !acted.Contains(role)) is not { } next)
        {
            NextHalfRound();
            return null;
        }
        acted.Add(next);
        return next;
    }

    /// <summary>Sorts the order of turns after a change of speed.</summary>
    public void SortTurnOrder()
    {
        var speed = fighters.ToDictionary(role => role, role => role.data.attrBattle.speed);
        Sort(blue.roles);
        Sort(red.roles);
        Sort(actorOrder);

        // The faster first; at the same speed heroes before enemies, then the lower station.
        void Sort(List<RoleBase> roles) => roles.Sort((a, b) => (speed[b], a.camp, a.station).CompareTo((speed[a], b.camp, b.station)));
    }
}
