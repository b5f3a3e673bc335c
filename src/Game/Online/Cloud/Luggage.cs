using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// The save server has messages for sixteen records. The others travel at the end of one of these, where readers that don't know them
/// pass over them.
/// </summary>
[ProtoContract]
sealed class Luggage
{
    [ProtoMember(600)] public List<Piece> pieces = [];

    [ProtoContract]
    public sealed class Piece
    {
        [ProtoMember(1)] public string name = "";
        [ProtoMember(2)] public byte[] record = [];
    }
}
