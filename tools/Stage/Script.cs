namespace Qelmarch.Stage;

sealed class ScriptException(string message) : Exception(message);

/// <summary>Something in the game isn't as the script says.</summary>
class StepException(string reason) : Exception(reason);

sealed class EndedException() : StepException("The game has ended");

sealed record Step(int Line, string Text, Action<Session> Do);

static class Script
{
    /// <summary>Reads all of it before anything is played, and reports every fault at once.</summary>
    public static List<Step> Read(string file)
    {
        List<Step> steps = [];
        List<string> faults = [];
        int number = 0;
        foreach (string line in File.ReadLines(file))
        {
            number++;
            string text = line.Trim();
            if (text == "" || text[0] == '#') continue;
            try { steps.Add(new(number, text, StepBook.Read(text))); }
            catch (FormatException fault) { faults.Add($"{file}:{number}: {fault.Message}"); }
        }
        return faults.Count == 0 ? steps : throw new ScriptException(string.Join('\n', faults));
    }

    /// <summary>Plays each line as it comes.</summary>
    public static void Follow(TextReader typed, Action<Step> play)
    {
        for (int number = 1; typed.ReadLine()?.Trim() is { } text; number++)
        {
            if (text == "" || text[0] == '#') continue;
            try { play(new(number, text, StepBook.Read(text))); }
            catch (FormatException fault) { Console.Error.WriteLine(fault.Message); }
        }
    }
}
