using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game.Tables;

/// <summary>Somebody to fight: the figure on the map, the line-up behind it, and what is to be had.</summary>
[ProtoContract]
public sealed class ResMonsterInfo
{
    [ProtoMember(1)] public uint id;
    /// <summary>Who is seen on the map.</summary>
    [ProtoMember(3), Ref(typeof(ResHeroInfo))] public uint model_id;
    /// <summary>The drop groups that come on top of those of the map: group;most;percent.</summary>
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResDropInfo))] public string drop_id = "";
    /// <summary>For each of the line-up and each level of the map.</summary>
    [ProtoMember(5)] public uint exp;
    /// <summary>The same.</summary>
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7), DefaultValue("")] public string name = "";
    [ProtoMember(8)] public List<BattleList> battle_list = [];
    /// <summary>He comes only with this task.</summary>
    [ProtoMember(9), Ref(typeof(ResTaskInfo))] public uint task_id;
    /// <summary>The line after which he comes.</summary>
    [ProtoMember(10), Ref(typeof(ResStoryInfo))] public uint dialog_id;
    [ProtoMember(11)] public TaskMonsterType monster_type_task;
    [ProtoMember(12)] public MonsterType monster_type;
    /// <summary>0: that of the map.</summary>
    [ProtoMember(13), Ref(typeof(ResMonsterAttrInfo))] public uint level;
    /// <summary>Multiplies the figure on the map; 0 is 1.</summary>
    [ProtoMember(14)] public uint scale;
    /// <summary>Groups that come on top while night market is on there (MapEntry 3003).</summary>
    [ProtoMember(15), DefaultValue(""), Ref(typeof(ResDropInfo))] public string entry_drop = "";
    /// <summary>What it costs to challenge him: item;count.</summary>
    [ProtoMember(16), DefaultValue(""), Ref(typeof(ResItemInfo))] public string use_props = "";
}

/// <summary>One enemy of a line-up. Star 0: the play mode decides; scale 0 reads as 1.</summary>
[ProtoContract]
public sealed class BattleList
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResHeroInfo)), Ref(typeof(ResHeroAttrInfo))] public uint id;
    /// <summary>Where he stands, 0 to 8; beside the others where that is taken.</summary>
    [ProtoMember(2)] public int pos;
    [ProtoMember(3)] public int star;
    [ProtoMember(4)] public int scale;
}

public enum TaskMonsterType { E_NoneTask, E_MainMonster, E_RewardMonster, E_AdventureMonster }

public enum MonsterType { E_NormalMonster, E_EliteMonster, E_BossMonster }

public sealed class ResMonsterData(ResMonsterInfo row)
{
    public readonly ResMonsterInfo data = row;
    public readonly string monster_name = row.name;
    public readonly TaskMonsterType monster_type_task = row.monster_type_task;
    public readonly MonsterType monster_type = row.monster_type;
    public readonly List<DropItem> drops = Cells.Drops(row.drop_id);
    public readonly List<DropItem> entryDrop = Cells.Drops(row.entry_drop);
    public readonly List<BattleList> battle_list = [.. row.battle_list.TakeWhile(static enemy => enemy.id != 0)];
    /// <summary>What a challenge costs.</summary>
    public readonly List<Reward> use_props = Cells.Rewards(row.use_props);
}
