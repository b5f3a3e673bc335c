using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Notes about the account, with its money at that moment.</summary>
[ProtoContract, OpenToScripts]
public sealed class GameRecordCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<GameRecordOneCS> list = [];
    [ProtoMember(3), DefaultValue("")] public string account = "";
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class GameRecordOneCS : Extensible
{
    /// <summary>Kind of the note.</summary>
    [ProtoMember(1)] public uint op;
    [ProtoMember(2)] public ulong coin;
    [ProtoMember(3)] public ulong diamond;
    [ProtoMember(4), DefaultValue("")] public string msg = "";
    [ProtoMember(5)] public long time;
    /// <summary>The time as text.</summary>
    [ProtoMember(6), DefaultValue("")] public string date = "";
}
