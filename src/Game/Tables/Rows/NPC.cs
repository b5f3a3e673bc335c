using System.ComponentModel;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>A person who stands on a map or speaks in talks.</summary>
[ProtoContract, OpenToScripts]
public sealed class ResNPCInfo : Extensible
{
    [ProtoMember(1)] public uint id;
    [ProtoMember(2), Ref(typeof(ResHeroInfo))] public uint model_id;
    [ProtoMember(3), DefaultValue("")] public string name = "";
    [ProtoMember(4)] public NPCType type;
    /// <summary>Lines of which the NPC says a random one when no task is due.</summary>
    [ProtoMember(6)] public List<DialogItem> dialog = [];
}

[ProtoContract, OpenToScripts]
public sealed class DialogItem : Extensible
{
    [ProtoMember(1)] public string content = "";
}

public enum NPCType
{
    E_StoryNpc = 1,
    E_CookingNpc,
    E_MedicineNpc,
    E_MakeNpc,
    E_ShopOneNpc,
    E_ShopTwoNpc,
    E_RewardTaskNpc,
    E_AdventureNpc,
    E_Pub,
    E_Travel,
    E_Gamble,
    E_BattleGround,
    E_GongComp,
    E_GemComp,
}

[OpenToScripts]
public sealed class TabNPCData(ResNPCInfo row)
{
    public readonly ResNPCInfo tab_data = row;
    public readonly string npc_name = row.name;
    public readonly NPCType npc_type = row.type;
    public readonly List<DialogItem> dialog = [.. row.dialog.Where(line => line.content.Length > 0)];
}
