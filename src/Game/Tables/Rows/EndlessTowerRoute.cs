using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResEndlessTowerRouteInfo
{
    [ProtoMember(1)] public int id;
    [ProtoMember(2)] public List<EndlessTowerFloor> floors = [];
}
