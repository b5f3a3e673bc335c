using System.Buffers.Binary;

namespace Qelmarch.Game;

/// <summary>
/// A message to or from the save server. Its header has four numbers, highest byte first; the two sides put them in different orders.
/// </summary>
public sealed record MsgEntity(int MsgID, int TimeStamp, byte[] MsgBody)
{
    const int HeaderLength = 16, LongestBody = 1 << 20;   // a rich save has a thirtieth of it in all

    /// <summary>As it goes out: how many bytes follow, time, nothing, id.</summary>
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

    /// <summary>The next one that comes in: id, time, nothing, length of the body. However the network cuts it, it is read whole.</summary>
    /// <exception cref="IOException">The other side has gone, or says what can't be.</exception>
    public static async Task<MsgEntity> Read(Stream stream, CancellationToken end)
    {
        byte[] header = new byte[HeaderLength];
        await stream.ReadExactlyAsync(header, end);
        int length = Number(12);
        if (length is < 0 or > LongestBody) throw new IOException($"A message of {length} bytes.");
        byte[] body = new byte[length];
        await stream.ReadExactlyAsync(body, end);
        return new(Number(0), Number(4), body);

        int Number(int at) => BinaryPrimitives.ReadInt32BigEndian(header.AsSpan(at));
    }
}
