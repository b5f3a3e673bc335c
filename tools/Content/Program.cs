using Qelmarch.Content;
using Qelmarch.Content.Recipes;

switch (args)
{
    case ["compile", var content, var output]:
        var faults = new Faults();
        Compiler.Run(Path.GetFullPath(content), Path.GetFullPath(output), faults);
        if (!faults.Any()) AppIcon.Write(Path.Combine(output, "icon.ico"));
        foreach (Fault fault in faults) Console.Error.WriteLine(fault);
        return faults.Any() ? 1 : 0;
    case ["recipes", var tables]:
        var set = new TableSet(tables);
        RecipeBook.Write(set);
        set.Save();
        return 0;
    default:
        Console.Error.WriteLine("""
            compile CONTENT OUTPUT    checks the text files of a folder and packs them into bundle files, with the program's icon
            recipes TABLES            computes the columns that follow a curve and writes the tables anew
            """);
        return 2;
}
