using Qelmarch.Stage;

string? file = args.FirstOrDefault();
if (file == null || file.StartsWith("--") || args.Length is not (1 or 3) || args.Length == 3 && args[1] != "--out")
{
    Console.Error.WriteLine($"""
        Plays the game without a window.

            dotnet run -c Release --project tools/Stage -- FILE [--out DIR]

        FILE holds one step a line, # begins a comment; what stands between "repeat N" and "end" is played so often.
        With - for FILE it plays what is typed, and goes on after a step that fails:

        {StepBook.Help}
        """);
    return 1;
}

try
{
    List<Step> steps = file == "-" ? [] : Script.Read(file);
    using var game = new Session(args.Length == 3 ? args[2] : "out");
    if (file == "-") Script.Follow(Console.In, step => game.Play(step));
    return steps.All(game.Play) ? 0 : 1;
}
catch (Exception fault) when (fault is ScriptException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
