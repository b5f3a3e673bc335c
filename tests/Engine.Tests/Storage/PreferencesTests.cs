/*
 * Checks how preferences are kept in a file, also when the file is damaged, locked, a link or
 * encrypted. Each test works in a temporary folder of its own, which is deleted afterwards with
 * all that was written there. A second Preferences on the same path plays the part of a restart,
 * since it can know only what the first one wrote.
 */
namespace Qelmarch.Engine.Tests;

public sealed class PreferencesTests : IDisposable
{
    /// <summary>
    /// The file is set in the constructor because a field initializer can't use another field of
    /// the object.
    /// </summary>
    readonly string folder = Directory.CreateTempSubdirectory().FullName, file;

    public PreferencesTests() => file = Path.Combine(folder, "preferences");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void Values_and_their_types_survive_a_restart()
    {
        var before = new Preferences(file);
        before.Set("speed", 3);
        before.Set("volume", .25f);
        before.Set("music", true);
        before.Set("name", "阿欠");
        before.Set("gone", 1);
        before.Delete("gone");

        var after = new Preferences(file);
        Assert.Equal((3, .25f), (after.Get("speed", 0), after.Get("volume", 0f)));
        Assert.Equal((true, "阿欠"), (after.Get("music", false), after.Get("name", "")));
        // A deleted value gives the default, and so does one asked for as another type: the number
        // 3 isn't turned into text.
        Assert.Equal((7, "?"), (after.Get("gone", 7), after.Get("speed", "?")));
    }

    [Fact]
    public void Damaged_file_is_put_aside_and_replaced()
    {
        File.WriteAllText(file, "{\"speed\":");
        var preferences = new Preferences(file);
        Assert.Equal(5, preferences.Get("speed", 5));
        preferences.Set("speed", 6);
        // A second write must not put the now healthy file aside as well, since exactly one
        // damaged file is expected, with its old content.
        preferences.Set("speed", 7);
        Assert.Equal(7, new Preferences(file).Get("speed", 5));
        Assert.Equal("{\"speed\":", File.ReadAllText(Assert.Single(Directory.GetFiles(Path.Combine(folder, "damaged")))));
    }

    [Fact]
    public void File_opened_by_another_program_is_waited_for()
    {
        new Preferences(file).Set("speed", 3);
        FileStream held = File.Open(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // Lets go of the file from another thread while the new Preferences is reading. Giving up
        // at once would return 0 instead of 3.
        _ = Task.Delay(50).ContinueWith(_ => held.Dispose());
        Assert.Equal(3, new Preferences(file).Get("speed", 0));
    }

    [Fact]
    public void Symbolic_links_are_never_written_through()
    {
        if (OperatingSystem.IsWindows()) return;   // creating links needs an administrator there
        string precious = Path.Combine(folder, "precious");
        File.WriteAllText(precious, "precious");
        // Links lie in wait at the path itself and at the one ending in ".new". Neither may lead
        // the write to the other file.
        foreach (string link in new[] { file, file + ".new" }) File.CreateSymbolicLink(link, precious);
        new Preferences(file).Set("speed", 3);
        Assert.Equal("precious", File.ReadAllText(precious));
    }

    [Fact]
    public void Secrets_are_encrypted_and_readable_only_by_their_owner()
    {
        new Preferences(file, secret: true).Set("password", "hunter2");

        // A new object can decrypt the value with the key stored beside the file.
        Assert.Equal("hunter2", new Preferences(file, secret: true).Get("password", ""));
        Assert.DoesNotContain("hunter2", File.ReadAllText(file));
        foreach (string made in new[] { file, file + ".key" })
            if (!OperatingSystem.IsWindows()) Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(made));

        File.Delete(file + ".key");
        // Without its key the value is lost, and reading falls back to the default instead of
        // failing.
        Assert.Equal("", new Preferences(file, secret: true).Get("password", ""));
    }
}
