using System.Collections;
using System.Reflection;
using Qelmarch.Art;
using Qelmarch.Game;

namespace Qelmarch.Content.Tables;

/// <summary>Checks that every id in a table leads to an existing row, and every name to an existing asset or kind.</summary>
sealed class ReferenceLint
{
    /// <summary>Attributes of a field. They are kept, because asking the runtime at each cell would take most of the build's time.</summary>
    sealed record Column(FieldInfo Field, RefAttribute[] References, AssetAttribute? Asset, KindAttribute? Kind, bool IsControl, bool MayBeNone)
    {
        public static Column Of(FieldInfo field) => new(field,
            [.. field.GetCustomAttributes<RefAttribute>()], field.GetCustomAttribute<AssetAttribute>(), field.GetCustomAttribute<KindAttribute>(),
            field.IsDefined(typeof(ControlAttribute)), field.IsDefined(typeof(OrNoneAttribute)));
    }

    readonly Dictionary<Type, Column[]> columns = [];
    readonly Dictionary<Type, HashSet<uint>> ids;
    readonly string pages;
    readonly Faults faults;

    ReferenceLint(List<TableFile> tables, string pages, Faults faults)
    {
        this.pages = pages;
        ids = tables.ToDictionary(table => table.Entry.Record, table => table.Ids());
        this.faults = faults;
    }

    /// <param name="pages">Folder of the pages, because some columns name controls.</param>
    public static void Check(List<TableFile> tables, string pages, Faults faults)
    {
        var lint = new ReferenceLint(tables, pages, faults);
        foreach (TableFile table in tables)
            foreach (TableRow row in table.Rows) lint.Check(row.Record, (column, text) => faults.Add(table.File, row.Line, column, text));
    }

    /// <param name="idLeadsTo">Table of the record's id, when the list that holds the record names one.</param>
    void Check(object record, Action<string, string> report, RefAttribute? idLeadsTo = null)
    {
        foreach (Column column in ColumnsOf(record.GetType()))
        {
            string name = column.Field.Name;
            object value = column.Field.GetValue(record)!;
            if (value is IList list)
            {
                foreach (object item in list) Check(item, (member, text) => report($"{name}.{member}", text), column.References.SingleOrDefault());
                continue;
            }
            foreach (RefAttribute reference in idLeadsTo is not null && name == "id" ? [idLeadsTo] : column.References)
                foreach (string id in IdsIn(value, reference))
                    if (!Leads(id, reference)) report(name, $"{TableOf(reference)} has no row {id}");
            if (value is string text) CheckText(column, record, text, fault => report(name, fault));
            if (value is Enum kind && !Enum.IsDefined(kind.GetType(), kind) && !(column.MayBeNone && Convert.ToInt32(kind) == 0))
                report(name, $"{kind:D} is none of {RecordCell.Kinds(kind.GetType())}");
        }
    }

    /// <summary>Checks a text that names an asset, a control or a kind.</summary>
    void CheckText(Column column, object record, string text, Action<string> report)
    {
        if (column.Asset != null && text.Length > 0)
        {
            string asset = FullName(record, column.Asset, text);
            if (!Catalogue.Knows(asset)) report($"nobody can paint or play \"{asset}\"");
        }
        if (column.IsControl && !Pages.Have(pages, text)) report($"no page has a control \"{text}\"");
        if (column.Kind != null && (text.Length > 0 || column.Kind.Needed))
        {
            string[] kinds = Enum.GetNames(column.Kind.Kind);
            if (!kinds.Contains(text)) report($"\"{text}\" is none of {string.Join(", ", kinds)}");
        }
    }

    Column[] ColumnsOf(Type record) =>
        columns.TryGetValue(record, out Column[]? known) ? known : columns[record] = [.. record.GetFields().Select(Column.Of)];

    static string FullName(object record, AssetAttribute asset, string name)
    {
        if (asset.BundleColumn.Length == 0) return asset.Bundle.Length > 0 ? $"{asset.Bundle}/{name}" : name;
        object bundle = record.GetType().GetField(asset.BundleColumn)!.GetValue(record)!;
        return Catalogue.Join((string)bundle, name);
    }

    static IEnumerable<string> IdsIn(object value, RefAttribute reference)
    {
        if (value is not string text) return [value.ToString()!];
        char within = reference.Between == '#' ? ';' : '#';
        string[] entries = text.Split(reference.Between, StringSplitOptions.RemoveEmptyEntries);
        return entries.Select(entry => entry.Split(within).ElementAtOrDefault(reference.Part)?.Trim() ?? "");
    }

    static string TableOf(RefAttribute reference) => TableResMgr.m_tablePathDict.Values.First(table => table.Record == reference.Record).Asset;

    bool Leads(string text, RefAttribute reference)
    {
        if (!uint.TryParse(text, out uint id)) return false;
        if (id == reference.Except && id != 0) return true;
        if (id < reference.From) return id != 0 || !reference.Needed;
        return ids.TryGetValue(reference.Record, out HashSet<uint>? known) && known.Contains(id);
    }
}
