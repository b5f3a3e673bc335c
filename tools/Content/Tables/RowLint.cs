using System.Text.RegularExpressions;
using Qelmarch.Art;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Content.Tables;

/// <summary>Checks every row by loading it as the game does, and by trying out its random rewards.</summary>
static partial class RowLint
{
    /// <summary>Lowest chance that a random reward may have to fit its limits in one attempt. Below it the game would give up.</summary>
    const double RarestRoll = .02;

    public static void Check(List<TableFile> tables, Dictionary<string, byte[]> assets, Faults faults)
    {
        TableResMgr.Source = new InMemory(assets);
        HashSet<uint> awaited = [.. tables.SelectMany(static table => table.Rows).SelectMany(AwaitedBy)];
        HashSet<(uint Id, uint Chips)> items = [.. tables.SelectMany(static table => table.Rows).Select(static row => row.Record).OfType<ResItemInfo>()
            .Select(static item => (item.id, item.chip_id))];
        foreach (TableFile table in tables)
        {
            var loaded = new CRecordTable(default);
            foreach (TableRow row in table.Rows)
            {
                try
                {
                    if (!table.Entry.Add(loaded, row.Record)) faults.Add(table.File, row.Line, "id", "another row has this id");
                    else if (loaded.Count() > 0) CheckRoll(table, row, loaded.GetRecord(loaded.Count() - 1)!, faults);
                    CheckLength(table, row, faults);
                    if (row.Record is ResSkillInfo skill) CheckNumbers(table, row, skill, faults);
                    CheckUse(table, row, awaited, faults);
                    if (row.Record is ResItemInfo item) CheckChips(table, row, item, items, faults);
                }
                catch (CellException fault) { faults.Add(table.File, row.Line, ColumnWith(fault.Part, row.Record), fault.Message); }
                catch (Exception fault) { faults.Add(table.File, row.Line, "", fault.Message); }
            }
        }
    }

    static void CheckNumbers(TableFile table, TableRow row, ResSkillInfo skill, Faults faults)
    {
        MatchCollection holes = Hole().Matches(skill.desc);
        if (holes.Any(hole => hole.Value[1] - '0' >= skill.buffLst.Count)) faults.Add(table.File, row.Line, "desc", "more numbers than buffs");
        if (holes.Count > 0 && !skill.desc.Contains("{0}")) faults.Add(table.File, row.Line, "desc", "without {0} no number is filled in");
    }

    /// <summary>A placeholder like {0} in a text.</summary>
    [GeneratedRegex(@"\{\d\}")]
    private static partial Regex Hole();

    static string ColumnWith(string part, object record) =>
        record.GetType().GetFields().FirstOrDefault(field => field.GetValue(record) is string cell && cell.Contains(part))?.Name ?? "";

    /// <summary>Reports lists that are too short where each place has a meaning of its own.</summary>
    static void CheckLength(TableFile table, TableRow row, Faults faults)
    {
        (string column, int count, int needed) = row.Record switch
        {
            ResHeroAttrInfo hero => ("attr", hero.attr.Count, 11),
            ResHeroTypeGrowInfo kind => ("type_rate", kind.type_rate.Count, 10),
            ResHeroAttrStarGrowInfo kind => ("attackValue", Math.Min(kind.attackValue.Count, kind.defValue.Count), 10),
            _ => ("", 0, 0),
        };
        if (count < needed) faults.Add(table.File, row.Line, column, $"{count} values instead of {needed}");
    }

    /// <summary>Buffs that a skill's targets must have already.</summary>
    static IEnumerable<uint> AwaitedBy(TableRow row) => row.Record is ResSkillInfo skill ? skill.buffLst.Select(static buff => buff.tgt_state) : [];

    /// <summary>Reports rows that players would see, but that do nothing.</summary>
    /// <param name="awaited">Buffs for which skills wait. They need no effect of their own.</param>
    static void CheckUse(TableFile table, TableRow row, HashSet<uint> awaited, Faults faults)
    {
        (string column, string fault) = row.Record switch
        {
            ResBuffInfo buff when !BuffKinds.DoesSomething(buff) && !awaited.Contains(buff.id) =>
                ("effect", "the buff does nothing: it needs an effect here or code in BuffKinds"),
            ResShopItemInfo { onsale: YesNo.Yes, cost: > 0, sellcount: 0 } => ("sellcount", "the mall needs at least 1 to sell it"),
            ResItemInfo { shop_type: not 0 } and ({ shop_coin_type: 0 } or { shop_count: 0 } or { price_buy: 0 }) =>
                ("shop_type", "the merchant needs coin, count and price to sell it"),
            ResItemInfo { shop_type_two: not 0 } and ({ shop_coin_type_two: 0 } or { shop_count_two: 0 } or { price_buy_two: 0 }) =>
                ("shop_type_two", "the merchant needs coin, count and price to sell it"),
            _ => ("", ""),
        };
        if (fault != "") faults.Add(table.File, row.Line, column, fault);
    }

    /// <summary>Reports heroes and blades that would give the chips of another one, and heroes without a picture.</summary>
    static void CheckChips(TableFile table, TableRow row, ResItemInfo item, HashSet<(uint Id, uint Chips)> items, Faults faults)
    {
        if (item.chip_id == 0 || item.sub_type is not (ItemType.E_Hero or ItemType.E_Duskfang)) return;
        if (!items.Contains((item.chip_id, item.id))) faults.Add(table.File, row.Line, "chip_id", $"the chip_id of {item.chip_id} must lead back here");
        if (item.type == ItemType.E_Hero && !Catalogue.Knows($"card/{item.quality:D}/{item.id}"))
            faults.Add(table.File, row.Line, "id", "this hero has no looks in src/Art/Actors");
    }

    static void CheckRoll(TableFile table, TableRow row, object made, Faults faults)
    {
        (string column, List<DropItem> drops, int least, int most) = made switch
        {
            ResDropData group => ("drop_area", group.drop, group.drop_area_min, group.drop_area_max),
            ResMapData map => ("drop_area", map.dropList, map.drop_area_min, map.drop_area_max),
            TabBattleGroundData stage => ("drop_area", stage.dropList, stage.drop_area_min, stage.drop_area_max),
            TabPurgatoryData stage => ("drop_num", stage.dropList, stage.minNum, stage.maxNum),
            _ => ("", [], 0, 0),
        };
        double chance = ChanceOf(drops, least, most);
        if (chance < RarestRoll) faults.Add(table.File, row.Line, column, $"only {chance:P2} of all rolls give {least} to {most} things");
    }

    /// <summary>Chance that between `least` and `most` of the entries are drawn.</summary>
    static double ChanceOf(List<DropItem> drops, int least, int most)
    {
        double[] hits = new double[drops.Count + 1];
        hits[0] = 1;
        foreach (DropItem drop in drops)
        {
            double rate = Math.Clamp(drop.rate / 100, 0, 1);
            for (int i = drops.Count; i > 0; i--) hits[i] = hits[i] * (1 - rate) + hits[i - 1] * rate;
            hits[0] *= 1 - rate;
        }
        return hits.Where((_, count) => count >= least && count <= most).Sum();
    }

    sealed class InMemory(Dictionary<string, byte[]> assets) : IAssetSource
    {
        public byte[]? Read(string bundle, string name) => assets.GetValueOrDefault(name);
        public IEnumerable<string> Names(string bundle) => assets.Keys;
    }
}
