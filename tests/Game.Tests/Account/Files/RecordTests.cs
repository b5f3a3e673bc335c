/*
 * Checks the stored form of save records: a record encoded by SaveCodec must read back equal and
 * be refused once damaged, and a few records must serialize to fixed bytes. It also looks for
 * record classes that can be reached neither from a saved component, a message nor a table. The
 * types come from SaveFiles.Components, so one that is added there is tested without a change
 * here. Sample supplies the filled records and lists the members, which the search for unsaved
 * classes follows as well.
 */
using System.Reflection;
using System.Text.Json;
using ProtoBuf;

namespace Qelmarch.Game.Tests.Account;

public sealed class RecordTests
{
    static readonly JsonSerializerOptions Everything = new() { IncludeFields = true };

    public static TheoryData<Type> Components => [.. SaveFiles.Components];

    [Theory, MemberData(nameof(Components))]
    public void Record_is_read_whole_and_refused_when_a_byte_has_changed(Type record)
    {
        // The filled record shows a member that gets lost on the way, the default one shows that
        // unset members don't upset the codec.
        foreach (ISaveRecord sample in new[] { Sample.Of(record), Default(record) })
        {
            byte[] bytes = SaveCodec.Encode(sample);
            ISaveRecord? back = Decode(record, bytes);
            Assert.NotNull(back);
            Assert.Equal(JsonSerializer.Serialize(sample, record, Everything), JsonSerializer.Serialize(back, record, Everything));
            Assert.Equal(bytes, SaveCodec.Encode(back));

            // The step grows with the record to limit the work: 900 bytes give a step of 4 and 225
            // tries, while below 300 bytes no position is left out.
            for (int at = 0; at < bytes.Length; at += 1 + bytes.Length / 300)
            {
                bytes[at] ^= 1;
                if (record != typeof(MainDBKeyCS)) Assert.Null(Decode(record, bytes));
                else Decode(record, bytes);   // it has no digest, but must not throw
                // The second XOR restores the bit, so that a try differs in one bit only and the
                // cut below starts from sound bytes.
                bytes[at] ^= 1;
            }
            Assert.Null(Decode(record, bytes[..(bytes.Length / 2)]));
            Assert.Null(Decode(record, [], tested: false));
        }
    }

    /// <summary>A record class that no save record contains would never be saved.</summary>
    [Fact]
    public void Every_record_class_is_saved()
    {
        Type[] messages = [typeof(NameCheckReq), typeof(NameCheckResp), typeof(SayHelloReq), typeof(SayHelloResp), typeof(IdTypeItem)];
        IEnumerable<Type> declared = typeof(ISaveRecord).Assembly.GetTypes()
            .Where(static type => type.IsSubclassOf(typeof(Extensible)) && type.IsDefined(typeof(ProtoContractAttribute)));
        // What remains is declared but reached from nowhere. A new record class fails here until a
        // component, message or table contains it.
        Assert.Empty(declared.Except(WithParts([.. SaveFiles.Components, .. messages])).Except(OfTables));
    }

    /// <summary>Records of all tables, with the records that they contain.</summary>
    internal static HashSet<Type> OfTables => WithParts(TableResMgr.m_tablePathDict.Values.Select(static table => table.Record));

    static HashSet<Type> WithParts(IEnumerable<Type> records)
    {
        // Also serves as the list of visited types: Add returns false for a known one, so records
        // that contain each other don't keep the loop going.
        HashSet<Type> reached = [.. records];
        var next = new Queue<Type>(reached);
        while (next.TryDequeue(out Type? type))
            foreach (MemberInfo member in Sample.Members(type))
            {
                Type held = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
                // A list counts as the type of its entries.
                if (held.IsGenericType) held = held.GenericTypeArguments[0];
                if (held.IsDefined(typeof(ProtoContractAttribute)) && reached.Add(held)) next.Enqueue(held);
            }
        return reached;
    }

    /// <summary>
    /// The bytes are written out by hand because a round trip would still pass if writer and reader
    /// changed together. In the first row AC02 is refresh_count: 0x2C + 2 * 128 = 300.
    /// </summary>
    [Theory]
    [InlineData(typeof(PubCS), "0801 0802 10AC02 F20100", "lists one by one, the header always")]
    [InlineData(typeof(RoleSpawnCS), "10FFFFFFFFFFFFFFFFFF01 6200 F20100", "negative numbers in ten bytes, nested records always")]
    [InlineData(typeof(ItemCs), "32051D0000C03F 3202 0801 F20100", "fractions in four bytes")]
    public void Record_keeps_the_format_of_other_versions(Type record, string hex, string why)
    {
        ISaveRecord sample = record == typeof(PubCS) ? new PubCS { list = [1, 2], refresh_count = 300 }
            : record == typeof(RoleSpawnCS) ? new RoleSpawnCS { x = -1 }
            : new ItemCs { day_limit = [new() { value = 1.5f }, new() { id = 1 }] };
        var stream = new MemoryStream();
        Serializer.NonGeneric.Serialize(stream, sample);
        Assert.True(hex.Replace(" ", "") == Convert.ToHexString(stream.ToArray()), $"{why}: {Convert.ToHexString(stream.ToArray())}");
    }

    static ISaveRecord Default(Type record)
    {
        var value = (ISaveRecord)Activator.CreateInstance(record)!;
        value.baseCS.key = "abcdefgh";
        if (value is not MainDBKeyCS main) return value;
        main.baseCS.playerID = "1";
        main.main_key = main.double_key = main.trible_key = "abcdefgh";
        return main;
    }

    /// <summary>
    /// The type is known only at run time, so the generic method is called by reflection. An
    /// exception in it arrives wrapped and fails the test. The lookup by name needs Decode to have
    /// a single public overload.
    /// </summary>
    static ISaveRecord? Decode(Type record, byte[] bytes, bool tested = true) =>
        (ISaveRecord?)typeof(SaveCodec).GetMethod(nameof(SaveCodec.Decode))!.MakeGenericMethod(record).Invoke(null, [bytes, tested]);
}
