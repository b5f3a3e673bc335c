/*
 * Fills a grid with names and values, one cell for each pair in list order.
 */
namespace Qelmarch.Game;

/// <summary>A name with its value, one line of <c>&lt;pairs/&gt;</c>.</summary>
public sealed class PairView : BaseUIView
{
    [Bind] public readonly Label Name_Text = null!, Value_Text = null!;
    [Bind] public readonly SceneObject Band = null!;

    public static void Show(GridLayoutHelper grid, IReadOnlyList<(string Name, string Value)> pairs) => grid.BindDataSource(pairs.Count, (cell, i) =>
    {
        PairView view = cell.Get<PairView>()!;
        (view.Name_Text.Text, view.Value_Text.Text) = pairs[i];
        // Cells 0, 2, 4 show the band; odd ones hide it, in case a cell is reused.
        view.Band.Active = i % 2 == 0;
    });
}
