namespace Qelmarch.Game;

// Rewards in steps, for recharges during a campaign, for recharges in all, and for adverts.
public sealed partial class CNetSys
{
    /// <summary>Days of the advert rewards when they have no steps.</summary>
    const uint DefaultAdvertDays = 30;
    /// <summary>Days of the advert rewards after their last step.</summary>
    const uint ExtraAdvertDays = 5;
    /// <summary>Recharges above this sum are a lot.</summary>
    const uint BigRecharge = 500;

    /// <summary>Recharges during the campaign.</summary>
    public uint GetWelfareTotal() => welfareBackCS.totalRMB;
    /// <summary>All recharges that count for rewards.</summary>
    public uint GetDayWelfareTotal() => dayWelfareBackCS.totalRMB;
    /// <summary>True for players who have recharged a lot.</summary>
    [Promised] public bool IsBigDad() => dayWelfareBackCS.totalRMB > BigRecharge;
    [Promised] public uint GetAdWelfareTotal() => adWelfareCS.totalRMB;
    /// <summary>True when the rewards for adverts haven't started.</summary>
    public bool GetAdIsNull() => adWelfareCS.version == 0;

    /// <summary>Number of days that the advert rewards count.</summary>
    [Promised] public uint GetDayMaxCount() => adWelfareCS.items is [.., { needRMB: var last }] ? last + ExtraAdvertDays : DefaultAdvertDays;

    /// <summary>True when the reward of a step can be taken, also after its campaign has ended.</summary>
    public bool HasWelfareReward => welfareBackCS.version != 0 && HasStep(welfareBackCS.items, welfareBackCS.totalRMB);
    public bool HasTotalWelfareReward => dayWelfareBackCS.version != 0 && HasStep(dayWelfareBackCS.items, dayWelfareBackCS.totalRMB);

    static bool HasStep(List<WelfareBackOneCS> steps, uint total) => steps.Exists(step => total >= step.needRMB && step.hasTake == 0);

    /// <summary>Counts a recharge for the campaigns that run.</summary>
    [Promised]
    public void RechargeUpdate(uint amount)
    {
        RechargeWelfare(amount);
        RechargeWelfareTotal(amount);
    }

    /// <summary>Counts a recharge for the campaign, while it runs.</summary>
    public void RechargeWelfare(uint amount)
    {
        if (welfareBackCS.version == 0 || !Campaign.Runs(welfareBackCS.start_date, welfareBackCS.end_date)) return;
        welfareBackCS.totalRMB = welfareBackCS.totalRMB.Plus(amount);
        SaveAndTell(SaveRequestId.E_WelfareBackCS, CNetMsgID.E_WelfareUpdate);
    }

    /// <summary>Counts a recharge for the rewards for all recharges.</summary>
    public void RechargeWelfareTotal(uint amount)
    {
        if (dayWelfareBackCS.version == 0 || !Campaign.Runs(dayWelfareBackCS.start_date, dayWelfareBackCS.end_date)) return;
        dayWelfareBackCS.totalRMB = dayWelfareBackCS.totalRMB.Plus(amount);
        SaveAndTell(SaveRequestId.E_DayWelfareBackCS, CNetMsgID.E_Day_WelfareUpdate);
    }

    /// <summary>Counts adverts that were watched.</summary>
    [Promised]
    public void RechargeAdUpdate(uint amount)
    {
        if (adWelfareCS.version == 0) return;
        adWelfareCS.totalRMB = adWelfareCS.totalRMB.Plus(amount);
        SaveAndTell(SaveRequestId.E_AdWelfareBackCS, CNetMsgID.E_Ad_WelfareUpdate);
    }

    /// <summary>Gives the reward of a step of the campaign.</summary>
    public bool GetWelfareAward(int step) =>
        TakeStep(welfareBackCS.items, welfareBackCS.totalRMB, welfareBackCS.version, step, ItemLogIds.TookWelfare,
            SaveRequestId.E_WelfareBackCS, CNetMsgID.E_WelfareUpdate);

    /// <summary>Gives the reward of a step for all recharges.</summary>
    public bool GetWelfareAwardTotal(int step)
    {
        DayWelfareBackCS mine = dayWelfareBackCS;
        return TakeStep(mine.items, mine.totalRMB, mine.version, step, ItemLogIds.TookDayWelfare,
            SaveRequestId.E_DayWelfareBackCS, CNetMsgID.E_Day_WelfareUpdate);
    }

    [Promised]
    public bool GetAdWelfareAward(int step) =>
        TakeStep(adWelfareCS.items, adWelfareCS.totalRMB, 0, step, ItemLogIds.TookAdvertWelfare, SaveRequestId.E_AdWelfareBackCS, CNetMsgID.E_Ad_WelfareUpdate);

    /// <summary>Starts or changes the campaign as operators have set it.</summary>
    public void UpdateWelfare(bool force)
    {
        if (Campaign.Read(RemoteSetControl.Instance.GetWelfareHotCode()) is not { } campaign) return;
        WelfareBackCS mine = welfareBackCS;
        if (TakeCampaign(campaign, force, ref mine.version, ref mine.totalRMB, mine.items))
        {
            mine.start_date = campaign.Start;
            mine.end_date = campaign.End;
            mine.desc = campaign.Description;
        }
        SaveAndTell(SaveRequestId.E_WelfareBackCS, CNetMsgID.E_WelfareUpdate);
    }

