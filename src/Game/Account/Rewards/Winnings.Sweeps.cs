namespace Qelmarch.Game;

// Rewards of fights that are swept instead of fought.
sealed partial class Winnings
{
    /// <summary>Random items that hosted runs on treasure maps bring, besides the drops.</summary>
    const int HostingGifts = 3;

    /// <summary>Sets the rewards of the battleground's floors from the present one to the best one.</summary>
    public void SweepDrop_BG(int rounds)
    {
        uint from = Account.battleGroundCS.level;
        uint best = Account.battleGroundCS.level_max;
        if (best == 0)
        {
            Tips.Send(RefusalTexts.NoFloorWon);
            return;
        }
        Spoils won = new();
        for (int round = 0; round < rounds; round++)
            for (uint floor = from; floor <= best; floor++) BattleGroundRewards.AddFloor(won, floor);
        SetDrops(won.AddCardBonus(), EBattleResultType.Sweep_PiaoMiao);
    }

    /// <summary>Sets the rewards of the endless tower up to the highest layer, and adds its keys.</summary>
    public void SweepDrop_EL(int rounds)
    {
        Account.SetEL_key(rounds * Account.roomCS.max_key);
        Spoils won = new();
        for (int round = 0; round < rounds; round++)
            for (uint layer = 1; layer <= Account.roomCS.max_layer; layer++)
                won.Add(GameUtil.GetMapBattleRewards(ModeMaps.HeartDemon, CNetSys.HeartDemonOf(layer).data.id, false));
        won.Exp = Attenuate(won.Exp, ModeMaps.HeartDemon);
        SetDrops(won, EBattleResultType.Sweep_ELRoom);
    }

    /// <summary>Sets the rewards of the secret maps, each by its runs and its fights against the boss.</summary>
    public void SweepDrop_Explore(params ReadOnlySpan<(int Rounds, int Bosses)> maps)
    {
        Spoils won = new();
        for (int i = 0; i < maps.Length; i++) MapSweep.Add(won, ModeMaps.Secret[i], maps[i].Rounds, maps[i].Bosses, Account.GetMinLvInTeam());
        SetDrops(won, EBattleResultType.Sweep_Explore);
    }

    public void SweepDrop_Treasure(int common, int middle, int high)
    {
        Spoils won = new();
        int[] rounds = [common, middle, high];
        for (int i = 0; i < rounds.Length; i++) MapSweep.Add(won, ModeMaps.Treasure[i], rounds[i], 0, Account.GetMinLvInTeam());
        for (int i = 0; i < HostingGifts; i++)
            if (GameUtil.RandomEnrollReward() is { } gift) won.Add([gift]);
        SetDrops(won, EBattleResultType.Sweep_Treasure);
    }

    /// <summary>Completes all bounties that are left today. False when there were none.</summary>
    public bool SweepDrop_RewardTask()
    {
        Spoils won = new();
        uint swept = 0;
        for (; Account.GetRewardTaskRing() < Account.RingsADay; swept++)
        {
            BountyRewards.Add(won, Account.accountCS.level, Account.GetRewardTaskRing(), Account.GetTaskTodayNum(TaskType.E_Reward));
            Account.CompleteTask(TaskType.E_Reward);
        }
        if (swept == 0) return false;
        Account.TriggerDaily(AchieveEnum.E_GetRingReward, swept);
        SetDrops(won, EBattleResultType.Sweep_TaskReward);
        return true;
    }
}
