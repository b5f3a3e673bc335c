using System.Text.RegularExpressions;
using Qelmarch.Game.Tables;

namespace Qelmarch.Content.Tables;

/// <summary>
/// A missing text shows its number, a missing value counts as 0, and nobody notices: so every number that the code asks for by name
/// has to be there.
/// </summary>
static partial class CodeLint
{
    public static void Check(string sources, List<TableFile> tables, Faults faults)
    {
        HashSet<uint> texts = Ids<ResPageValueInfo>(), values = Ids<ResControlValInfo>();
        foreach (string file in Directory.EnumerateFiles(sources, "*.cs", SearchOption.AllDirectories))
        {
            if (file.Contains("/obj/") || file.Contains("\\obj\\")) continue;
            string code = File.ReadAllText(file);
            foreach (Match call in Call().Matches(code))
            {
                (string kind, HashSet<uint> known) = call.Groups["value"].Success ? ("control value", values) : ("text", texts);
                int line = code.AsSpan(0, call.Index).Count('\n') + 1;
                foreach (Match id in Constant().Matches(call.Groups["argument"].Value))
                    if (!known.Contains(uint.Parse(id.Value))) faults.Add(file, line, "", $"there is no {kind} {id.Value}");
            }
        }

        HashSet<uint> Ids<T>() => tables.FirstOrDefault(table => table.Entry.Record == typeof(T))?.Ids() ?? [];
    }

    /// <summary>The first argument, up to its comma or the end of the call.</summary>
    [GeneratedRegex(@"\b(?:(?<value>GetControlVal(?:Int)?)|GetText|ShowMessage|Refuse)\((?<argument>(?:[^(),;]|\([^()]*\))*)")]
    private static partial Regex Call();

    /// <summary>A whole id, not a part of a sum.</summary>
    [GeneratedRegex(@"(?<![\w.]|[-+*] ?)\d{3,9}(?! ?[-+*]|[\w.])")]
    private static partial Regex Constant();
}
