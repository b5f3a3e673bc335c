namespace Qelmarch.Stage;

sealed class ScriptException(string message) : Exception(message);

/// <summary>The game isn't in the state that the script expects.</summary>
class StepException(string reason) : Exception(reason);

sealed class EndedException() : StepException("The game has ended");

sealed record Step(int Line, string Text, Action<Session> Do);

/// <summary>Reads and plays scripts, with one step a line. The lines between "repeat N" and its "end" are played N times.</summary>
static class Script
{
    /// <summary>Reads a whole script and reports all its faults, before anything is played.</summary>
    public static List<Step> Read(string file)
    {
        List<string> faults = [];
        using StreamReader text = File.OpenText(file);
        List<Step> steps = [.. Steps(text, (line, fault) => faults.Add($"{file}:{line}: {fault}"))];
        return faults.Count == 0 ? steps : throw new ScriptException(string.Join('\n', faults));
    }

    /// <summary>Plays each typed line at once.</summary>
    public static void Follow(TextReader typed, Action<Step> play)
    {
        foreach (Step step in Steps(typed, static (_, fault) => Console.Error.WriteLine(fault))) play(step);
    }

    static IEnumerable<Step> Steps(TextReader text, Action<int, string> report)
    {
        int number = 0;
        return Block(0);

        IEnumerable<Step> Block(int depth)
        {
            while (text.ReadLine()?.Trim() is { } line)
            {
                int at = ++number;
                if (line == "" || line[0] == '#') continue;
                if (line == "end" && depth > 0) yield break;
                if (line.StartsWith("repeat ") && int.TryParse(line[7..], out int times))
                {
                    List<Step> again = [.. Block(depth + 1)];
                    for (int i = 0; i < times; i++) foreach (Step step in again) yield return step;
                }
                else if (Parse(at, line) is { } step) yield return step;
            }
            if (depth > 0) report(number, "An \"end\" is missing");
        }

        Step? Parse(int at, string line)
        {
            try { return new(at, line, StepBook.Read(line)); }
            catch (FormatException fault)
            {
                report(at, fault.Message);
                return null;
            }
        }
    }
}
