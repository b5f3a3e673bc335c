/*
 * Turns a text into hexadecimal digits and back, one block of eight bytes at a time. EncryptHex
 * and DecryptHex each derive the sixteen round keys once per call through Rounds, then pass every
 * block to Crypt, whose direction depends only on the order in which it takes those keys. Crypt
 * gets the scrambling of each round from Mix, which looks up SpreadBoxes, a table computed once
 * from Boxes and Spread. Permute does the reordering of bits for blocks, keys and that table.
 * Nothing else is kept between calls, so they need no order.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Encrypts texts with DES in chained blocks, as hexadecimal digits; the key is also the first block of the chain. It is used for names and digests
/// of save files and protects nothing. Written here because the system's cryptography may lack such an old cipher.
/// </summary>
static class Des
{
    /// <summary>The key needs eight ASCII characters.</summary>
    public static string EncryptHex(string text, string key)
    {
        // Block throws for an unfit key before anything is encrypted, whereas DecryptHex answers
        // "error" for one.
        ulong chain = Block(key);
        ulong[] rounds = Rounds(chain);
        int length = Encoding.UTF8.GetByteCount(text);
        // There is always padding, and each of its bytes holds their number. Five bytes of text
        // get three bytes of 3; eight bytes get a whole further block of 8s, without which
        // DecryptHex would take the end of the text for padding.
        byte[] bytes = new byte[(length / 8 + 1) * 8];
        Encoding.UTF8.GetBytes(text, bytes);
        bytes.AsSpan(length).Fill((byte)(bytes.Length - length));
        for (int at = 0; at < bytes.Length; at += 8)
        {
            Span<byte> block = bytes.AsSpan(at, 8);
            chain = Crypt(BinaryPrimitives.ReadUInt64BigEndian(block) ^ chain, rounds, back: false);
            BinaryPrimitives.WriteUInt64BigEndian(block, chain);
        }
        return Convert.ToHexString(bytes);
    }

    /// <summary>Returns "error" when the digits aren't an encrypted text. An odd last digit is ignored.</summary>
    public static string DecryptHex(string hex, string key)
    {
        // EncryptHex gives at least 16 digits, even for an empty text, so this case is answered
        // apart, before the key is tested.
        if (hex.Length == 0) return "";
        byte[] bytes;
        // A single digit leaves no bytes, which the next test turns into "error".
        try { bytes = Convert.FromHexString(hex.AsSpan(0, hex.Length & ~1)); }
        catch (FormatException) { return "error"; }
        if (bytes.Length == 0 || bytes.Length % 8 != 0 || !IsKey(key)) return "error";

        ulong chain = Block(key);
        ulong[] rounds = Rounds(chain);
        for (int at = 0; at < bytes.Length; at += 8)
        {
            Span<byte> block = bytes.AsSpan(at, 8);
            ulong enciphered = BinaryPrimitives.ReadUInt64BigEndian(block);
            BinaryPrimitives.WriteUInt64BigEndian(block, Crypt(enciphered, rounds, back: true) ^ chain);
            // The chain goes on with the enciphered block, which had to be read before the plain
            // text overwrote it in the same array.
            chain = enciphered;
        }
        int padding = bytes[^1];
        // The range is tested first, because a last byte of up to 255 could make the slice start
        // before the array.
        if (padding is 0 or > 8 || bytes.AsSpan(bytes.Length - padding).ContainsAnyExcept((byte)padding)) return "error";
        return Encoding.UTF8.GetString(bytes.AsSpan(0, bytes.Length - padding));
    }

    /// <summary>
    /// Both conditions together make the key exactly eight bytes, which Block reads as one number.
    /// Other characters would all be encoded as question marks, so different keys would become
    /// equal.
    /// </summary>
    public static bool IsKey(string text) => text.Length == 8 && Ascii.IsValid(text);

    /// <summary>The key as a number.</summary>
    static ulong Block(string key) => IsKey(key)
        ? BinaryPrimitives.ReadUInt64BigEndian(Encoding.ASCII.GetBytes(key))
        : throw new CryptographicException("A key has eight ASCII characters.");

    // Optimised at once: the runtime only does so by itself after many calls.
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static ulong Crypt(ulong block, ulong[] rounds, bool back)
    {
        block = Permute(block, 64, First);
        // Each round replaces only one half, by XOR with a value computed from the other. The same
        // step with the same key therefore undoes it, and Mix needn't be reversible.
        uint left = (uint)(block >> 32), right = (uint)block;
        for (int i = 0; i < 16; i++)
            (left, right) = (right, left ^ Mix(right, rounds[back ? 15 - i : i]));
        // The halves are joined in swapped order, so that deciphering can run the same loop with
        // the keys reversed.
        return Permute((ulong)right << 32 | left, 64, Last);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    static uint Mix(uint half, ulong round)
    {
        uint mixed = 0;
        // Box 0 takes the last bit of the half and its first five; each further box starts four
        // bits later, so neighbours share two bits. The round key gives its highest six bits to
        // box 0. The results can be joined with OR because Spread sends each box's four bits to
        // places of their own.
        for (int box = 0; box < 8; box++)
            mixed |= SpreadBoxes[box << 6 | (int)(BitOperations.RotateLeft(half, 5 + 4 * box) ^ (uint)(round >> 42 - 6 * box)) & 63];
        return mixed;
    }

    /// <summary>Result of each box for each of its 64 inputs, already permuted by `Spread`.</summary>
    static readonly uint[] SpreadBoxes = [.. Enumerable.Range(0, 512).Select(i =>
    {
        // The outer two of the six input bits choose the row, the middle four the column. For i =
        // 100, box is 1, row 2 and column 2, so entry 98 of Boxes is read, a 7, and shifted left
        // by 24.
        int box = i >> 6, row = i >> 4 & 2 | i & 1, column = i >> 1 & 15;
        return (uint)Permute((ulong)Boxes[box * 64 + row * 16 + column] << 28 - 4 * box, 32, Spread);
    })];

    /// <summary>Keys of the sixteen rounds.</summary>
    static ulong[] Rounds(ulong key)
    {
        // KeyFirst leaves out the lowest bit of each character, so "b" and "c" give the same round
        // keys, but still a different start of the chain.
        ulong picked = Permute(key, 64, KeyFirst);
        uint left = (uint)(picked >> 28), right = (uint)picked & 0xFFFFFFF;
        var rounds = new ulong[16];
        for (int i = 0; i < 16; i++)
        {
            int by = i is 0 or 1 or 8 or 15 ? 1 : 2;
            // Rotates within 28 bits: 0x8000001 by one becomes 0x0000003. The mask drops what the
            // shift pushes above them.
            left = (left << by | left >> 28 - by) & 0xFFFFFFF;
            right = (right << by | right >> 28 - by) & 0xFFFFFFF;
            rounds[i] = Permute((ulong)left << 28 | right, 56, KeySecond);
        }
        return rounds;
    }

    /// <summary>Takes bits from the given places, counted from 1 at the highest of `width` bits, and puts them in this order.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static ulong Permute(ulong bits, int width, ReadOnlySpan<byte> places)
    {
        ulong result = 0;
        // Place 1 of 32 bits means a shift by 31. The place listed first ends up highest, and the
        // result has as many bits as the table has places.
        foreach (byte place in places) result = result << 1 | bits >> width - place & 1;
        return result;
    }

    // Tables of the cipher's standard. All but the boxes say from which places a permutation takes its bits.

    static ReadOnlySpan<byte> First =>
    [
        58, 50, 42, 34, 26, 18, 10, 2, 60, 52, 44, 36, 28, 20, 12, 4, 62, 54, 46, 38, 30, 22, 14, 6, 64, 56, 48, 40, 32, 24, 16, 8,
        57, 49, 41, 33, 25, 17, 9, 1, 59, 51, 43, 35, 27, 19, 11, 3, 61, 53, 45, 37, 29, 21, 13, 5, 63, 55, 47, 39, 31, 23, 15, 7,
    ];

    /// <summary>
    /// Exactly undoes First: that one moves place 58 to place 1, and entry 58 here is 1. Changed
    /// alone, either would break deciphering.
    /// </summary>
    static ReadOnlySpan<byte> Last =>
    [
        40, 8, 48, 16, 56, 24, 64, 32, 39, 7, 47, 15, 55, 23, 63, 31, 38, 6, 46, 14, 54, 22, 62, 30, 37, 5, 45, 13, 53, 21, 61, 29,
        36, 4, 44, 12, 52, 20, 60, 28, 35, 3, 43, 11, 51, 19, 59, 27, 34, 2, 42, 10, 50, 18, 58, 26, 33, 1, 41, 9, 49, 17, 57, 25,
    ];

    static ReadOnlySpan<byte> Spread =>
    [
        16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25,
    ];

    static ReadOnlySpan<byte> KeyFirst =>
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];

    static ReadOnlySpan<byte> KeySecond =>
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    /// <summary>
    /// Four rows of 16 for each box, two lines of the listing. Like Spread, this must stay a
    /// property: a static array declared down here would still be null when SpreadBoxes is
    /// computed.
    /// </summary>
    static ReadOnlySpan<byte> Boxes =>
    [
        14, 4, 13, 1, 2, 15, 11, 8, 3, 10, 6, 12, 5, 9, 0, 7, 0, 15, 7, 4, 14, 2, 13, 1, 10, 6, 12, 11, 9, 5, 3, 8,
        4, 1, 14, 8, 13, 6, 2, 11, 15, 12, 9, 7, 3, 10, 5, 0, 15, 12, 8, 2, 4, 9, 1, 7, 5, 11, 3, 14, 10, 0, 6, 13,
        15, 1, 8, 14, 6, 11, 3, 4, 9, 7, 2, 13, 12, 0, 5, 10, 3, 13, 4, 7, 15, 2, 8, 14, 12, 0, 1, 10, 6, 9, 11, 5,
        0, 14, 7, 11, 10, 4, 13, 1, 5, 8, 12, 6, 9, 3, 2, 15, 13, 8, 10, 1, 3, 15, 4, 2, 11, 6, 7, 12, 0, 5, 14, 9,
        10, 0, 9, 14, 6, 3, 15, 5, 1, 13, 12, 7, 11, 4, 2, 8, 13, 7, 0, 9, 3, 4, 6, 10, 2, 8, 5, 14, 12, 11, 15, 1,
        13, 6, 4, 9, 8, 15, 3, 0, 11, 1, 2, 12, 5, 10, 14, 7, 1, 10, 13, 0, 6, 9, 8, 7, 4, 15, 14, 3, 11, 5, 2, 12,
        7, 13, 14, 3, 0, 6, 9, 10, 1, 2, 8, 5, 11, 12, 4, 15, 13, 8, 11, 5, 6, 15, 0, 3, 4, 7, 2, 12, 1, 10, 14, 9,
        10, 6, 9, 0, 12, 11, 7, 13, 15, 1, 3, 14, 5, 2, 8, 4, 3, 15, 0, 6, 10, 1, 13, 8, 9, 4, 5, 11, 12, 7, 2, 14,
        2, 12, 4, 1, 7, 10, 11, 6, 8, 5, 3, 15, 13, 0, 14, 9, 14, 11, 2, 12, 4, 7, 13, 1, 5, 0, 15, 10, 3, 9, 8, 6,
        4, 2, 1, 11, 10, 13, 7, 8, 15, 9, 12, 5, 6, 3, 0, 14, 11, 8, 12, 7, 1, 14, 2, 13, 6, 15, 0, 9, 10, 4, 5, 3,
        12, 1, 10, 15, 9, 2, 6, 8, 0, 13, 3, 4, 14, 7, 5, 11, 10, 15, 4, 2, 7, 12, 9, 5, 6, 1, 13, 14, 0, 11, 3, 8,
        9, 14, 15, 5, 2, 8, 12, 3, 7, 0, 4, 10, 1, 13, 11, 6, 4, 3, 2, 12, 9, 5, 15, 10, 11, 14, 1, 7, 6, 0, 8, 13,
        4, 11, 2, 14, 15, 0, 8, 13, 3, 12, 9, 7, 5, 10, 6, 1, 13, 0, 11, 7, 4, 9, 1, 10, 14, 3, 5, 12, 2, 15, 8, 6,
        1, 4, 11, 13, 12, 3, 7, 14, 10, 15, 6, 8, 0, 5, 9, 2, 6, 11, 13, 8, 1, 4, 10, 7, 9, 5, 0, 15, 14, 2, 3, 12,
        13, 2, 8, 4, 6, 15, 11, 1, 10, 9, 3, 14, 5, 0, 12, 7, 1, 15, 13, 8, 10, 3, 7, 4, 12, 5, 6, 11, 0, 14, 9, 2,
        7, 11, 4, 1, 9, 12, 14, 2, 0, 6, 10, 13, 15, 3, 5, 8, 2, 1, 14, 7, 4, 10, 8, 13, 15, 12, 9, 0, 3, 5, 6, 11,
    ];
}
