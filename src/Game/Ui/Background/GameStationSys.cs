namespace Qelmarch.Game;

/// <summary>Where rewards fly into the bag.</summary>
public sealed class UIGameStationPageView : BaseUIView
{
    [Bind] public readonly SceneObject AnimatePanel = null!;
}

/// <summary>The name of a place just entered.</summary>
public sealed class MapLockItemView : BaseUIView
{
    [Bind] public readonly Label Lock_Text = null!;
}

/// <summary>Shows what the player receives, one thing after the other.</summary>
public sealed class GameStationSys : CGameOverlapSys<GameStationSys>
{
    readonly Queue<BagItem> pendingItems = [];

    public void EnqueueRewardItem(BagItem item)
    {
        if (item.TableId != 0) pendingItems.Enqueue(item);
    }
}
