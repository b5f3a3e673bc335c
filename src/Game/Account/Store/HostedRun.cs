namespace Qelmarch.Game.Account;

/// <summary>A run that can be booked, with what it costs. The control value after <c>MinutesId</c> holds with a month card.</summary>
readonly record struct HostedRun(uint MinutesId, uint Ticket, bool IsBoss = false)
{
    static readonly HostedRun[] Treasure =
    [
        new(HostingMinutes.CommonMap, AppHelper.TreasureMapOne),
        new(HostingMinutes.MiddleMap, AppHelper.TreasureMapTwo),
        new(HostingMinutes.HighMap, AppHelper.TreasureMapThree),
    ];

    static readonly HostedRun[] Tower = [new(HostingMinutes.Tower, AppHelper.EndlessTowerTicket)];

    /// <summary>For each secret map the usual run, then the one to its boss.</summary>
    static readonly HostedRun[] Secret =
    [
        .. new[] { AppHelper.SecretMapTicket2, AppHelper.SecretMapTicket, AppHelper.SecretMapTicket, AppHelper.SecretMapTicket }.SelectMany(
            static ticket => (HostedRun[])[new(HostingMinutes.SecretMap, ticket), new(HostingMinutes.SecretMapBoss, ticket, IsBoss: true)]),
    ];

    /// <summary>Runs of a kind, in the order in which they are booked.</summary>
    public static HostedRun[] Of(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure => Treasure,
        ETrusteeshipType.EndlessTower => Tower,
        _ => Secret,
    };

    /// <summary>Minutes that runs take.</summary>
    /// <param name="card">Month card of the player: 0 for none, 1 or 2.</param>
    public static long MinutesOf(ETrusteeshipType kind, uint[] runs, uint card)
    {
        long minutes = 0;
        for (int i = 0; i < runs.Length; i++) minutes += (long)GameUtil.GetControlValInt(Of(kind)[i].MinutesId + card) * runs[i];
        return minutes;
    }

    /// <summary>Price of runs in tickets, each kind once. The first one that is missing is named to the player.</summary>
    /// <param name="free">True when one run needs no ticket.</param>
    public static List<RewardEntry> TicketsFor(ETrusteeshipType kind, uint[] runs, bool free)
    {
        List<RewardEntry> tickets = [];
        long bosses = 0;
        foreach ((HostedRun run, uint count) in Of(kind).Zip(runs))
        {
            if (tickets.Find(ticket => ticket.id == run.Ticket) is not { } price) tickets.Add(price = new(run.Ticket, free ? -1 : 0));
            price.count += count;
            if (run.IsBoss) bosses += count;
        }
        if (bosses > 0) tickets.Add(new(AppHelper.SecretMapTicketWash, bosses * GameUtil.GetControlValInt(PriceValues.TicketsForBoss)));
        return tickets;
    }
}
