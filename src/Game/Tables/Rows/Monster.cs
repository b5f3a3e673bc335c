using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A monster on a map: its figure, the line-up that fights for it, and what a win gives.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResMonsterInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    /// <summary>Figure that is seen on the map.</summary>
    [ProtoMember(3), Ref(typeof(ResHeroInfo))] public uint model_id;
    /// <summary>Drop groups that a win can give besides those of the map: group;most;percent.</summary>
    [ProtoMember(4), DefaultValue(""), Ref(typeof(ResDropInfo))] public string drop_id = "";
    /// <summary>Experience for a win, multiplied by the number of monsters in the line-up and by the map's level.</summary>
    [ProtoMember(5)] public uint exp;
    /// <summary>Gold for a win, multiplied by the number of monsters in the line-up and by the map's level.</summary>
    [ProtoMember(6)] public uint gold;
    [ProtoMember(7), DefaultValue("")] public string name = "";
    [ProtoMember(8)] public List<BattleList> battle_list = [];
    /// <summary>Task during which the monster appears; 0 for none.</summary>
    [ProtoMember(9), Ref(typeof(ResTaskInfo))] public uint task_id;
    /// <summary>Last line of the talk after which a task's monster appears.</summary>
    [ProtoMember(10), Ref(typeof(ResStoryInfo))] public uint dialog_id;
    [ProtoMember(11)] public TaskMonsterType monster_type_task;
    [ProtoMember(12)] public MonsterType monster_type;
    /// <summary>Level of the monster; 0 for that of the map.</summary>
    [ProtoMember(13), Ref(typeof(ResMonsterAttrInfo))] public uint level;
    /// <summary>Factor for the size of the figure on the map; 0 counts as 1.</summary>
    [ProtoMember(14)] public uint scale;
    /// <summary>Drop groups that a win can give as well while the map has entry 3003 (night market): group;most;percent.</summary>
    [ProtoMember(15), DefaultValue(""), Ref(typeof(ResDropInfo))] public string entry_drop = "";
    /// <summary>Items that it costs to fight the monster: item;count.</summary>
    [ProtoMember(16), DefaultValue(""), Ref(typeof(ResItemInfo))] public string use_props = "";
}

/// <summary>One enemy of a line-up.</summary>
[ProtoContract, OpenToScripts]
public sealed class BattleList : Extensible
{
    [ProtoMember(1, IsRequired = true), Ref(typeof(ResHeroInfo)), Ref(typeof(ResHeroAttrInfo))] public uint id;
    /// <summary>Station from 0 to 8. If it is taken, the enemy gets a free one.</summary>
    [ProtoMember(2)] public int pos;
    /// <summary>Stars of the enemy; 0 for those that the play mode or map gives.</summary>
    [ProtoMember(3)] public int star;
    /// <summary>Factor for the size in fights; 0 counts as 1.</summary>
    [ProtoMember(4)] public int scale;
}

public enum TaskMonsterType { E_NoneTask, E_MainMonster, E_RewardMonster, E_AdventureMonster }

public enum MonsterType { E_NormalMonster, E_EliteMonster, E_BossMonster }

[OpenToScripts]
public sealed class ResMonsterData(ResMonsterInfo row)
{
    public readonly ResMonsterInfo data = row;
    public readonly string monster_name = row.name;
    public readonly TaskMonsterType monster_type_task = row.monster_type_task;
    public readonly MonsterType monster_type = row.monster_type;
    public readonly List<DropItem> drops = Cells.Drops(row.drop_id);
    public readonly List<DropItem> entryDrop = Cells.Drops(row.entry_drop);
    public readonly List<BattleList> battle_list = [.. row.battle_list.TakeWhile(static enemy => enemy.id != 0)];
    public readonly List<Reward> use_props = Cells.Rewards(row.use_props);
}
