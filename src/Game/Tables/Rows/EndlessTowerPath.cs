/*
 * Pairs the stored row of a tower path with a wrapper that hands its text on unsplit.
 */
using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The maps of one way through the endless tower.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResEndlessTowerPathInfo : Extensible
{
    [ProtoMember(1)] public int id;
    /// <summary>
    /// Map ids share one text with ';' between them, in the form "3;5".
    /// </summary>
    [ProtoMember(2), DefaultValue(""), Ref(typeof(ResMapInfo), Between = ';'), Promised] public string path = "";
}

[OpenToScripts]
public sealed class TabEndlessTowerPathData(ResEndlessTowerPathInfo row)
{
    public readonly ResEndlessTowerPathInfo data = row;
    public readonly string path = row.path;
}
