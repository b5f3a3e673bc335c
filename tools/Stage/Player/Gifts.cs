using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>Takes the gifts behind red dots: for signing in, for daily goals, and of the first week.</summary>
sealed class Gifts(Touch touch)
{
    /// <summary>Most gifts that are taken on one page.</summary>
    const int Most = 40;
    /// <summary>Buttons of the pages with gifts.</summary>
    static readonly string[] Places = ["SignBtn", "DailyBtn", "Day7Btn"];

    public void Take()
    {
        foreach (string place in Places)
        {
            if (Target.Read(place).Seen is not { } button || !Touch.Glowing().Contains(button) || !touch.Tap(button)) continue;
            HashSet<(SceneObject, string)> tried = [];
            for (int i = 0; i < Most && Due(tried) is { } gift; i++) touch.Tap(gift);
            touch.BackToMap();
        }
    }

    /// <summary>Next control to tap: buttons that take a gift first, then other controls with a red dot. Null when all were tried.</summary>
    static SceneObject? Due(HashSet<(SceneObject, string)> tried) => Target.All<Button>()
        .Where(static button => button.Interactable && button.Object.Name.StartsWith("Take", StringComparison.Ordinal)).Select(static button => button.Object)
        .Concat(Touch.Glowing()).FirstOrDefault(thing => Target.PointOn(thing) != null && tried.Add((thing, WordsOn(thing))));

    /// <summary>All texts on a control. A row of a list shows another gift once its own was taken.</summary>
    static string WordsOn(SceneObject thing) => string.Concat(thing.AllBelow<Label>().Select(static label => label.Text));
}
