namespace Qelmarch.Art;

/// <summary>Files that the build lays beside the program.</summary>
static class Assets
{
    public static string Find(string file)
    {
        string path = Path.Combine(AppContext.BaseDirectory, "assets", file);
        return File.Exists(path) ? path
            : throw new FileNotFoundException($"assets/{file} is missing beside the program: build it again.", path);
    }
}
