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
            Treasure(ModeTexts.CrumpledMap, AppHelper.TreasureMapOne, 0),
            Treasure(ModeTexts.SmoothedMap, AppHelper.TreasureMapTwo, 1),
            Treasure(ModeTexts.FramedMap, AppHelper.TreasureMapThree, 2),
        ],
        ETrusteeshipType.EndlessTower => [new("无尽塔", AppHelper.EndlessTowerTicket, MapSceneSys.EndlessTowerBossMapId, false, ModeTexts.NeverClimbed)],
        _ =>
        [
            .. MapIds.Sealed.SelectMany(static (map, i) => new[] { false, true }.Select(boss =>
                new HostedErrand(NameOf(map, boss), i == 0 ? AppHelper.SecretMapTicket2 : AppHelper.SecretMapTicket, map, boss,
                    ModeTexts.SecretNotOpened + i))),
        ],
    };

    static string NameOf(uint map, bool withBoss)
    {
        string name = TableResMgr.GetRecordById<ResMapData>(map)?.data.name ?? "";
        return withBoss ? GameUtil.GetText(ModeTexts.WithBoss, name) : name;
    }

    static HostedErrand Treasure(int name, uint ticket, int kind) =>
        new(GameUtil.GetText(name), ticket, MapIds.Treasure[kind], false, ModeTexts.TreasureNotWalked + kind);
}
