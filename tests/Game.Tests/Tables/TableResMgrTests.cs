/*
 * Tests the loading of tables, the look-up of rows, and what becomes of faulty rows and empty
 * cells. Tests that expect messages or silence add a local function to the static Log.Written and
 * remove it in a finally block, so a failure doesn't leave it behind. Faulty rows are written with
 * the serialiser and filled into separate tables.
 */
using ProtoBuf;

namespace Qelmarch.Game.Tests;

public class TableResMgrTests
{
    [Fact]
    public void Tables_load_without_messages()
    {
        var told = new List<string>();
        void Hear(LogLevel level, string text) => told.Add(text);
        Log.Written += Hear;
        try
        {
            // A table that can't be had counts as empty, just like one without rows.
            string[] empty =
                [.. TableResMgr.m_tablePathDict.Where(table => TableResMgr.GetTable(table.Key)?.Count() is null or 0).Select(table => table.Value.Asset)];
            Assert.Equal(["TexRes"], empty);
        }
        finally { Log.Written -= Hear; }
        Assert.Empty(told);
    }

    [Fact]
    public void Rows_are_found_by_id_and_by_place()
    {
        CRecordTable texts = TableResMgr.GetTable(TableIdx.cIdxPageValue)!;
        Assert.Equal("铜钱", TableResMgr.GetRecordById<TabPageValueData>(101)!.content);
        Assert.Equal("铜钱", ((TabPageValueData)texts.GetRecord(0)!).content);
        // Count is one past the last place: the answer is null, not an exception.
        Assert.Null(texts.GetRecord(texts.Count()));
        Assert.Null(TableResMgr.GetTable((TableIdx)3));
    }

    /// <summary>Scripts read columns that the rows don't convert from the record.</summary>
    [Fact]
    public void Rows_keep_their_records_for_scripts()
    {
        // GetFields without flags finds public fields only, so a record kept in a private one
        // would be reported here.
        IEnumerable<string> without = TableResMgr.m_tablePathDict.Values
            .Where(static table => table.Row != table.Record && !table.Row.GetFields().Any(field => field.FieldType == table.Record))
            .Select(static table => table.Asset);
        Assert.Equal(["PlayerRandomSkill"], without);
    }

    [Fact]
    public void Faulty_rows_are_logged_and_left_out()
    {
        TableEntry monsters = TableResMgr.m_tablePathDict[TableIdx.cIdxMonster];
        var written = new MemoryStream();
        // Of these six, the first 5 and 7 stay. The second 5, the drop text with an x and the
        // largest uint are each logged, while id 0 is left out without a message.
        Serializer.Serialize(written, new RecordList<ResMonsterInfo>
        {
            list =
            {
                new() { id = 5, name = "first" }, new() { id = 0 }, new() { id = 5, name = "second" },
                new() { id = 6, drop_id = "1;x;3" }, new() { id = uint.MaxValue }, new() { id = 7 },
            },
        });
        var told = new List<string>();
        // Only the first line of a message is compared, whatever follows it.
        void Hear(LogLevel level, string text) => told.Add(text.Split('\n')[0]);
        CRecordTable whole = new(TableIdx.cIdxMonster), cut = new(TableIdx.cIdxMonster);
        Log.Written += Hear;
        try
        {
            monsters.Fill(whole, written.ToArray());
            // Without its last byte the list breaks off inside the final record.
            monsters.Fill(cut, written.ToArray()[..^1]);
        }
        finally { Log.Written -= Hear; }

        Assert.Equal(["first", ""], whole.GetAllRecord().Select(row => ((ResMonsterData)row).monster_name));
        // One broken record costs the whole table: the rows before it aren't kept either.
        Assert.Equal(0, cut.Count());
        // The messages come in the order of the records, and the one for the cut table, filled
        // second, comes last. It names no id.
        Assert.Collection(told,
            text => Assert.Equal("加载表Monster时出现重复的资源ID：5", text),
            text => Assert.Contains("Monster 6: ", text),
            text => Assert.Contains("Monster 4294967295: ", text),
            text => Assert.StartsWith("Monster: ", text));
    }

    /// <summary>Rows of several tables with almost nothing in them.</summary>
    [Fact]
    public void Empty_cells_have_their_usual_values()
    {
        var island = new TabIslandLevelData(new() { id = 1 });
        Assert.Equal((1f, 1f, 1), (island.hp_rate, island.attr_rate, island.normal_star));

        var prop = new TabGameResData(new() { scale_y = 3, pos = "e_head" });
        // The height of 3 stands although no width is given, and "e_head" isn't taken as E_Head
        // but falls back to E_Body.
        Assert.Equal((1f, 3f, E_RolePos.E_Body), (prop.scale, prop.scale_y, prop.pos));
        Assert.Equal(2f, new TabGameResData(new() { scale = 2 }).scale_y);

        // A single number is no pair, so both rates stay at 1 and the 1.5 is ignored.
        Assert.Equal([1f, 1f], new ResTaskData(new() { normal_hp_rate = "1.5" }).hp_rate);
        Assert.Equal([.8f, 1.2f], new ResTaskData(new() { normal_hp_rate = "0.8;1.2" }).hp_rate);

        // The time of 3 becomes 3 * 60 = 180. The empty part after # and the herb "9;9", which
        // lacks a chance, are skipped.
        ResMapData map = new(new() { monster_time = 3, drop_area = "2", real_drop = "5;1;50#", herb_drop = "1;2;10#9;9#3;4;30" });
        Assert.Equal((180u, 2, 0, 1), (map.monster_time, map.drop_area_min, map.drop_area_max, map.dropList.Count));
        // Chances are laid end to end: 10 covers 0 to 10, and the 30 after it covers 10 to 40.
        Assert.Equal([new(1, 0, 10, 2), new(3, 10, 40, 4)], map.herb_Drop);

        Assert.Equal(0, new TabPurgatoryData(new() { drop_num = "2" }).minNum);

        // Without a reward text there is still an entry, with zeros, so callers needn't check for
        // null.
        RewardEntry noReward = new ResAchieveData(new() { type = "E_Online" }).rewards;
        Assert.Equal((0u, 0L), (noReward.id, noReward.count));
    }
}
