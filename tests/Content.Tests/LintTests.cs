using Qelmarch.Content.Tables;

namespace Qelmarch.Content.Tests;

/// <summary>Breaks single cells of the real tables; the lint has to find each and name its place.</summary>
public sealed class LintTests : IDisposable
{
    readonly TablesCopy tables = new();

    public void Dispose() => tables.Dispose();

    [Fact]
    public void Lint_reports_all_broken_cells_at_once()
    {
        (string Table, int Line, string Column, string Cell, string Fault)[] breaks =
        [
            ("Achieve", 3, "type", "E_Kill", "\"E_Kill\" is none of E_GetMine, "),
            ("Buff", 3, "effect", "", "the buff does nothing"),
            ("Drop", 2, "drop_area", "4;9", "only 0"),
            ("GameRes", 3, "name", "nobody@fx", "nobody can paint or play"),
            ("Guide", 3, "func", "uitask/uitaskpage/Door", "no page has a control"),
            ("HeroTypeGrow", 2, "type_rate", "100#100", "2 values instead of 10"),
            ("Item", 9, "id", "20064", "this hero has no looks"),
            ("Item", 10, "chip_id", "21003", "the chip_id of 21003 must lead back here"),
            ("Item", 200, "type", "1", "EquipAttr needs a row of this number, too"),
            ("Item", 507, "shop_type", "1", "the merchant needs coin, count and price"),
            ("Item", 512, "sub_type", "17", "ShopItem needs a row of this number, too"),
            ("Item", 513, "sub_type", "20", "DuskfangUp needs a row of this number, too"),
            ("Map", 2, "real_drop", "10101;1", "\"10101;1\" is no drop"),
            ("Map", 3, "map_type", "12", "12 is none of 1 E_NormalMap, "),
            ("Monster", 3, "battle_list", "22062;4;x", "\"x\" is no whole number"),
            ("Monster", 4, "drop_id", "99;1;5", "Drop has no row 99"),
            ("Monster", 5, "battle_list", "22063;1#99;2", "Hero has no row 99"),
            ("Monster", 6, "id", "1204", "another row has this id"),
            ("Monster", 7, "level", "555", "MonsterAttr has no row 555"),
            ("PageValue", 1, "content", "text", "has no such column"),
            ("ShopItem", 3, "sellcount", "", "the mall needs at least 1"),
            ("Skill", 2, "desc", "{4}%", "more numbers than buffs"),
            ("Skill", 3, "skill_pos", "", "0 is none of 1 Own, "),
            ("Skill", 5, "desc", "{1}%", "without {0}"),
            ("Skill", 4, "lock_type", "x", "\"x\" is none of 0 None, "),
        ];
        foreach (var (table, line, column, cell, _) in breaks) tables.Write(table, line, column, cell);
        tables.Write("ControlVal", 2, "id", "100");
        tables.Write("Buff", 5, "id", "99");
        tables.Write("Map", 4, "id", "99");
        tables.Write("Npc", 10, "id", "30199");
        tables.Write("HeroAttr", 3, "id", "30001");

        List<Fault> found = Compile();

        foreach (var (table, line, _, _, text) in breaks)
            Assert.Contains(found, fault => fault.File.EndsWith(table + ".csv") && fault.Line == line && fault.Text.Contains(text));
        Assert.Contains(found, fault => fault.Text == "the game needs a row 101: Calculator.OuterForce");
        Assert.Contains(found, fault => fault.Text == "the game needs a row 111007: WorldMapSys.Maps");
        Assert.Contains(found, fault => fault.Text == "the game needs a row 10003: BuffIds.Sour");
        Assert.Contains(found, fault => fault.Text == "the map has person 30101, the tables don't");
        Assert.Contains(found, fault => fault.Text == "HeroAttr needs a row of this number, too");
    }

    [Fact]
    public void Buffs_need_no_effect_when_they_end_others_or_skills_wait_for_them()
    {
        tables.Write("Buff", 4, "effect", "");
        tables.Write("Buff", 4, "clear_list", "10001");
        tables.Write("Buff", 8, "effect", "");
        tables.Write("Skill", 2, "buffLst", "1;10031;1;10;;;;3;;;;;;;10006");
        Assert.Empty(Compile());
    }

    [Fact]
    public void Lint_reports_missing_and_unknown_tables()
    {
        File.Move(Path.Combine(tables.Folder, "TexRes.csv"), Path.Combine(tables.Folder, "Texres2.csv"));
        Assert.Equal(["this table is missing", "the game has no such table"], Compile().Select(fault => fault.Text));
    }

    [Fact]
    public void Compiler_refuses_texts_in_another_encoding_than_utf_8()
    {
        File.WriteAllBytes(Path.Combine(tables.Folder, "Npc.csv"), [.. "id,name\n1,"u8, 0xB4, 0xDE]);
        File.WriteAllBytes(Path.Combine(tables.Folder, ".DS_Store"), [0xFF]);   // macOS puts one into each folder
        var faults = new Faults();
        Compiler.Run(tables.Folder, tables.Folder, faults);
        Assert.Equal(2, Assert.Single(faults).Line);
    }

    List<Fault> Compile()
    {
        var faults = new Faults();
        TableFolder.Compile(tables.Folder, TablesCopy.Pages, faults);
        return [.. faults];
    }
}
