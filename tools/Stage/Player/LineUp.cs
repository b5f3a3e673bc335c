using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Puts the main hero into the line-up, and the four others with the most stars. Heroes far below the highest level come last.</summary>
sealed class LineUp(Touch touch)
{
    const int Size = 5;
    /// <summary>Share of the highest level that a hero needs to be preferred for the line-up.</summary>
    const double MinLevelShare = .7;
    /// <summary>Stations in the order in which they are filled: front row first, and the middle of each row before its sides.</summary>
    static readonly int[] Places = [1, 0, 2, 4, 3, 5, 7, 6, 8];

    public void Choose()
    {
        if (!touch.Tap("TeamModuleBtn")) return;
        touch.Tap("TeamModuleToggle");   // the page may open on another tab because of a red dot
        UIHeroCellView[] rows = [.. Target.All<UIHeroCellView>()];
        if (rows.Length == 0) return;   // a guide may have closed the page
        double enough = rows.Max(static row => row.Level) * MinLevelShare;
        UIHeroCellView[] best =
        [
            .. rows.Take(1),
            .. rows.Skip(1).OrderByDescending(row => row.Level >= enough).ThenByDescending(static row => row.Stars)
                .ThenByDescending(static row => row.Level).Take(Size - 1),
        ];
        foreach (UIHeroCellView row in rows.Except(best)) if (row.IsInTeam) touch.Tap(row.Object);
        foreach (UIHeroCellView row in best)
            if (!row.IsInTeam && touch.Tap(row.Object)) touch.Tap(Places.Select(PlaceOf).First(static place => !IsTaken(place)));
        touch.BackToMap();
    }

    static SceneObject PlaceOf(int number) => Target.Read($"pos{number}_Trans").Find();

    /// <summary>True when a hero stands at the station.</summary>
    static bool IsTaken(SceneObject place) =>
        place.Parent!.Children.Any(one => one.Name.StartsWith("Actor", StringComparison.Ordinal) && one.Rect?.AnchoredPosition == place.Rect!.AnchoredPosition);
}
