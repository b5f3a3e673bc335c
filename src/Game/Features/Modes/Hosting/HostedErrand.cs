namespace Qelmarch.Game;

/// <summary>A place that can be walked for the player. The account counts runs in the order of <see cref="Of"/>.</summary>
/// <param name="Ticket">Item that each run costs.</param>
/// <param name="ToBoss">True when the run also fights the map's leader.</param>
/// <param name="Refusal">Text that says what the player has to win himself first.</param>
public sealed record HostedErrand(string Name, uint Ticket, uint Map, bool ToBoss, int Refusal)
{
    static CNetSys Account => CNetSys.Instance;

    bool IsTower => Map == MapSceneSys.EndlessTowerBossMapId;

    public bool IsOpen => IsTower ? Account.roomCS.max_layer > 0 : ToBoss ? Account.GetMapEntry_BossClear(Map) : Account.GetMapEntry_Clear(Map);

    /// <summary>Runs that the player can pay. The first climb of a day needs no ticket.</summary>
    public uint Most => Account.GetItemCount(Ticket) + (IsTower && Account.IsEL_free() ? 1u : 0);

    public static HostedErrand[] Of(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure =>
        [
            Treasure("皱巴巴的", AppHelper.TreasureMapOne, 0),
            Treasure("抚平的", AppHelper.TreasureMapTwo, 1),
            Treasure("裱好的", AppHelper.TreasureMapThree, 2),
        ],
        ETrusteeshipType.EndlessTower => [new("无尽塔", AppHelper.EndlessTowerTicket, MapSceneSys.EndlessTowerBossMapId, false, ModeTexts.NeverClimbed)],
        _ =>
        [
            .. MapSceneSys.SecretMaps.SelectMany(static (map, i) => new[] { false, true }.Select(boss =>
                new HostedErrand((TableResMgr.GetRecordById<ResMapData>(map)?.data.name ?? "") + (boss ? "·首领" : ""),
                    i == 0 ? AppHelper.SecretMapTicket2 : AppHelper.SecretMapTicket, map, boss, ModeTexts.SecretNotOpened + i))),
        ],
    };

    static HostedErrand Treasure(string name, uint ticket, int kind) =>
        new(name, ticket, MapSceneSys.TreasureMaps[kind], false, ModeTexts.TreasureNotWalked + kind);
}
