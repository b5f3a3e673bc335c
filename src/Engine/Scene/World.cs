using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>All objects, and the frame that moves them on. Only the host calls <see cref="Frame"/>.</summary>
public static class World
{
    const float FixedStepSeconds = .02f;

    internal static readonly List<SceneObject> TopLevel = [];
    /// <summary>Objects that are removed at the end of the frame.</summary>
    static readonly List<SceneObject> Destroyed = [];
    static readonly List<Component> NotStarted = [];
    static readonly HookList Updates = new(Hooks.Update, static part => part.OnUpdate());
    static readonly HookList AfterUpdates = new(Hooks.AfterUpdate, static part => part.OnAfterUpdate());
    static readonly HookList FixedSteps = new(Hooks.FixedStep, static part => part.OnFixedStep());
    /// <summary>Game time that no fixed step has covered yet.</summary>
    static double unsteppedSeconds;

    public static IReadOnlyList<SceneObject> Roots => TopLevel;

    /// <summary>An object by its path from the top, "UIRoot/Page/Title".</summary>
    public static SceneObject? Find(string path)
    {
        int end = path.IndexOf('/');
        string first = end < 0 ? path : path[..end];
        SceneObject? root = TopLevel.Find(r => r.Exists() && r.Name == first);
        return end < 0 ? root : root?.Find(path[(end + 1)..]);
    }

    /// <summary>Runs one frame. Many components rely on this order. Nothing is drawn without a canvas.</summary>
    public static void Frame(double seconds, SKCanvas? canvas = null)
    {
        Clock.Advance(seconds);
        Assets.Step();
        Input.BeginFrame();
        Pointer.Dispatch();
        Routines.StepFrame();
        Tweens.Step();

        for (int i = 0; i < NotStarted.Count; i++) Start(NotStarted[i]);
        NotStarted.Clear();
        Updates.Walk();
        Keys.Dispatch();   // after the text fields, which take keys first

        for (unsteppedSeconds += Clock.Step; unsteppedSeconds >= FixedStepSeconds; unsteppedSeconds -= FixedStepSeconds)
        {
            FixedSteps.Walk();
            Routines.Pass(Wait.FixedStep);
        }

        Touches.Report();
        AfterUpdates.Walk();
        Purge();
        Layouts.Settle();
        if (canvas != null) Camera.DrawAll(canvas);
        Mixer.RequestMissing();   // after drawing, so that sounds come before pictures: late ones aren't heard at all
        Routines.Pass(Wait.EndOfFrame);
        Purge();
        Input.EndFrame();
    }

    /// <summary>Destroys all objects but those with KeepAcrossScenes.</summary>
    public static void ClearScene()
    {
        foreach (SceneObject root in TopLevel.ToArray()) if (!root.KeepAcrossScenes) root.Destroy();
    }

    /// <summary>Empties the world and resets its clocks, for the next test or run.</summary>
    public static void Reset()
    {
        foreach (SceneObject root in TopLevel.ToArray()) root.Destroy();
        Purge();
        Routines.Clear();
        Tweens.Clear();
        Touches.Clear();
        Mixer.Clear();
        WalkArea.Current = null;
        NotStarted.Clear();
        unsteppedSeconds = 0;
        Clock.Reset();
        Input.Reset();
        Pointer.Reset();
    }

    static void Start(Component part)
    {
        part.Listed &= ~Hooks.Start;
        if (!part.IsLive || part.Started) return;
        part.Started = true;
        part.Guard(static part => part.OnStart());
    }

    /// <summary>Lists a component that has become live for the calls that its type needs.</summary>
    internal static void List(Component part)
    {
        if (!part.Started && (part.Listed & Hooks.Start) == 0)
        {
            part.Listed |= Hooks.Start;
            NotStarted.Add(part);
        }
        Hooks hooks = HookTable.Of(part.GetType());
        if ((hooks & Hooks.Update) != 0) Updates.Add(part);
        if ((hooks & Hooks.AfterUpdate) != 0) AfterUpdates.Add(part);
        if ((hooks & Hooks.FixedStep) != 0) FixedSteps.Add(part);
        if ((hooks & Hooks.Layout) != 0) Layouts.Add(part);
    }

    internal static void Add(SceneObject root) => TopLevel.Add(root);
    internal static void Drop(SceneObject root) => TopLevel.Remove(root);
    internal static void RemoveLater(SceneObject thing) => Destroyed.Add(thing);

    static void Purge()
    {
        for (int i = 0; i < Destroyed.Count; i++) Destroyed[i].Remove();
        Destroyed.Clear();
    }
}
