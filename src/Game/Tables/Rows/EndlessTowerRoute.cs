/*
 * Stores a tower route as a list of floor entries; the wrapper keeps the row itself, so both see
 * the same list.
 */
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The floors of one way through the endless tower.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEndlessTowerRouteInfo : Extensible
{
    [ProtoMember(1)] public int id;
    [ProtoMember(2), Promised] public List<EndlessTowerFloor> floors = [];
}

[ProtoContract, OpenToScripts]
public sealed class EndlessTowerFloor : Extensible
{
    /// <summary>
    /// Refers to a row of ResEndlessTowerInfo by its id, which is a separate field from layer.
    /// </summary>
    [ProtoMember(1), Ref(typeof(ResEndlessTowerInfo))] public int id;
}

[OpenToScripts]
public sealed class TabEndlessTowerRouteData(ResEndlessTowerRouteInfo row)
{
    public readonly ResEndlessTowerRouteInfo data = row;
}
