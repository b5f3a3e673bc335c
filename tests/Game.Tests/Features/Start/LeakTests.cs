using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests.Features.Start;

public class LeakTests
{
    /// <summary>A listener, a routine or a movement that still holds a page keeps its view in memory.</summary>
    [Fact]
    public void Pages_leave_no_memory_behind()
    {
        using var game = new TestGame();
        SystemEnum[] states = [SystemEnum.Start, SystemEnum.Loading];
        List<WeakReference> views = [];
        OpenAll(game, states, views);
        game.Run(1);   // some pages fade out first
        int objects = Count(), drawn = Renderer.All.Count;
        for (int i = 0; i < 500; i++) OpenAll(game, states, views);
        game.Run(1);
        Assert.Equal((objects, drawn), (Count(), Renderer.All.Count));
        GC.Collect();
        // Pages that are kept are no leak. The last ones may still lie on the stack.
        Assert.InRange(views.Count(view => view.Target is BaseUIView page && !page.Exists()), 0, 4);
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static void OpenAll(TestGame game, SystemEnum[] states, List<WeakReference> views)
    {
        foreach (SystemEnum state in states)
        {
            CGameRoot.SwitchState(state);
            views.AddRange(UIManager.Instance.uiRoot.AllBelow<BaseUIView>().Select(view => new WeakReference(view)));
            game.Run(2 / 60.0);
        }
        CGameRoot.SwitchState(SystemEnum.Main);
        game.Run(2 / 60.0);
    }

    static int Count() => World.Roots.Sum(Below);
    static int Below(SceneObject parent) => 1 + parent.Children.Sum(Below);
}
