using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Recharges of a minor in the current month.</summary>
[ProtoContract, OpenToScripts]
public sealed class MonthCardCS : Extensible, ISaveRecord
{
    [ProtoMember(3), DefaultValue("")] public string account = "";
    /// <summary>Year and month of the sum, such as 203005. Older saves only hold the month.</summary>
    [ProtoMember(4)] public long currentMonth;
    [ProtoMember(5)] public long currentMonthTotal;
    [ProtoMember(30, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}
