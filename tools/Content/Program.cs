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
            compile CONTENT OUTPUT    checks the text files of a folder and packs them into bundle files, with the program's icon
            """);
        return 2;
}
