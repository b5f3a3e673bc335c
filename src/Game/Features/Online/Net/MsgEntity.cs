using System.Buffers.Binary;

namespace Qelmarch.Game;

/// <summary>A message to or from the save server. Its header has four numbers, highest byte first, in a different order for each direction.</summary>
public sealed record MsgEntity(int MsgID, int TimeStamp, byte[] MsgBody)
{
    const int HeaderLength = 16;
    /// <summary>Most bytes of a body, as many as the server accepts from the game.</summary>
    const int MaxBodyBytes = 16 << 20;

    /// <summary>The message as it is sent: number of bytes that follow, time, 0, id, body.</summary>
    public byte[] ToFrame()
    {
        byte[] frame = new byte[HeaderLength + MsgBody.Length];
        Write(0, MsgBody.Length + HeaderLength - sizeof(int));
        Write(4, TimeStamp);
        Write(12, MsgID);
        MsgBody.CopyTo(frame, HeaderLength);
        return frame;

        void Write(int at, int number) => BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(at), number);
    }

    /// <summary>Reads the next message: id, time, 0, length of the body, body.</summary>
    /// <exception cref="IOException">The server has gone, or has sent an impossible length.</exception>
    public static async Task<MsgEntity> Read(Stream stream, CancellationToken end)
    {
        byte[] header = new byte[HeaderLength];
        await stream.ReadExactlyAsync(header, end);
        int length = Number(12);
        if (length is < 0 or > MaxBodyBytes) throw new IOException($"A message of {length} bytes.");
        byte[] body = new byte[length];
        await stream.ReadExactlyAsync(body, end);
        return new(Number(0), Number(4), body);

        int Number(int at) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(at));
    }
}