    /// <summary>Starts or changes the rewards for all recharges as operators have set them.</summary>
    public void UpdateWelfareTotal()
    {
        if (Campaign.Read(RemoteSetControl.Instance.GetTotalWelfareHotCode()) is not { } campaign) return;
        DayWelfareBackCS mine = dayWelfareBackCS;
        if (TakeCampaign(campaign, force: false, ref mine.version, ref mine.totalRMB, mine.items))
        {
            mine.start_date = campaign.Start;
            mine.end_date = campaign.End;
            mine.desc = campaign.Description;
            if (mine.update_flag == 0)
            {
                // recharges from before this record existed, added once
                mine.totalRMB = uint.CreateSaturating(accountCS.totalRecharge);
                mine.update_flag = 1;
            }
        }
        SaveAndTell(SaveRequestId.E_DayWelfareBackCS, CNetMsgID.E_Day_WelfareUpdate);
    }

    /// <summary>Starts the steps of the adverts again, on a new day and when operators change them.</summary>
    public void UpdateAdWelfare(bool force)
    {
        if (closeDay) return;
        AdWelfareBackCS mine = adWelfareCS;
        mine.last_die_time = Now;
        LocalSave(SaveRequestId.E_AdWelfareBackCS);
        string code = RemoteSetControl.Instance.GetAdWelfareHotCode();
        if (code.Length == 0) return;
        GiveLeftRewards(mine.items, mine.totalRMB, 0, ItemLogIds.GotLeftAdvertWelfare);
        if (code == AccountMag.AdWelfareData && !force) return;
        if (code.Split('|') is not [var start, var text] || !Campaign.Runs(start, "9999-1-1") || Campaign.ReadSteps(text) is not { } steps) return;

        AccountMag.AdWelfareData = code;
        mine.version = 1;
        mine.totalRMB = 0;
        mine.items = steps;
        NotifyNet.Event.Fire(CNetMsgID.E_Ad_WelfareUpdate);
    }

    [Promised]
    public void CreatAdCacheData()
    {
        if (GetAdIsNull()) UpdateAdWelfare(true);
        NotifyNet.Event.Fire(CNetMsgID.E_Ad_WelfareUpdate);
    }

    /// <summary>Takes over a campaign and its steps. False when it runs already.</summary>
    /// <param name="total">Recharges during the campaign. A new one starts them at 0.</param>
    bool TakeCampaign(Campaign campaign, bool force, ref uint version, ref uint total, List<WelfareBackOneCS> steps)
    {
        if (campaign is { Version: not 0, IsNew: true } && !force && campaign.Version == version) return false;
        bool startsAnew = version == 0 || force || campaign.IsNew || campaign.Version != version;
        if (startsAnew)
        {
            GiveLeftRewards(steps, total, version, ItemLogIds.GotLeftWelfare);
            total = 0;
            steps.Clear();
        }
        version = campaign.Version;
        for (int i = 0; i < campaign.Steps.Count; i++)
        {
            WelfareBackOneCS step = campaign.Steps[i];
            if (i >= steps.Count) steps.Add(step);
            else
            {
                step.hasTake = steps[i].hasTake;
                steps[i] = step;
            }
        }
        return true;
    }

    /// <summary>Gives the rewards of steps that were reached but not taken.</summary>
    void GiveLeftRewards(List<WelfareBackOneCS> steps, uint total, uint version, uint logId)
    {
        List<RewardEntry> rewards = [];
        foreach (WelfareBackOneCS step in steps)
            if (total != 0 && total >= step.needRMB && step.hasTake == 0) rewards.AddRange(TakeRewards(step, total, version));
        Give(rewards, logId);
    }

    /// <summary>Gives the reward of a step. When it isn't reached or was taken, tells the player.</summary>
    bool TakeStep(List<WelfareBackOneCS> steps, uint total, uint version, int index, uint logId, SaveRequestId component, CNetMsgID notice)
    {
        WelfareBackOneCS? step = steps.ElementAtOrDefault(index);
        bool isReached = total >= step?.needRMB;
        if (step == null || !isReached || step.hasTake == 1)
        {
            AudioManager.Instance.PlaySound(Sounds.Refused);
            if (step != null) Tips.Send(isReached ? RefusalTexts.RewardIsTaken : RefusalTexts.RewardIsNotReached);
            return false;
        }
        Give(TakeRewards(step, total, version), logId);
        SaveAndTell(component, notice);
        return true;
    }

    /// <summary>Marks a step as taken and returns its rewards. With a version, the step is also listed for the player.</summary>
    List<RewardEntry> TakeRewards(WelfareBackOneCS step, uint total, uint version)
    {
        step.hasTake = 1;
        if (version != 0)
        {
            long taken = (long)GameUtil.DateToUnixSeconds(PlatformTime.Now);
            gameCfg.oldkey_rewards.Add(new() { order = version, money = step.needRMB, totalRMB = total, take_time = taken });
            LocalSave(SaveRequestId.E_GameCfgCS);
        }
        return [.. step.items.Where(item => item is { id: not 0, count: not 0 }).Select(item => new RewardEntry(item.id, item.count))];
    }

    /// <summary>Adds rewards and writes them into the log of items.</summary>
    void Give(List<RewardEntry> rewards, uint logId)
    {
        if (rewards.Count == 0) return;
        AddItems(rewards);
        RecordItemsAction(logId, rewards);
    }
}
