namespace Qelmarch.Game;

// Hosted runs: modes that are played while the player is away. Runs cost tickets and minutes of a daily allowance, take their
// time, and are paid out together.
public sealed partial class CNetSys
{
    public bool IsHosting(ETrusteeshipType kind) => BookingOf(kind).IsOn;

    /// <summary>Minutes that are left of the day's allowance.</summary>
    public int GetHostMinutes(ETrusteeshipType kind) => BookingOf(kind).Minutes;

    /// <summary>Seconds until the booked runs are done; 0 when none are booked.</summary>
    public long GetHostSecondsLeft(ETrusteeshipType kind)
    {
        Booking booking = BookingOf(kind);
        return booking.IsOn ? Math.Max(booking.Seconds - SecondsSince(booking.Start), 0) : 0;
    }

    public bool CanTakeHost(ETrusteeshipType kind) => IsHosting(kind) && GetHostSecondsLeft(kind) == 0;

    /// <summary>Minutes that runs take of the allowance.</summary>
    public long GetPlannedMinutes(ETrusteeshipType kind, params uint[] runs) =>
        HostedRun.MinutesOf(kind, runs, (uint)GetPermissionMonthCardType());

    /// <summary>Adds minutes to the day's allowance.</summary>
    public void AddHostTime(ETrusteeshipType kind, int minutes)
    {
        Booking booking = BookingOf(kind);
        booking.Minutes = booking.Minutes.Plus((uint)Math.Max(minutes, 0));
        TellHosting();
    }

    public bool BuyHostOneHour(ETrusteeshipType kind)
    {
        if (!ReduceMoney(ECoinType.Diamond, Value(PriceValues.HostingTime))) return Refuse(MissingTexts.Diamonds);
        AddHostTime(kind, GameUtil.GetControlValInt(HostingMinutes.Bought));
        return true;
    }

    /// <summary>Books runs of a kind.</summary>
    /// <param name="runs">
    /// Treasure maps: common, middle, high. Endless tower: one number. Secret maps: for each map the usual runs, then those to its boss.
    /// </param>
    public bool StartHost(ETrusteeshipType kind, params uint[] runs)
    {
        if (runs.Length != HostedRun.Of(kind).Length) return false;
        if (Array.TrueForAll(runs, static run => run == 0))
        {
            return Refuse(kind switch
            {
                ETrusteeshipType.Treasure => RefusalTexts.NoMapsChosen,
                ETrusteeshipType.EndlessTower => RefusalTexts.NoEndlessTowerRuns,
                _ => RefusalTexts.NoSecretRunsChosen,
            });
        }

        bool free = kind == ETrusteeshipType.EndlessTower && IsEL_free();
        List<RewardEntry> tickets = HostedRun.TicketsFor(kind, runs, free);
        if (tickets.Find(ticket => AmountOf(ticket.id) < (ulong)ticket.count) is { } missing) return RefuseTicket(missing.id);
        Booking booking = BookingOf(kind);
        if (booking.IsOn) return false;
        long minutes = GetPlannedMinutes(kind, runs);
        if (booking.Minutes < minutes) return Refuse(MissingTexts.HostedMinutes);

        booking.Start = Now;
        booking.Seconds = 0u.Plus((ulong)minutes * 60);
        booking.IsOn = true;
        booking.Minutes -= (int)minutes;
        SetHostedRuns(kind, runs);
        if (free) TryUseEL_free();
        ReduceItems([.. tickets.Select(ticket => new KeyPairVal(ticket.id, (uint)ticket.count))]);
        TellHosting();
        return true;
    }

    /// <summary>Gives the rewards of finished runs and shows them on the result page.</summary>
    /// <param name="read">Called when the result page is closed.</param>
    public bool EndHost(ETrusteeshipType kind, Action<bool>? read = null)
    {
        if (!IsHosting(kind)) return false;
        if (!CanTakeHost(kind)) return Refuse(RefusalTexts.RunsGoOn);
        uint[] runs = GetHostedRuns(kind);
        switch (kind)
        {
            case ETrusteeshipType.Treasure: Winnings.SweepDrop_Treasure((int)runs[0], (int)runs[1], (int)runs[2]); break;
            case ETrusteeshipType.EndlessTower: Winnings.SweepDrop_EL((int)runs[0]); break;
            case ETrusteeshipType.SecretMap:
                Winnings.SweepDrop_Explore([.. runs.Chunk(2).Select(static map => ((int)(map[0] + map[1]), (int)map[1]))]);
                break;
        }
        BookingOf(kind).IsOn = false;
        SetHostedRuns(kind, new uint[runs.Length]);
        TellHosting();
        ulong count = (ulong)runs.Sum(static run => run);
        if (kind == ETrusteeshipType.Treasure) TriggerDaily(AchieveEnum.E_ChallengeTreasureMap, count);
        if (kind == ETrusteeshipType.SecretMap) TriggerDaily(AchieveEnum.E_ChallengeSecretMap, count);
        Notify.Event.Fire(GameMsgID.E_RewardsReady, new NotifyRewards(read));
        return true;
    }

    /// <summary>Shortens the wait for booked runs, for diamonds.</summary>
    public bool ReduceHostTime(ETrusteeshipType kind)
    {
        if (GetHostSecondsLeft(kind) == 0) return false;
        if (!ReduceMoney(ECoinType.Diamond, Value(PriceValues.HostingHaste))) return Refuse(MissingTexts.DiamondsToHurry);
        Booking booking = BookingOf(kind);
        uint less = Value(HostingMinutes.Bought) * 60;
        booking.Seconds = booking.Seconds > less ? booking.Seconds - less : 1;
        TellHosting();
        return true;
    }

    /// <summary>Sets the allowance of a new day. Minutes that were left are lost.</summary>
    void RefreshOfflineHost()
    {
        uint card = (uint)GetPermissionMonthCardType();
        foreach (ETrusteeshipType kind in Enum.GetValues<ETrusteeshipType>()) BookingOf(kind).Minutes = HostedRun.MinutesOfDay(kind, card);
        TellHosting();
    }

    /// <summary>Tells the player which ticket is missing.</summary>
    static bool RefuseTicket(uint ticket) => ticket switch
    {
        AppHelper.EndlessTowerTicket => Refuse(MissingTexts.EndlessTowerTickets),
        AppHelper.SecretMapTicket2 => Refuse(MissingTexts.FirstSecretMapKeys),
        AppHelper.SecretMapTicket => Refuse(MissingTexts.SecretMapKeys),
        AppHelper.SecretMapTicketWash => Refuse(MissingTexts.BossTickets),
        _ => Refuse(MissingTexts.NamedItem, GameUtil.GetItemName(ticket)),
    };

    static long SecondsSince(long start) => (long)(PlatformTime.Now - DateTime.FromBinary(start)).TotalSeconds;

    static void TellHosting()
    {
        LocalSave(SaveRequestId.E_GrowUpWelfCs);
        NotifyNet.Event.Firedelay(CNetMsgID.E_Host_OfflineUpdate);
    }
}
