/*
 * Checks how the player's settings file is read, which fallbacks apply, what is logged and what
 * happens to secrets. Read writes the text to a temporary OnlineFile, which loads it, and returns
 * the shared RemoteSetControl, so each call replaces the settings of the one before. Apply then
 * plays the part of settings that come later from elsewhere and may change only some of them.
 */
using System.Text.Json.Nodes;

namespace Qelmarch.Game.Tests.Features.Online;

public sealed class RemoteSetControlTests : IDisposable
{
    OnlineFile? file;

    public void Dispose() => file?.Dispose();

    RemoteSetControl Read(string settings)
    {
        // The old file goes first, since disposing of it loads empty settings over whatever is in
        // use.
        file?.Dispose();
        file = new(settings);
        return RemoteSetControl.Instance;
    }

    [Fact]
    public void Missing_and_invalid_settings_get_their_fallback()
    {
        RemoteSetControl set = Read("""
            {
              "GoldLimit": 7, "DiamondLimit": "many", "GlobalDropRate": 150, "RefreshSeconds": 0,
              "DayAdClickLimit": "1;2;3", "WelfareCode1": "a^", "WelfareCode2": "b",
            }
            """);
        // The drop rate is given in percent, so 150 becomes 1.5. "many" isn't a number, so that
        // limit falls back to 1,000,000.
        Assert.Equal((7, 1_000_000, 1.5f, false), (set.GoldLimit, set.DiamondLimit, set.GlobalDropRate, set.CheckBug));
        Assert.Equal((1, 2, 3), (set.DayAdClickLimit, set.DayAdClickInterval, set.DayAdConfirmClickLimit));
        Assert.Equal("a b", set.GetWelfareHotCode());
        Assert.True(set.RefreshSeconds > 0);
        Assert.Equal((15, 300, 5), Clicks(Read("{}")));
        // One unreadable part voids all three values, so the first two don't count either.
        Assert.Equal((15, 300, 5), Clicks(Read("""{ "DayAdClickLimit": "1;2;x" }""")));
        Assert.Equal((1, 2, 0), Clicks(Read("""{ "DayAdClickLimit": "1;2;0" }""")));   // taps never add to the pauses
        set = RemoteSetControl.Instance;
        // Only two parts, so it is ignored. The values in use stay, rather than going back to 15,
        // 300 and 5.
        set.Apply(new() { ["DayAdClickLimit"] = "9;9" });
        Assert.Equal((1, 2, 0), Clicks(set));

        static (int, int, int) Clicks(RemoteSetControl set) => (set.DayAdClickLimit, set.DayAdClickInterval, set.DayAdConfirmClickLimit);
    }

    [Theory]
    [InlineData("""{ "CloseAd": "true" }""", "CloseAd")]
    [InlineData("""{ "FtpPassword": 12345 }""", "FtpPassword")]
    [InlineData("""{ "Notise": "" }""", "Notise")]
    [InlineData("""{ "StorePage": "example.org" }""", "StorePage")]
    [InlineData("""{ "Version": "v1.1" }""", "Version")]
    [InlineData("""{ "DayAdClickLimit": "9;9" }""", "DayAdClickLimit")]
    [InlineData("""{ "StorePage": "https://example.org", "CloseAd": true, "Notice": "" }""", null)]
    public void Log_names_settings_that_are_left_out(string settings, string? named)
    {
        List<string> written = [];
        // Listens only while the settings are read, so that lines from other work don't count.
        Log.Written += Note;
        Read(settings);
        Log.Written -= Note;
        if (named == null) Assert.Empty(written);
        else Assert.Contains(named, Assert.Single(written));
        // The log may name the setting but not show its value, which could be a password.
        Assert.DoesNotContain(written, static line => line.Contains("12345"));

        void Note(LogLevel level, string text) => written.Add(text);
    }

    [Theory]
    [InlineData("""{ "GoldLimit": 7, "GoldLimit": 8 }""")]
    [InlineData("[7]")]
    [InlineData("")]
    public void Invalid_settings_file_changes_nothing(string text)
    {
        RemoteSetControl set = Read(text);
        // Not the fallbacks for a setting that is merely missing: in a file that can be read,
        // CheckBug would be false and the interval 300.
        Assert.Equal((2_100_000_000, true, 30), (set.GoldLimit, set.CheckBug, set.DayAdClickInterval));
    }

    [Fact]
    public void Addresses_come_only_from_the_players_file_and_secrets_are_removed_from_it()
    {
        // Starts with an empty store, so the password found below can only come from this file.
        Preferences.Secrets = new("");
        RemoteSetControl set = Read("""{ "ServerIP": "save.example", /* ask 阿满 */ "FtpPassword": "hun\"ter2", }""");
        Assert.Equal(("save.example", 8095, "hun\"ter2"), (set.ServerIP, set.ServerPort, RemoteSetControl.Secret("FtpPassword")));
        // Only the secret's value is cut out. The player's comment, spacing and last comma stay as
        // they were.
        Assert.Equal("""{ "ServerIP": "save.example", /* ask 阿满 */ "FtpPassword": "", }""", file!.Text);

        // Addresses are ignored here, while CloseAd is taken over.
        set.Apply(new() { ["ServerIP"] = "elsewhere.example", ["UpdateSource"] = "https://elsewhere.example", ["CloseAd"] = true });
        Assert.Equal(("save.example", "", true), (set.ServerIP, set.UpdateSource, set.CloseAd));
        RemoteSetControl.Load(file.Path);
        // The file now holds an empty password, so this one comes from the secret store.
        Assert.Equal("hun\"ter2", RemoteSetControl.Secret("FtpPassword"));
    }

    [Fact]
    public void Example_file_has_only_known_settings()
    {
        RemoteSetControl set = Read(File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "online.json")));
        Assert.Equal(("saves.example.org", "secret"), (set.ServerIP, RemoteSetControl.Secret("RealNameCode")));
        IEnumerable<string> names = JsonNode.Parse(file!.Text, documentOptions: RemoteSetControl.Lenient)!.AsObject().Select(static setting => setting.Key);
        // Lists names that are neither a property nor a secret. An outdated name in the example
        // would show up here.
        Assert.Empty(names.Except(typeof(RemoteSetControl).GetProperties().Select(static property => property.Name)).Except(RemoteSetControl.SecretKeys));
    }
}
