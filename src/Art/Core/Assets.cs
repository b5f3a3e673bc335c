namespace Qelmarch.Art;

/// <summary>Finds files that the build puts beside the program.</summary>
static class Assets
{
    public static string Find(string file)
    {
        string path = Path.Combine(AppContext.BaseDirectory, "assets", file);
        return File.Exists(path) ? path
            : throw new FileNotFoundException($"assets/{file} is missing beside the program: build it again.", path);
    }
}
