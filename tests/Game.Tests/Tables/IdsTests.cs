/*
 * Walks by reflection over the constants of the assembly that holds RefAttribute and looks up each
 * referenced number in the table its attribute names, so a constant without a row fails by type
 * and name.
 */
using System.Reflection;

namespace Qelmarch.Game.Tests;

public sealed class IdsTests
{
    /// <summary>A missing text shows its number, a missing value counts as 0, a missing sound is silence: nobody would notice.</summary>
    [Fact]
    public void Every_id_with_a_name_stands_in_its_table()
    {
        Dictionary<Type, TableIdx> tables = TableResMgr.Tables.ToDictionary(table => table.Value.Record, table => table.Key);
        // A private constant counts only with an attribute of its own; others fall back to the one
        // on their type.
        IEnumerable<string> missing =
            from type in typeof(RefAttribute).Assembly.GetTypes()
            from id in type.GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            where id.IsLiteral
            let reference = id.GetCustomAttribute<RefAttribute>() ?? (id.IsPrivate ? null : type.GetCustomAttribute<RefAttribute>())
            where reference != null && TableResMgr.GetTable(tables[reference.Record])!.FindItem(Convert.ToInt32(id.GetRawConstantValue())) == null
            select $"{type.Name}.{id.Name}";
        Assert.Empty(missing);
    }
}
