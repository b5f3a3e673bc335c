using System.Collections;

namespace Qelmarch.Content;

/// <summary>Written the way that builds and editors understand: a click leads to the line.</summary>
public sealed record Fault(string File, int Line, string Column, string Text)
{
    public override string ToString() => $"{File}({Line}): error {(Column.Length > 0 ? Column : "CONTENT")}: {Text}";
}

/// <summary>Everything that is wrong, so that it can be mended in one go.</summary>
public sealed class Faults : IEnumerable<Fault>
{
    readonly List<Fault> all = [];

    public void Add(string file, int line, string column, string text) => all.Add(new(file, line, column, text));

    public IEnumerator<Fault> GetEnumerator() => all.OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
