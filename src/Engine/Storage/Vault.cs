using System.Security.Cryptography;

namespace Qelmarch.Engine;

/// <summary>
/// Encrypts bytes with a key that lies in a file of its own, which only the player can read. A file that is copied or uploaded without the key tells
/// nothing.
/// </summary>
sealed class Vault(string keyFile)
{
    const int NonceSize = 12, TagSize = 16, KeySize = 32;

    public byte[] Close(ReadOnlySpan<byte> plain)
    {
        byte[] closed = new byte[NonceSize + TagSize + plain.Length];
        Span<byte> nonce = closed.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(nonce, plain, closed.AsSpan(NonceSize + TagSize), closed.AsSpan(NonceSize, TagSize));
        return closed;
    }

    public byte[] Open(ReadOnlySpan<byte> closed)
    {
        if (closed.Length < NonceSize + TagSize) throw new CryptographicException("Cut off.");
        byte[] plain = new byte[closed.Length - NonceSize - TagSize];
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Decrypt(closed[..NonceSize], closed[(NonceSize + TagSize)..], closed.Slice(NonceSize, TagSize), plain);
        return plain;
    }

    byte[] Key()
    {
        if (File.Exists(keyFile) && Disk.Read(keyFile) is { Length: KeySize } key) return key;
        key = RandomNumberGenerator.GetBytes(KeySize);
        Disk.Replace(keyFile, key, ownerOnly: true);
        return key;
    }
}
