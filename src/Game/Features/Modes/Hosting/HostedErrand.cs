namespace Qelmarch.Game;

/// <summary>Where somebody can run for the player, in the order in which the account books it.</summary>
/// <param name="Refusal">Says what must be won by hand first.</param>
public sealed record HostedErrand(string Name, uint Ticket, uint Map, bool ToBoss, int Refusal)
{
    static readonly uint[] SecretMaps = [111119, 111120, 111132, 111125];
    const int FirstTreasure = 100420, FirstSecret = 100409, NeverClimbed = 100405;

    static CNetSys Account => CNetSys.Instance;

    public bool IsOpen => Refusal == NeverClimbed ? Account.roomCS.max_layer > 0 : ToBoss ? Account.GetMapEntry_BossClear(Map) : Account.GetMapEntry_Clear(Map);

    /// <summary>The tower lets everybody in once a day.</summary>
    public uint Most => Account.GetItemCount(Ticket) + (Refusal == NeverClimbed && Account.IsEL_free() ? 1u : 0);

    public static HostedErrand[] Of(ETrusteeshipType kind) => kind switch
    {
        ETrusteeshipType.Treasure =>
        [
            new("皱巴巴的", AppHelper.TreasureMapOne, MapSceneSys.Instance.GetTreasureMapIdByType(MapTypeEnum.E_Treasure1Map), false, FirstTreasure),
            new("抚平的", AppHelper.TreasureMapTwo, MapSceneSys.Instance.GetTreasureMapIdByType(MapTypeEnum.E_Treasure2Map), false, FirstTreasure + 1),
            new("裱好的", AppHelper.TreasureMapThree, MapSceneSys.Instance.GetTreasureMapIdByType(MapTypeEnum.E_Treasure3Map), false, FirstTreasure + 2),
        ],
        ETrusteeshipType.EndlessTower => [new("无尽塔", AppHelper.EndlessTowerTicket, MapSceneSys.EndlessTowerBossMapId, false, NeverClimbed)],
        _ =>
        [
            .. SecretMaps.SelectMany(static (map, i) => new[] { false, true }.Select(boss =>
                new HostedErrand((TableResMgr.GetRecordById<ResMapData>(map)?.data.name ?? "") + (boss ? "·首领" : ""),
                    i == 0 ? AppHelper.SecretMapTicket2 : AppHelper.SecretMapTicket, map, boss, FirstSecret + i))),
        ],
    };
}
