namespace Qelmarch.Content;

static class Program
{
    static int Main(string[] args)
    {
        switch (args)
        {
            case ["compile", var content, var sources, var output]:
                var faults = new Faults();
                Compiler.Run(Path.GetFullPath(content), Path.GetFullPath(sources), Path.GetFullPath(output), faults);
                foreach (Fault fault in faults) Console.Error.WriteLine(fault);
                return faults.Any() ? 1 : 0;
            case ["recipes", var tables]:
                var wrong = new Faults();
                new Recipes.TableSet(tables, wrong).Save();
                return 0;
            default:
                Console.Error.WriteLine("Content compile CONTENT SOURCES OUTPUT    checks the text files of a folder, and what the code wants of them, and packs them into bundle files");
                return 2;
        }
    }
}
