using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>Practising heroes, and adverts that speed practice up.</summary>
[ProtoContract, OpenToScripts]
public sealed class PracticeCS : Extensible, ISaveRecord
{
    [ProtoMember(1)] public List<PracticeOneCS> list = [];
    /// <summary>Until when adverts speed practice up.</summary>
    [ProtoMember(3)] public long ads_time;
    /// <summary>Since when adverts speed practice up.</summary>
    [ProtoMember(4)] public long ads_begin;
    /// <summary>Rewards of an advert, until the player takes them.</summary>
    [ProtoMember(5)] public List<ItemOneCs> rewards = [];

    // Spare fields, which nothing uses.
    [ProtoMember(23)] public int option_int_val1;
    [ProtoMember(24)] public int option_int_val2;
    [ProtoMember(25)] public int option_int_val3;
    [ProtoMember(26)] public int option_int_val4;
    [ProtoMember(27)] public int option_int_val5;
    [ProtoMember(28), DefaultValue("")] public string option_string_val1 = "";
    [ProtoMember(29), DefaultValue("")] public string option_string_val2 = "";
    [ProtoMember(30), DefaultValue("")] public string option_string_val3 = "";
    [ProtoMember(31), DefaultValue("")] public string option_string_val4 = "";
    [ProtoMember(32), DefaultValue("")] public string option_string_val5 = "";

    [ProtoMember(40, IsRequired = true)] public GameBaseCS baseCS { get; set; } = new();
}

[ProtoContract, OpenToScripts]
public sealed class PracticeOneCS : Extensible
{
    /// <summary>Place in the practice room.</summary>
    [ProtoMember(1)] public uint pos;
    [ProtoMember(2)] public uint heroId;
    [ProtoMember(3)] public long beginTime;
    /// <summary>Length in hours.</summary>
    [ProtoMember(4)] public int lastTime;
    /// <summary>True with a pill, which makes the practice bring more.</summary>
    [ProtoMember(5)] public bool isMed;
}
