using Qelmarch.Engine;

namespace Qelmarch.Stage;

/// <summary>For whoever draws pages: look at one without playing up to it.</summary>
static class PageSteps
{
    [Step("page FOLDER/NAME", "shows a page file by itself; its faults end the run")]
    static void Page(Session game, string path)
    {
        game.Pass(0);
        int end = path.LastIndexOf('/');
        List<PageFault> faults = [];
        SceneObject root = new SceneObject("Looked at") { Layer = Camera.Interface!.Layers[0] }.Add<ScreenRoot>().Object;
        root.Add(new Canvas { Order = 1000 });
        SceneObject? page = PageLoader.Make($"uiprefabs/{path[..end]}", path[(end + 1)..], root, faults);
        if (page == null) throw new StepException($"There is no page {path}");
        if (faults.Count > 0) throw new StepException(string.Join('\n', faults));
        game.Pass(.1);
    }
}
