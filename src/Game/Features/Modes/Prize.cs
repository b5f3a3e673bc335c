/*
 * Finds the next item worth fighting for in a mode and names the place where it waits. Most of the
 * static properties turn a mode's data into pairs of item and place, and Next picks from them;
 * OfTower builds its prize directly. Null means that nothing is left to win.
 */
namespace Qelmarch.Game;

/// <summary>What a mode has that is nowhere else, and how far one has to come for it.</summary>
readonly record struct Prize(uint Thing, string Place)
{
    static CNetSys Account => CNetSys.Instance;

    public string Name => GameUtil.GetItemName(Thing);

    public override string ToString() => $"{Place}的{Name}：{ItemSections.EffectOf(new(Thing, 1))}";

    public static Prize? OfIsland => HeroIslandSys.NextGift is var (thing, level) ? Next([(thing, $"{level}层")]) : null;

    public static Prize? OfHalls => Next(TableResMgr.All<TabMapCopyExpData>().Select(static hall =>
        (MapExpSys.GiftOf(hall), TableResMgr.GetRecordById<ResMapData>(hall.tab_data.map_id)!.data.name[^1..] + "馆")));

    public static Prize? OfFire
    {
        get
        {
            // Stages below this one are named as this one. With EasyStoves at 4, an item found at
            // stage 2 is shown as 5星.
            uint first = Account.EasyStoves + 1;
            return Next(TableResMgr.All<TabPurgatoryData>().Select(stage =>
                (Account.KeepsakeIn([stage.tab_data.exp_drop]), $"{Math.Max(stage.tab_data.id, first)}星")));
        }
    }

    public static Prize? OfFog
    {
        get
        {
            uint first = Account.FirstFloor;   // what lay below it waits there
            return Next(TableResMgr.All<TabBattleGroundData>().Select(floor =>
                (Account.KeepsakeIn(floor.reward.Select(static group => group.id)), $"{Math.Max(floor.data.id, first)}层")));
        }
    }

    public static Prize? OfTower => TowerGate.Gift is var (floor, thing) ? new(thing, $"{floor}层") : null;

    /// <summary>
    /// The order of the pairs decides, and item 0 means no gift. If all are 0, FirstOrDefault gives
    /// a default pair, which the pattern turns into null.
    /// </summary>
    static Prize? Next(IEnumerable<(uint Thing, string Place)> way) => way.FirstOrDefault(static one => one.Thing != 0) is { Thing: not 0 } next
        ? new(next.Thing, next.Place) : null;
}
