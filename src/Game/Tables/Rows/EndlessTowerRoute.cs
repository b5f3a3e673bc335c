using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>The floors of one climb.</summary>
[ProtoContract]
public sealed class ResEndlessTowerRouteInfo
{
    [ProtoMember(1)] public int id;
    [ProtoMember(2), Promised] public List<EndlessTowerFloor> floors = [];
}

/// <summary>One floor of a tower route.</summary>
[ProtoContract]
public sealed class EndlessTowerFloor
{
    [ProtoMember(1), Ref(typeof(ResEndlessTowerInfo))] public int id;
}

public sealed class TabEndlessTowerRouteData(ResEndlessTowerRouteInfo row)
{
    public readonly ResEndlessTowerRouteInfo data = row;
}
