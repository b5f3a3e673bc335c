namespace Qelmarch.Game;

/// <summary>Shows what the player receives, one thing after the other.</summary>
public sealed class GameStationSys : CGameOverlapSys<GameStationSys>
{
    readonly Queue<BagItem> pendingItems = [];

    public void EnqueueRewardItem(BagItem item)
    {
        if (item.TableId != 0) pendingItems.Enqueue(item);
    }
}
