namespace Qelmarch.Game.Tests;

public class SensitiveWordHelperTests
{
    [Fact]
    public void Banned_words_are_replaced_by_stars()
    {
        var words = new SensitiveWordHelper("ab\r\n\r\n坏话\n");
        Assert.Equal("X**Y **", words.SensitiveWordsPross("XABY 坏话"));
        Assert.True(words.SensitiveWordsCheck("Abc"));
        Assert.False(words.SensitiveWordsCheck("好话"));
    }
}
