using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>The floors of one climb.</summary>
[ProtoContract]
public sealed class ResEndlessTowerRouteInfo
{
    [ProtoMember(1)] public int id;
    [ProtoMember(2)] public List<EndlessTowerFloor> floors = [];
}

public sealed class TabEndlessTowerRouteData(ResEndlessTowerRouteInfo row)
{
    public readonly ResEndlessTowerRouteInfo data = row;
}
