namespace Qelmarch.Game;

/// <summary>A run that the page of hosted runs offers. The account counts runs in the order of <see cref="Of"/>.</summary>
/// <param name="Refusal">Text that says what the player has to win first.</param>
sealed record HostedRunOffer(string Name, HostedRun Run, int Refusal)
{
    static CNetSys Account => CNetSys.Instance;

    bool IsEndlessTower => Run.Map == ModeMaps.HeartDemon;

    /// <summary>True when the player has won the map, which opens it for hosted runs.</summary>
    public bool IsOpen
    {
        get
        {
            if (IsEndlessTower) return Account.roomCS.max_layer > 0;
            return Run.IsBoss ? Account.GetMapEntry_BossClear(Run.Map) : Account.GetMapEntry_Clear(Run.Map);
        }
    }

    /// <summary>Runs that the player can pay. The first run of a day through the endless tower needs no ticket.</summary>
    public uint MostRuns => Account.GetItemCount(Run.Ticket) + (IsEndlessTower && Account.IsEL_free() ? 1u : 0);

    public static HostedRunOffer[] Of(ETrusteeshipType kind) =>
    [
        .. HostedRun.Of(kind).Select((run, i) => kind switch
        {
            ETrusteeshipType.Treasure => new(GameUtil.GetText(ModeTexts.FirstTreasure + i), run, ModeTexts.TreasureNotWalked + i),
            ETrusteeshipType.EndlessTower => new(GameUtil.GetText(ModeTexts.EndlessTower), run, ModeTexts.NeverClimbed),
            _ => new HostedRunOffer(NameOf(run), run, ModeTexts.SecretNotOpened + i / 2),   // two runs for each secret map
        }),
    ];

    static string NameOf(HostedRun run)
    {
        string name = TableResMgr.GetRecordById<ResMapData>(run.Map)?.data.name ?? "";
        return run.IsBoss ? GameUtil.GetText(ModeTexts.WithBoss, name) : name;
    }
}
