/*
 * Checks that Gzip restores what it packed and throws InvalidDataException for data that ends too
 * early.
 */
using System.Text;

namespace Qelmarch.Game.Tests;

public class GzipTests
{
    [Theory]
    [InlineData("")]
    [InlineData("江湖江湖江湖 江湖江湖江湖 江湖江湖江湖")]
    public void Decompress_refuses_cut_data(string text)
    {
        byte[] packed = Gzip.Compress(Encoding.UTF8.GetBytes(text));
        Assert.Equal(text, Encoding.UTF8.GetString(Gzip.Decompress(packed)));
        // The full length is left out, as it unpacks correctly above.
        for (int cut = 0; cut < packed.Length; cut++) Assert.Throws<InvalidDataException>(() => Gzip.Decompress(packed[..cut]));
    }
}
