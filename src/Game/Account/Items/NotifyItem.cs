namespace Qelmarch.Game;

/// <summary>An item that has come into the bag.</summary>
/// <param name="isNew">False for an item that the player had before, such as a piece that is taken off.</param>
public sealed class NotifyItem(BagItem item, bool isNew) : Notify.Args
{
    public readonly BagItem item = item;
    public readonly bool isNew = isNew;
}
