using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>Takes what waits behind the red dots of the day: for signing in, for what was done, for the first week.</summary>
sealed class Gifts(Touch touch)
{
    const int Most = 40;
    static readonly string[] Places = ["SignBtn", "DailyBtn", "Day7Btn"];

    public void Take()
    {
        foreach (string place in Places)
        {
            if (Target.Read(place).Seen is not { } button || !Touch.Glowing().Contains(button) || !touch.Tap(button)) continue;
            HashSet<SceneObject> tried = [];
            for (int i = 0; i < Most && Due(tried) is { } gift; i++) touch.Tap(gift);
            touch.BackToMap();
        }
    }

    /// <summary>A button that offers to take something comes before a dot, which may only lead to it.</summary>
    static SceneObject? Due(HashSet<SceneObject> tried) => Target.All<Button>()
        .Where(static button => button.Interactable && button.Object.Name.StartsWith("Take", StringComparison.Ordinal)).Select(static button => button.Object)
        .Concat(Touch.Glowing()).FirstOrDefault(thing => Target.PointOn(thing) != null && tried.Add(thing));
}
