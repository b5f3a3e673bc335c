/*
 * Checks the byte format of messages to and from the save server, and of the frames between
 * developers' sockets. Answer builds incoming frames by hand, so reading is tested apart from the
 * game's own writing, while outgoing frames are compared with fixed hex text. Lengths that can't
 * be true have to be refused.
 */
using System.Buffers.Binary;

namespace Qelmarch.Game.Tests.Features.Online;

public sealed class MessageTests
{
    /// <summary>Gives at most five bytes at a time, as networks may do.</summary>
    sealed class SlowStream(byte[] bytes) : MemoryStream(bytes)
    {
        /// <summary>
        /// A header of 16 bytes thus takes four reads, 5 + 5 + 5 + 1. A reader that trusts a single
        /// read would fail.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken end = default) =>
            base.ReadAsync(buffer[..Math.Min(buffer.Length, 5)], end);
    }

    /// <summary>
    /// Puts the id at byte 0, the length at byte 12 and the body from byte 16, all numbers
    /// big-endian. The length is given apart from the body, so that a test can make it wrong.
    /// </summary>
    static byte[] Answer(int id, int length, params byte[] body)
    {
        byte[] frame = new byte[16 + body.Length];
        BinaryPrimitives.WriteInt32BigEndian(frame, id);
        BinaryPrimitives.WriteInt32BigEndian(frame.AsSpan(12), length);
        body.CopyTo(frame, 16);
        return frame;
    }

    [Fact]
    public async Task Messages_are_read_from_any_pieces_and_written_in_their_format()
    {
        using var stream = new SlowStream([.. Answer(80002, 3, 1, 2, 3), .. Answer(20000, 0), .. Answer(20003, 1, 9)]);
        List<(int, string)> heard = [];
        for (int i = 0; i < 3; i++)
        {
            MsgEntity message = await MsgEntity.Read(stream, default);
            heard.Add((message.MsgID, Convert.ToHexString(message.MsgBody)));
        }
        Assert.Equal([(80002, "010203"), (20000, ""), (20003, "09")], heard);
        // The first number counts the bytes after itself: three fields of 4 and a body of 10 make
        // 22, or 0x16. Then come 99, a zero and the id 80001.
        Assert.Equal("00000016" + "00000063" + "00000000" + "00013881" + "0102030405060708090A",
            Convert.ToHexString(new MsgEntity(80001, 99, [1, 2, 3, 4, 5, 6, 7, 8, 9, 10]).ToFrame()));
    }

    [Theory]
    [InlineData(-1), InlineData(int.MaxValue), InlineData(5)]   // the last one ends too early
    public async Task Message_with_an_impossible_length_is_refused(int length)
    {
        using var stream = new MemoryStream(Answer(80002, length, 1, 2, 3));
        await Assert.ThrowsAnyAsync<IOException>(() => MsgEntity.Read(stream, default));
    }

    [Theory]
    [InlineData(40, 500, true)]
    [InlineData(-1, 500, false), InlineData(40, -1, false), InlineData(40, int.MaxValue, false), InlineData(int.MaxValue, 1, false)]
    public void Frame_between_developers_sockets_has_possible_lengths(int preSize, int size, bool isRead) =>
        Assert.Equal(isRead, Head.Read(new Head(E_MessageID.BagCS, preSize, size).Write())?.size == size);
}
