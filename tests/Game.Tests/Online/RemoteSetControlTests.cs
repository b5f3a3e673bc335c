/*
 * Writes settings into a temporary file, loads them and checks what becomes of missing, odd and
 * broken values. Load changes the Instance that all users share, so Dispose loads once more after
 * deleting the file, lest one test's settings stay for the next.
 */
namespace Qelmarch.Game.Tests;

public sealed class RemoteSetControlTests : IDisposable
{
    readonly string file = Path.GetTempFileName();

    public void Dispose()
    {
        File.Delete(file);
        RemoteSetControl.Load(file);
    }

    RemoteSetControl Read(string settings)
    {
        File.WriteAllText(file, settings);
        RemoteSetControl.Load(file);
        return RemoteSetControl.Instance;
    }

    [Fact]
    public void Settings_that_are_missing_or_nonsense_get_their_fallback()
    {
        RemoteSetControl set = Read("""
            {
              "GoldLimit": 7, "DiamondLimit": "many", "GlobalDropRate": 150, "RefreshSeconds": 0,
              "DayAdClickLimit": "1;2;3", "WelfareCode1": "a^", "WelfareCode2": "b",
            }
            """);
        // The drop rate is given in per cent, so 150 becomes 1.5.
        Assert.Equal((7, 1_000_000, 1.5f, false), (set.GoldLimit, set.DiamondLimit, set.GlobalDropRate, set.CheckBug));
        Assert.Equal((1, 2, 3), (set.DayAdClickLimit, set.DayAdClickInterval, set.DayAdConfirmClickLimit));
        Assert.Equal("a b", set.GetWelfareHotCode());
        Assert.True(set.RefreshSeconds > 0);
        // The three numbers stand or fall together: a single 0 discards the valid 1 and 2 as well.
        Assert.Equal((15, 300, 5), Clicks(Read("""{ "DayAdClickLimit": "1;2;0" }""")));
        Assert.Equal((15, 30, 5), Clicks(Read("""{ "DayAdClickLimit": "1;2" }""")));

        static (int, int, int) Clicks(RemoteSetControl set) => (set.DayAdClickLimit, set.DayAdClickInterval, set.DayAdConfirmClickLimit);
    }

    [Theory]
    [InlineData("""{ "GoldLimit": 7, "GoldLimit": 8 }""")]
    [InlineData("[7]")]
    [InlineData("")]
    public void A_file_that_isnt_one_changes_nothing(string text)
    {
        RemoteSetControl set = Read(text);
        // CheckBug is true after an unreadable file, but false after a readable one that doesn't
        // name it.
        Assert.Equal((2_100_000_000, true, 30), (set.GoldLimit, set.CheckBug, set.DayAdClickInterval));
    }
}
