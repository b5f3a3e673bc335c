/*
 * Checks the word filter against a small list with blank lines and mixed line ends, where letter
 * case is ignored.
 */
namespace Qelmarch.Game.Tests;

public class SensitiveWordHelperTests
{
    [Fact]
    public void Banned_words_are_replaced_by_stars()
    {
        SensitiveWordHelper.Ban("ab\r\n\r\n坏话\n");
        Assert.Equal("X**Y **", SensitiveWordHelper.SensitiveWordsPross("XABY 坏话"));
        Assert.True(SensitiveWordHelper.SensitiveWordsCheck("Abc"));
        Assert.False(SensitiveWordHelper.SensitiveWordsCheck("好话"));
    }
}
