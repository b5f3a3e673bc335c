namespace Qelmarch.Game;

/// <summary>A run that can be booked, with what it costs. The control value after <c>MinutesId</c> holds with a month card.</summary>
/// <param name="Ticket">Item that each run costs.</param>
/// <param name="IsBoss">True when the run also fights the map's boss.</param>
readonly record struct HostedRun(uint Map, uint Ticket, uint MinutesId, bool IsBoss = false)
{
    static readonly HostedRun[] Treasure =
    [
        new(ModeMaps.Treasure[0], AppHelper.TreasureMapOne, HostingMinutes.CommonMap),
        new(ModeMaps.Treasure[1], AppHelper.TreasureMapTwo, HostingMinutes.MiddleMap),
        new(ModeMaps.Treasure[2], AppHelper.TreasureMapThree, HostingMinutes.HighMap),
    ];

    static readonly HostedRun[] EndlessTower = [new(ModeMaps.HeartDemon, AppHelper.EndlessTowerTicket, HostingMinutes.EndlessTower)];

    /// <summary>For each secret map the usual run, then the one to its boss.</summary>
    static readonly HostedRun[] Secret =
    [
        .. ModeMaps.Secret.SelectMany(static (map, i) =>
        {
            uint ticket = i == 0 ? AppHelper.SecretMapTicket2 : AppHelper.SecretMapTicket;
            return (HostedRun[])[new(map, ticket, HostingMinutes.SecretMap), new(map, ticket, HostingMinutes.SecretMapBoss, IsBoss: true)];
        }),
    ];

    /// <summary>Runs of a kind, in the order in which they are booked.</summary>
    public static HostedRun[] Of(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure => Treasure,
        ETrusteeshipType.EndlessTower => EndlessTower,
        _ => Secret,
    };

    /// <summary>Minutes of a day for a kind of run.</summary>
    /// <param name="card">Month card of the player: 0 for none, 1 or 2.</param>
    public static int MinutesOfDay(ETrusteeshipType kind, uint card)
    {
        int minutes = GameUtil.GetControlValInt(HostingMinutes.OfDay);
        if (card == 0) return minutes;
        uint firstOfKind = HostingMinutes.MoreForCards + 2 * (uint)(kind - 1);   // a value for each card
        return minutes + GameUtil.GetControlValInt(firstOfKind + card - 1);
    }

    /// <summary>Minutes that runs take.</summary>
    /// <param name="card">Month card of the player: 0 for none, 1 or 2.</param>
    public static long MinutesOf(ETrusteeshipType kind, uint[] runs, uint card)
    {
        long minutes = 0;
        for (int i = 0; i < runs.Length; i++) minutes += (long)GameUtil.GetControlValInt(Of(kind)[i].MinutesId + card) * runs[i];
        return minutes;
    }

    /// <summary>Price of runs in tickets, each kind once.</summary>
    /// <param name="free">True when one run needs no ticket.</param>
    public static List<RewardEntry> TicketsFor(ETrusteeshipType kind, uint[] runs, bool free)
    {
        List<RewardEntry> tickets = [];
        foreach ((HostedRun run, uint count) in Of(kind).Zip(runs))
        {
            RewardEntry? price = tickets.Find(ticket => ticket.id == run.Ticket);
            if (price == null)
            {
                price = new(run.Ticket, free ? -1 : 0);
                tickets.Add(price);
            }
            price.count += count;
        }
        long forBosses = BossTicketsFor(kind, runs);
        if (forBosses > 0) tickets.Add(new(AppHelper.SecretMapTicketWash, forBosses));
        return tickets;
    }

    /// <summary>Tickets that runs to bosses cost, besides the usual ones.</summary>
    public static long BossTicketsFor(ETrusteeshipType kind, uint[] runs) =>
        Of(kind).Zip(runs).Where(static run => run.First.IsBoss).Sum(static run => run.Second) * GameUtil.GetControlValInt(PriceValues.TicketsForBoss);
}
