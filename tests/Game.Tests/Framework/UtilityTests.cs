/*
 * Checks the text and number helpers of Utility with worked values, from version order to
 * filled-in text. No game is started, so each case stands alone.
 */
namespace Qelmarch.Game.Tests;

public class UtilityTests
{
    /// <summary>
    /// Parts are compared as numbers, so 10 is above 9 although it sorts lower as text. An empty or
    /// unreadable version gives false.
    /// </summary>
    [Theory]
    [InlineData("1.2.9", "1.10", true)]
    [InlineData("1.10", "1.2.9", false)]
    [InlineData("1.0", "1.0.0", false)]
    [InlineData("1 .0", "1.0.1", true)]
    [InlineData("1.0", "soon", false)]
    [InlineData("", "1.0", false)]
    public void Versions_are_compared_part_by_part(string current, string other, bool lower) =>
        Assert.Equal(lower, Utility.CheckVersionLower(current, other));

    /// <summary>
    /// 14 characters pass and 15 fail. The final line break must fail too, though a pattern ending
    /// in $ would let it through.
    /// </summary>
    [Theory]
    [InlineData("侠客_01", true)]
    [InlineData("abcdefghijklmn", true)]
    [InlineData("abcdefghijklmno", false)]
    [InlineData("", false)]
    [InlineData("a{b", false)]
    [InlineData("ab\n", false)]
    public void Names_allow_only_letters_and_digits(string name, bool good) => Assert.Equal(good, Utility.InputValidityCheck(name));

    [Fact]
    public void Numbers_are_cut_or_rounded_to_even()
    {
        // Cutting goes towards zero: -1.29 gives -1.2, not -1.3. 3e8 times 100 would not fit into
        // an int.
        Assert.Equal((1.23f, -1.2f, 3e8f), (Utility.Float2(1.239f), Utility.Float1(-1.29f), Utility.Float2(3e8f)));
        Assert.Equal((2f, 4f, .2f), (Utility.Floatn(2.5f, 0), Utility.Floatn(3.5f, 0), Utility.Floatn(.25f, 1)));
    }

    [Fact]
    public void Times_leave_out_empty_parts()
    {
        Assert.Equal(("00:59", "01:02:05"), (Utility.FormatTimeSecond(59), Utility.FormatTimeSecond(3725)));
        // 1500 minutes stay 25 hours instead of wrapping into a day.
        Assert.Equal(("25:00:00", "00:00:59"), (Utility.FormatMinuteTime(1500), Utility.FormatTime(59.9f)));
        TimeSpan[] spans = [new(1, 2, 3, 0), new(0, 5, 0), new(0, 0, 30)];
        Assert.Equal(["1天02小时03分", "05分", ""], spans.Select(span => Utility.FormatTicks(span.Ticks)));
    }

    [Theory]
    [InlineData(4, "侠客\u3000\u3000")]
    [InlineData(1, "侠客")]
    [InlineData(-1, "侠客")]
    public void Short_text_is_filled_up_with_wide_blanks(int length, string text) => Assert.Equal(text, Utility.FormatstrLength("侠客", length));

    [Fact]
    public void Text_with_missing_arguments_stays_unchanged() =>
        Assert.Equal(("a 1", "a {0} {1}"), (Utility.Fill("a {0}", 1), Utility.Fill("a {0} {1}", 1)));
}
