namespace Qelmarch.Game;

// Rounds, and who is next.
public sealed partial class BattleSys
{
    /// <summary>The last round that is played. Whoever still stands then has lost nothing but this fight. BattleResultSys has it in words.</summary>
    public const int LastRound = 20;
    const int EnergyOfRound = 20;

    readonly HashSet<RoleBase> acted = [];
    int halfRounds;

    /// <summary>From 1. Both halves of a round have the same.</summary>
    public int Round { get; private set; }
    public ERoundType RoundType { get; private set; }

    /// <summary>His turn of this half-round is over.</summary>
    public bool HasActed(RoleBase role) => acted.Contains(role);

    /// <summary>Who strikes when whatever happens now is over. Before a round they only prepare.</summary>
    public RoleBase? UpNext =>
        actorOrder.Find(role => !role.IsDead && (RoundType == ERoundType.E_Passive || !acted.Contains(role))) ?? actorOrder.Find(static role => !role.IsDead);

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
        for (int i = everybody.Count - 1; i >= 0; i--)
        {
            RoleBase role = everybody[i];
            if (role.IsDeathDone) continue;
            role.skills.EvtSkillRound();   // also of whoever lies there: he may get up before it is his turn
            role.buffs.OnBattleRound();
        }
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

    /// <summary>After whatever changes somebody's speed.</summary>
    public void SortTurnOrder()
    {
        var speed = everybody.ToDictionary(role => role, role => role.data.attrBattle.speed);
        Sort(blue.roles);
        Sort(red.roles);
        Sort(actorOrder);

        // The quicker first; of two alike ours, then whoever stands farther ahead.
        void Sort(List<RoleBase> roles) => roles.Sort((a, b) =>
            speed[a] != speed[b] ? speed[b].CompareTo(speed[a])
            : a.camp != b.camp ? a.camp.CompareTo(b.camp)
            : a.station.CompareTo(b.station));
    }
}
