using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps for drawing the chart of a martial art.</summary>
static class ChartSteps
{
    [Step("points", "prints the places of the points and relics of the open martial art, as the table Acupoint has them")]
    static void Points(Session game)
    {
        game.EnsureRunning();
        SceneObject chart = UIManager.Instance.uiRoot.FindByName("PicPanel") is { IsActive: true } open
            ? open : throw new StepException("No martial art is open");
        foreach (string kind in (string[])["Points", "Relics"])
            foreach (SceneObject mark in chart.Find(kind)!.Children.Where(mark => mark.Active))
                Console.WriteLine(string.Create(CultureInfo.InvariantCulture, $"  {mark.Rect!.AnchoredPosition.X:f2},{mark.Rect.AnchoredPosition.Y:f2}"));
    }
}
