/*
 * Plays steps from a file or, for "-", from the console in one Session, which is disposed before
 * the program returns. Exit code 1 stands for a wrong call, a failed step of the file, or a script
 * or file error.
 */
using Qelmarch.Stage;

string? file = args.FirstOrDefault();
if (file == null || file.StartsWith("--") || args.Length is not (1 or 3) || args.Length == 3 && args[1] != "--out")
{
    Console.Error.WriteLine($"""
        Plays the game by a script, without a window. Saves pictures and sounds in DIR, or in the folder "out".

            dotnet run -c Release --project tools/Stage -- FILE [--out DIR]

        FILE is a text file with one step a line, such as tools/Stage/Plays/home.txt. Lines that begin with # are comments. Steps between
        "repeat N" and "end" are played N times. With - for FILE, you type the steps, and a failed one doesn't end the game.

        "text" is a text on the screen, PATH a control by its name in the page's file (Buttons/UseBtn_Button), and X,Y a point of the
        screen in pixels from the upper left corner.

        {StepBook.Help}
        """);
    return 1;
}

try
{
    // Read before the Session opens, so a script that can't be read starts no game.
    List<Step> steps = file == "-" ? [] : Script.Read(file);
    using var game = new Session(args.Length == 3 ? args[2] : "out");
    if (file == "-") Script.Follow(Console.In, step => game.Play(step));
    // All stops at the first step that returns false. After typed steps the list is empty, which
    // gives 0.
    return steps.All(game.Play) ? 0 : 1;
}
catch (Exception fault) when (fault is ScriptException or IOException or UnauthorizedAccessException)
{
    Console.Error.WriteLine(fault.Message);
    return 1;
}
