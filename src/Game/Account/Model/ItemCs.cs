using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class ItemCs : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<ItemOneCs> array = [];
    [ProtoMember(4), DefaultValue("")] public string account = "";
    [ProtoMember(6)] public List<KeyValue> day_limit = [];
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
