using System.Buffers.Binary;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Kinds of messages between the developers' sockets, each for a part of the save.</summary>
public enum E_MessageID
{
    GameCfgCS = 1,
    AccountCS,
    RoleSpawnCS,
    BagCS,
    HeroCS,
    TaskCS,
    MapSpawnCS,
    BossSpawnCS,
    RefreshEnrollCS,
    RefreshShopCS,
    heroTravelCS,
    WelfareCS,
}

/// <summary>Begins a frame, before a <see cref="PreHead"/> and the body. It fills 256 bytes, and the first one is 0, as in no text.</summary>
/// <param name="preSize">Bytes of the <see cref="PreHead"/>.</param>
/// <param name="size">Bytes of the body.</param>
readonly record struct Head(E_MessageID protrol, int preSize, int size)
{
    public const int Length = 256;
    const int MaxBodyBytes = 1 << 20;
    const char Opcode = '1';

    public int FrameLength => Length + preSize + size;

    public byte[] Write()
    {
        byte[] bytes = new byte[Length];
        BinaryPrimitives.WriteUInt16BigEndian(bytes, (ushort)protrol);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(2), preSize);
        BinaryPrimitives.WriteInt32BigEndian(bytes.AsSpan(6), size);
        BinaryPrimitives.WriteUInt16BigEndian(bytes.AsSpan(10), Opcode);
        return bytes;
    }

    /// <summary>Null when these can't be the lengths of a frame.</summary>
    public static Head? Read(ReadOnlySpan<byte> bytes)
    {
        var head = new Head((E_MessageID)BinaryPrimitives.ReadUInt16BigEndian(bytes),
            BinaryPrimitives.ReadInt32BigEndian(bytes[2..]), BinaryPrimitives.ReadInt32BigEndian(bytes[6..]));
        return head is { preSize: >= PreHead.IdLength and <= PreHead.MaxLength, size: >= 0 and <= MaxBodyBytes } ? head : null;
    }
}

/// <summary>Who sends a frame: the player id, then the pass value of the settings.</summary>
static class PreHead
{
    /// <summary>Bytes of the player id.</summary>
    public const int IdLength = 32;
    /// <summary>Bytes that id and pass value have at most.</summary>
    public const int MaxLength = 1024;

    public static byte[] Write(string id, string passport) => Encoding.UTF8.GetBytes($"{id,-IdLength}{passport}");

    /// <summary>Only the player id, because the pass value must not be logged.</summary>
    public static string ReadId(ReadOnlySpan<byte> bytes) => Encoding.UTF8.GetString(bytes[..IdLength]).Trim();
}
