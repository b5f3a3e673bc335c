using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Who fights: the main hero and those with the most stars, unless they are far behind the others.</summary>
sealed class LineUp(Touch touch)
{
    const int Size = 5;
    /// <summary>Whoever has this part of the own hero's level can fight beside him.</summary>
    const double Behind = .7;
    /// <summary>In front first, the middle row before the others.</summary>
    static readonly int[] Places = [1, 0, 2, 4, 3, 5, 7, 6, 8];

    public void Choose()
    {
        if (!touch.Tap("TeamModuleBtn")) return;
        touch.Tap("TeamModuleToggle");   // a red dot may have led him to whom he can make better
        UIHeroCellView[] rows = [.. Target.All<UIHeroCellView>()];
        if (rows.Length == 0) return;   // a guide may have called him back
        double enough = rows.Max(static row => row.Level) * Behind;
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

    /// <summary>Somebody stands there.</summary>
    static bool IsTaken(SceneObject place) =>
        place.Parent!.Children.Any(one => one.Name.StartsWith("Actor", StringComparison.Ordinal) && one.Rect?.AnchoredPosition == place.Rect!.AnchoredPosition);
}
