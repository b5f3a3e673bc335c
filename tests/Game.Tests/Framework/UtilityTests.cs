using System.Text;

namespace Qelmarch.Game.Tests;

public class UtilityTests
{
    [Theory]
    [InlineData("1.2.9", "1.10", true)]
    [InlineData("1.10", "1.2.9", false)]
    [InlineData("1.0", "1.0.0", false)]
    [InlineData("1 .0", "1.0.1", true)]
    [InlineData("1.0", "soon", false)]
    [InlineData("", "1.0", false)]
    public void Versions_are_compared_part_by_part(string current, string other, bool lower) => Assert.Equal(lower, Utility.CheckVersionLower(current, other));

    [Theory]
    [InlineData("侠客_01", true)]
    [InlineData("abcdefghijklmn", true)]
    [InlineData("abcdefghijklmno", false)]
    [InlineData("", false)]
    [InlineData("a{b", false)]
    [InlineData("ab\n", false)]
    public void Names_hold_nothing_but_letters(string name, bool good) => Assert.Equal(good, Utility.InputValidityCheck(name));

    [Fact]
    public void Numbers_and_times_as_shown()
    {
        Assert.Equal((1.23f, -1.2f, 2f, 4f, .2f), (Utility.Float2(1.239f), Utility.Float1(-1.29f), Utility.Floatn(2.5f, 0), Utility.Floatn(3.5f, 0), Utility.Floatn(.25f, 1)));
        Assert.Equal(3e8f, Utility.Float2(3e8f));
        Assert.Equal(("a 1", "a {0} {1}"), (Utility.Fill("a {0}", 1), Utility.Fill("a {0} {1}", 1)));
        Assert.Equal(("00:59", "01:02:05", "25:00:00", "00:00:59"), (Utility.FormatTimeSecond(59), Utility.FormatTimeSecond(3725), Utility.FormatMinuteTime(1500), Utility.FormatTime(59.9f)));
        Assert.Equal(["1天02小时03分", "05分", ""], new[] { new TimeSpan(1, 2, 3, 0), new(0, 5, 0), new(0, 0, 30) }.Select(t => Utility.FormatTicks(t.Ticks)));
    }

    [Theory]
    [InlineData("")]
    [InlineData("江湖江湖江湖 江湖江湖江湖 江湖江湖江湖")]
    public void A_packed_text_comes_back_whole_or_not_at_all(string text)
    {
        byte[] packed = Gzip.Compress(Encoding.UTF8.GetBytes(text));
        Assert.Equal(text, Encoding.UTF8.GetString(Gzip.Decompress(packed)));
        for (int cut = 0; cut < packed.Length; cut++) Assert.Throws<InvalidDataException>(() => Gzip.Decompress(packed[..cut]));
    }

    [Fact]
    public void Banned_words_are_covered_and_the_rest_is_left_as_it_was()
    {
        var words = new SensitiveWordHelper("ab\r\n\r\n坏话\n");
        Assert.Equal("X**Y **", words.SensitiveWordsPross("XABY 坏话"));
        Assert.True(words.SensitiveWordsCheck("Abc"));
        Assert.False(words.SensitiveWordsCheck("好话"));
    }

    [Fact]
    public void A_player_is_given_his_ids_once()
    {
        Preferences before = Preferences.Player;
        Preferences.Player = new("");
        try
        {
            Assert.Matches("^[12][0-9]+$", AccountMag.PlayerID);
            AccountMag.EntryKey = "";
            Assert.Equal((AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode), (AccountMag.PlayerID, AccountMag.EntryKey, AccountMag.BackupCode));
            Assert.Equal((8, 17), (AccountMag.EntryKey.Length, AccountMag.BackupCode.Length));
        }
        finally { Preferences.Player = before; }
    }

    [Fact]
    public void Settings_that_are_missing_or_nonsense_get_their_fallback()
    {
        string file = Path.GetTempFileName();
        try
        {
            File.WriteAllText(file, """{ "GoldLimit": 7, "DiamondLimit": "many", "GlobalDropRate": 150, "RefreshSeconds": 0, "DayAdClickLimit": "1;2;3", "WelfareCode1": "a^", "WelfareCode2": "b", }""");
            RemoteSetControl.Load(file);
            RemoteSetControl set = RemoteSetControl.Instance;
            Assert.Equal((7, 1_000_000, 1.5f, false), (set.GoldLimit, set.DiamondLimit, set.GlobalDropRate, set.CheckBug));
            Assert.Equal((1, 2, 3, "a b"), (set.DayAdClickLimit, set.DayAdClickInterval, set.DayAdConfirmClickLimit, set.GetWelfareHotCode()));
            Assert.True(set.RefreshSeconds > 0);

            File.WriteAllText(file, """{ "GoldLimit": 7, "GoldLimit": 8 }""");
            RemoteSetControl.Load(file);
            Assert.Equal(2_100_000_000, RemoteSetControl.Instance.GoldLimit);
        }
        finally
        {
            File.Delete(file);
            RemoteSetControl.Load(file);
        }
        Assert.Equal((2_100_000_000, true, 30), (RemoteSetControl.Instance.GoldLimit, RemoteSetControl.Instance.CheckBug, RemoteSetControl.Instance.DayAdClickInterval));
    }
}
