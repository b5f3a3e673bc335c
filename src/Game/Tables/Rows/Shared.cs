using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>What every table asset holds: its rows, in the order of its file.</summary>
[ProtoContract]
public sealed class RecordList<T>
{
    [ProtoMember(1)] public readonly List<T> list = [];
}

/// <summary>An item and how many of it.</summary>
[ProtoContract]
public sealed class Reward
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>One goal of a task.</summary>
[ProtoContract]
public sealed class Condition
{
    [ProtoMember(1), Ref(typeof(ResMapInfo))] public uint scene;
    [ProtoMember(2), Ref(typeof(ResMonsterInfo))] public uint id;
    [ProtoMember(3)] public uint count;
}

/// <summary>One entry of a drop list: an item or a drop group, most items, chance in percent.</summary>
public sealed class DropItem
{
    public uint id;
    public uint maxNum;
    public float rate;
}

/// <summary>One enemy of a line-up. Star 0: the play mode decides; scale 0 reads as 1.</summary>
[ProtoContract]
public sealed class BattleList
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResHeroInfo))] public uint id;
    [ProtoMember(2)] public int pos;
    [ProtoMember(3)] public int star;
    [ProtoMember(4)] public int scale;
}

/// <summary>One line that somebody says.</summary>
[ProtoContract]
public sealed class DialogItem
{
    [ProtoMember(1)] public string content = "";
}

/// <summary>An item and how many of it, as the funds and recharge gifts hold them.</summary>
[ProtoContract]
public sealed class ResAwardAttr
{
    [ProtoMember(1), Ref(typeof(ResItemInfo))] public uint id;
    [ProtoMember(2)] public uint count;
}

/// <summary>One floor of a tower route.</summary>
[ProtoContract]
public sealed class EndlessTowerFloor
{
    [ProtoMember(1), Ref(typeof(ResEndlessTowerInfo))] public int id;
}
