/*
 * Checks RecordReader against the protobuf serialiser and against bytes built by hand. Real tables
 * have to survive a round trip unchanged, members unknown to a record have to stay readable, and
 * broken input has to raise InvalidDataException.
 */
using System.Reflection;
using ProtoBuf;

namespace Qelmarch.Game.Tests;

public class RecordReaderTests
{
    /// <summary>Reads every table and has the serialiser write it again: the bytes have to be the same.</summary>
    [Fact]
    public void Record_reader_agrees_with_the_serialiser()
    {
        // The record type is known only at run time, so the generic check is closed over it by
        // reflection.
        MethodInfo same = typeof(RecordReaderTests).GetMethod(nameof(Same), BindingFlags.NonPublic | BindingFlags.Static)!;
        foreach (TableEntry table in TableResMgr.m_tablePathDict.Values)
            same.MakeGenericMethod(table.Record).Invoke(null, [TableResMgr.Source!.Read("tableres", table.Asset)!]);
    }

    static void Same<T>(byte[] bytes)
    {
        var again = new RecordList<T>();
        again.list.AddRange(RecordReader.ReadList<T>(bytes));
        var written = new MemoryStream();
        Serializer.Serialize(written, again);
        Assert.Equal(bytes, written.ToArray());
    }

    [Fact]
    public void Record_reader_keeps_unknown_members_and_negative_numbers()
    {
        var written = new MemoryStream();
        Serializer.Serialize(written, new Newer { id = 7, pos = -3, name = "x", weight = 1.5, share = .5f, bonus = 9 });
        // Builds a list of one entry by hand: 1 << 3 | 2 is 10, the tag of member 1 with a length,
        // and one byte is enough for a length up to 127.
        BattleList read = Assert.Single(RecordReader.ReadList<BattleList>([1 << 3 | 2, (byte)written.Length, .. written.ToArray()]));
        Assert.Equal((7u, -3, 0), (read.id, read.pos, read.star));
        Assert.Equal(("x", 1.5, .5f), (Extensible.GetValue<string>(read, 20), Extensible.GetValue<double>(read, 21), Extensible.GetValue<float>(read, 22)));
    }

    /// <summary>
    /// In turn: a length of 5 with two bytes left, a number cut off in the middle, a length where
    /// the numeric id belongs, and a tag with the undefined wire type 7.
    /// </summary>
    [Theory]
    [InlineData(new byte[] { 10, 5, 8, 1 })]
    [InlineData(new byte[] { 10, 2, 8, 0x80 })]
    [InlineData(new byte[] { 10, 3, 10, 1, 65 })]
    [InlineData(new byte[] { 0x47, 0x49, 0x46 })]
    public void Record_reader_refuses_cut_and_foreign_bytes(byte[] bytes) =>
        Assert.Throws<InvalidDataException>(() => RecordReader.ReadList<BattleList>(bytes));

    [ProtoContract]
    public sealed class Newer
    {
        [ProtoMember(1)] public uint id;
        [ProtoMember(2)] public int pos;
        [ProtoMember(20)] public string name = "";
        [ProtoMember(21)] public double weight;
        [ProtoMember(22)] public float share;
        [ProtoMember(23)] public long bonus;
    }
}
