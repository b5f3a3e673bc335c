using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>The player id, and the key that names all other files.</summary>
[ProtoContract, OpenToScripts]
public sealed class MainDBKeyCS : Extensible, ISaveRecord
{
    [ProtoMember(1, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
    [ProtoMember(2), DefaultValue("")] public string main_key = "";
    [ProtoMember(3), DefaultValue("")] public string double_key = "";
    [ProtoMember(4), DefaultValue("")] public string trible_key = "";
}
