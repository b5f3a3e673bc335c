/*
 * Opens a page and runs the two tools of an AcupointTool on it, ToolAcupoint before ToolSarira,
 * within the one step that a script calls.
 */
using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>Steps for drawing the chart of a martial art.</summary>
static class ChartSteps
{
    [Step("points FOLDER/NAME", "shows charts from the file of a page, and prints where their points and relics are, for the table Acupoint")]
    static void Points(Session game, string path)
    {
        SceneObject page = PageSteps.Page(game, path);
        AcupointTool tool = page.GetOrAdd<AcupointTool>();
        tool.ToolAcupoint();
        tool.ToolSarira();
    }
}
