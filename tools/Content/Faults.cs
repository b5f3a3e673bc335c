using System.Collections;

namespace Qelmarch.Content;

/// <summary>A fault in a content file, written in the form that editors turn into a link to the line.</summary>
public sealed record Fault(string File, int Line, string Column, string Text)
{
    public override string ToString() => $"{File}({Line}): error {(Column.Length > 0 ? Column : "CONTENT")}: {Text}";
}

/// <summary>All faults of a build. They are collected, so that one build reports all of them.</summary>
public sealed class Faults : IEnumerable<Fault>
{
    readonly List<Fault> all = [];

    public void Add(string file, int line, string column, string text) => all.Add(new(file, line, column, text));

    public IEnumerator<Fault> GetEnumerator() => all.OrderBy(fault => fault.File, StringComparer.Ordinal).ThenBy(fault => fault.Line).GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
