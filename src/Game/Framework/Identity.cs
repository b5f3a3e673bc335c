using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Unique texts, and the hash of a file.</summary>
static class Identity
{
    public static string GetUniqueString() => Guid.NewGuid().ToString();

    /// <summary>A unique text of 32 hexadecimal digits.</summary>
    public static string GetUniqueID() => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(GetUniqueString())));

    [Promised] public static string GetMD5HashFromFile(string file)
    {
        using FileStream stream = File.OpenRead(file);
        return Convert.ToHexStringLower(MD5.HashData(stream));
    }
}
