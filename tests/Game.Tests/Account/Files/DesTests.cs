/*
 * Compares Des with known results in both directions and checks that unreadable input gives the
 * text "error" instead of an exception.
 */
namespace Qelmarch.Game.Tests.Account;

public sealed class DesTests
{
    // Made with another implementation of the cipher.
    [Theory]
    [InlineData("", "abcdefgh", "3C5CA5E51F7D0F8A")]
    [InlineData("MainDBKeyCS", "Gandulix", "11062C4510B88950D9F2EDD429A86783")]
    [InlineData("12345678", "12345678", "3D7595A98BFF809D5EEEA9668B47F4A5")]
    [InlineData("渠陵 and more", "Zz9~!aQ7", "E0948AB7A43DE8307D17911528F9D8A1")]
    public void Des_agrees_with_the_standard(string text, string key, string hex)
    {
        Assert.Equal(hex, Des.EncryptHex(text, key));
        Assert.Equal(text, Des.DecryptHex(hex, key));
        // A single digit left over at the end is ignored.
        Assert.Equal(text, Des.DecryptHex(hex + "7", key));
    }

    /// <summary>
    /// The first text isn't hex, and the second has two bytes where a block needs eight.
    /// </summary>
    [Theory]
    [InlineData("no digits")]
    [InlineData("0123")]
    [InlineData("0123456789ABCDEF")]   // deciphers to a wrong padding
    public void DecryptHex_gives_error_for_other_texts(string hex) => Assert.Equal("error", Des.DecryptHex(hex, "abcdefgh"));
}
