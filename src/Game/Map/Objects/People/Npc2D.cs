/*
 * Shows a person from the NPC table and, once the role arrives, holds the figure still before the
 * map is told.
 */
namespace Qelmarch.Game;

/// <summary>An NPC that can be talked to.</summary>
public class Npc2D : Move2D
{
    /// <summary>Null for an NPC without a record.</summary>
    internal TabNPCData? Record => TableResMgr.GetRecordById<TabNPCData>(plantId);

    protected override bool IsPlant() => Account.IsIn(Place.Chapter) && base.IsPlant();

    public override void OnReached(ClickToMove role)
    {
        if (Record == null) return;
        // Also cancels the rest timer, which would otherwise send the figure walking again.
        StopPathMove();
        LookAt(role.agent.Position);
        Map.FireReached(this);
    }

    protected override float? OnPlant(SceneObject look)
    {
        if (Record is not { } person)
        {
            Log.Warning($"NPC {plantId} on map {Map.mapid} has no record.");
            return null;
        }
        string type = AppHelper.GetNpcTypeName(person);
        // A type that is empty or equals the name adds nothing, so no sign is written.
        bool saysMore = type.Length > 0 && type != person.npc_name;
        return ShowFigure(look, person.tab_data.model_id, person.npc_name, MapLook.Friend, sign: saysMore ? $"<{type}>" : "");
    }
}
