using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Account;

[ProtoContract]
public sealed class GameRecordCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<GameRecordOneCS> list = [];
    [ProtoMember(3), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
