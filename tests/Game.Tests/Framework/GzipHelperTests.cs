/*
 * Checks that GzipHelper gives back what it packed and throws InvalidDataException for data that
 * ends too early.
 */
using System.Text;

namespace Qelmarch.Game.Tests;

public class GzipHelperTests
{
    [Theory]
    [InlineData("")]
    [InlineData("江湖江湖江湖 江湖江湖江湖 江湖江湖江湖")]
    public void Decompress_refuses_cut_data(string text)
    {
        byte[] packed = GzipHelper.GzipCompress(Encoding.UTF8.GetBytes(text));
        Assert.Equal(text, Encoding.UTF8.GetString(GzipHelper.GzipDecompress(packed)));
        // Tries each shorter length from 0 on, so empty input must throw too.
        for (int cut = 0; cut < packed.Length; cut++) Assert.Throws<InvalidDataException>(() => GzipHelper.GzipDecompress(packed[..cut]));
    }
}
