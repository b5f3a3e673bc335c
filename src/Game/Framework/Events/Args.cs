namespace Qelmarch.Game;

/// <summary>A tab, cell, hero or item of a shop was picked. The sender decides what the fields mean.</summary>
public sealed class GameNotify : Notify.Args
{
    public int intContent;
    public string strContent = "";
    public object? objContent;
}

/// <summary>A monster that a task or a bounty places on the map.</summary>
public sealed class NotifyGameSpawn : Notify.Args
{
    public readonly uint task_id, dialog_id, monster_id;

    public NotifyGameSpawn(uint task, uint dialog) => (task_id, dialog_id) = (task, dialog);
    public NotifyGameSpawn(uint monster) => monster_id = monster;
}

/// <summary>A map object that is there again.</summary>
public sealed class NotifyMapSpawn(uint map, uint plant, uint instance) : Notify.Args
{
    public readonly uint mapId = map, plantId = plant, instanceId = instance;
}

/// <summary>The player has a free recruit draw again. `type` is its currency (ECoinType).</summary>
public sealed class NotifyEnrollRefresh(uint type) : Notify.Args
{
    public readonly uint type = type;
}

/// <summary>An hour of the day has begun, from 0 to 23.</summary>
[OpenToScripts]
public sealed class NotifyOnlineHour(int online) : Notify.Args
{
    public readonly int online = online;
}

/// <summary>Rewards that no fight shows are ready to be given.</summary>
/// <param name="closed">Called when the player has seen them.</param>
public sealed class NotifyRewards(Action<bool>? closed) : Notify.Args
{
    public readonly Action<bool>? closed = closed;
}
