using Qelmarch.Content;

switch (args)
{
    case ["compile", var content, var output]:
        var faults = new Faults();
        Compiler.Run(Path.GetFullPath(content), Path.GetFullPath(output), faults);
        if (!faults.Any()) AppIcon.Write(Path.Combine(output, "icon.ico"));
        foreach (Fault fault in faults) Console.Error.WriteLine(fault);
        return faults.Any() ? 1 : 0;
    default:
        Console.Error.WriteLine("""
            Checks the text files of the folder CONTENT. If they have no faults, packs them and the program's icon into OUTPUT.
            Every build of the game does this by itself.

                dotnet run --project tools/Content -- compile CONTENT OUTPUT
            """);
        return 2;
}
