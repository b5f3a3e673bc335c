namespace Qelmarch.Game;

/// <summary>Somebody to talk to.</summary>
public class Npc2D : Move2D
{
    readonly Sidestep sidestep = new();
    bool hasLegs;

    public NPCType? Trade => Record?.npc_type;
    protected TabNPCData? Record => TableResMgr.GetRecordById<TabNPCData>(plantId);

    protected override bool IsPlant() => Account.IsIn(Place.Chapter) && base.IsPlant();

    /// <summary>The story has gone on: he comes, takes his leave, or walks over to his next place. Things can't walk away.</summary>
    public void FollowStory()
    {
        if (HadPlant == IsPlant()) return;
        if (HadPlant && hasLegs) WalkOff(Same(isThere: false));
        else if (Same(isThere: true) is not { hasLegs: true }) Respawn();
    }

    /// <summary>The same person at another place of this map, where he is about to come or to go: nobody is seen twice.</summary>
    Npc2D? Same(bool isThere) => Object.GetAbove<MapData>()?.Of<Npc2D>()
        .FirstOrDefault(one => one != this && one.plantId == plantId && one.HadPlant == isThere && one.IsPlant() != isThere);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        // Jars and milestones have no legs, but manners.
        if (Look is { } look && sidestep.Follow(Position, hasLegs, IsWalking)) look.LocalPosition = new(sidestep.Offset, 0);
    }

    public override void OnReached(ClickToMove role)
    {
        if (Record is not { } person) return;
        StopPathMove();
        LookAt(role.agent.Position);
        TaskType line = person.npc_type == NPCType.E_RewardTaskNpc ? TaskType.E_Reward : TaskType.E_Main;
        if (!TaskSys.TryNpcTask(line, plantId)) StorySys.OpenStoryUI(person, hasHeard => { if (hasHeard) NpcTrades.Open(person); });
    }

    protected override float? OnPlant(SceneObject look)
    {
        if (Record is not { } person)
        {
            Log.Warning($"Nobody knows person {plantId} on map {Map.mapid}.");
            return null;
        }
        hasLegs = Art.Catalogue.Figure($"{person.tab_data.model_id}")?.Voice is not (null or Art.Voice.None);
        string trade = AppHelper.GetNpcTypeName(person);
        return Stand(look, person.tab_data.model_id, person.npc_name, MapLook.Friend, sign: trade.Length > 0 ? $"<{trade}>" : "");
    }
}
