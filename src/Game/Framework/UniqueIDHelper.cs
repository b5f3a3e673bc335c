using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Unique texts, and the hash of a file.</summary>
[OpenToScripts]
public static class UniqueIDHelper
{
    public static string GetUniqueString() => Guid.NewGuid().ToString();

    /// <summary>A unique text of 32 hexadecimal digits.</summary>
    public static string GetUniqueID() => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(GetUniqueString())));

    /// <summary>Hash of a file as 32 hexadecimal digits. Scripts can't call this, as they mustn't read files.</summary>
    /// <exception cref="IOException">The file can't be read.</exception>
    internal static string GetMD5HashFromFile(string file)
    {
        try
        {
            using FileStream stream = File.OpenRead(file);
            return Convert.ToHexStringLower(MD5.HashData(stream));
        }
        catch (Exception fault) { throw new IOException($"GetMD5HashFromFile() error!Info:\n{fault.Message}", fault); }
    }
}
