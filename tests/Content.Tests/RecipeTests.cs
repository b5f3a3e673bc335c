/*
 * Guards the agreement between the recipes and the tables they fill. One cell in each listed table
 * is spoiled in a temporary copy, RecipeBook writes its columns into that copy, and afterwards
 * Changed must report no table. A difference means that recipes and tables have drifted apart.
 */
using Qelmarch.Content.Recipes;

namespace Qelmarch.Content.Tests;

public class RecipeTests
{
    /// <summary>Fails after a curve was changed without running "recipes", and after somebody edited what a recipe computes.</summary>
    [Fact]
    public void Recipes_write_the_tables_as_they_stand()
    {
        using var tables = new TablesCopy();
        (string Table, int Line, string Column, string Cell)[] spoiled =
        [
            ("Acupoint", 60, "open", "1"),
            ("BattleGround", 9, "battle_level", "1"),
            ("Drop", 60, "drop", "1;1;1"),
            ("EquipAttr", 60, "attr", "1;1"),
            ("Gem", 60, "attr", "5;1"),
            ("HeroExp", 60, "hero_exp", "1"),
            ("IslandLevel", 60, "normal_hp", "1"),
            ("Item", 300, "price_sell", "1"),
            ("ItemComp", 60, "cost_num", "1"),
            ("Map", 2, "herb_drop", ""),
            ("Monster", 60, "gold", "1"),
            ("MonsterAttr", 60, "hp", "1"),
            ("Purgatory", 3, "monster_level", "1"),
            ("Skill", 58, "lock_limit", "1"),
            ("Task", 60, "exp", "1"),
        ];
        foreach (var (table, line, column, cell) in spoiled) tables.Write(table, line, column, cell);
        // Shows that each spoiled cell really differs, since a value equal to the real one would
        // test nothing. The list above must stay in ordinal order of file names: "Item.csv" comes
        // before "ItemComp.csv", because '.' sorts below 'C'.
        Assert.Equal(spoiled.Select(cell => cell.Table + ".csv"), tables.Changed().Order(StringComparer.Ordinal));

        var set = new TableSet(tables.Folder);
        RecipeBook.Write(set);
        set.Save();

        string[] changed = [.. tables.Changed()];
        Assert.True(changed is [], $"{string.Join(", ", changed)}: content/README.md, \"Columns that follow a curve\"");
    }
}
