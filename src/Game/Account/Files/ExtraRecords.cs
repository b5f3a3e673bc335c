using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The save server only has messages for sixteen records. All others are sent at the end of one of these, where older readers skip them.</summary>
[ProtoContract]
sealed class ExtraRecords
{
    [ProtoMember(600)] public List<ExtraRecord> pieces = [];

    [ProtoContract]
    public sealed class ExtraRecord
    {
        [ProtoMember(1)] public string name = "";
        [ProtoMember(2)] public byte[] record = [];
    }
}
