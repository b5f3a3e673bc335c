using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

[ProtoContract]
public sealed class ResEndlessTowerPathInfo
{
    [ProtoMember(1)] public int id;
    [ProtoMember(2), DefaultValue("")] public string path = "";
}
