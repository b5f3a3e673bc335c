using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>The busiest map: entered for the first time and again, walked over, looked at, and left for others many times.</summary>
static class MapBench
{
    /// <summary>Ids of maps.</summary>
    const uint Busiest = 111015, Other = 111001;
    const double Frame = 1 / 60.0;
    const int Changes = 50;

    static readonly SKSurface Surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y, SKColorType.Rgba8888, SKAlphaType.Premul));

    [Bench]
    static IEnumerable<Measure> WalkedMap()
    {
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        CGameRoot.Instance.firstSystem = SystemEnum.FirstLoad;
        Until(static () => CGameRoot.mCurState == SystemEnum.Main);

        yield return new("a map chosen and shown, its ground painted", Enter(Busiest), Unit.Milliseconds, 1500 * 3);
        Enter(Other);
        yield return new("the same map again", Enter(Busiest), Unit.Milliseconds, 500 * 3);

        ClickToMove role = ClickToMove.Instance;
        BackgroundWork.Finish();
        int step = 0;
        // The role runs to and fro, so that the camera always moves.
        double scrolled = Timing.Of(200, () =>
        {
            if (!role.agent.IsWalking) role.agent.SetDestination(role.agent.Position + new Vector2(++step % 2 == 0 ? 5 : -5, 0));
            World.Frame(Frame, Surface.Canvas);
        })[0];
        yield return new("a frame of it while the role runs", scrolled, Unit.Milliseconds, 8 * 3);

        role.RoleStopMove();
        // All other pages are prepared in the background, one every second or two. Their work must not be measured.
        for (double ready = Clock.Now + 2 * CGameRoot.mSysDic.Count; Clock.Now < ready; BackgroundWork.Finish()) World.Frame(1);
        yield return new("garbage of a frame while only others walk about", Timing.Garbage(600, static () => World.Frame(Frame, Surface.Canvas)), Unit.Bytes,
            200);

        long before = Memory();
        for (int i = 0; i < Changes; i++) Enter(i % 2 == 0 ? Other : Busiest);
        yield return new($"memory after {Changes} more maps, against before", Memory() / (double)before, Unit.Times, 1.2);
        World.Reset();
    }

    /// <summary>Milliseconds from the choice until the loading screen goes.</summary>
    static double Enter(uint map)
    {
        long began = System.Diagnostics.Stopwatch.GetTimestamp();
        MapSceneSys.Instance.ChangeMap(map, EMapLoadType.E_Dir);
        Until(static () => CGameRoot.mCurState == SystemEnum.Main);
        return System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    /// <summary>Runs frames as fast as a window shows them until `so` is true.</summary>
    static void Until(Func<bool> so)
    {
        while (!so())
        {
            long began = System.Diagnostics.Stopwatch.GetTimestamp();
            World.Frame(Frame, Surface.Canvas);
            int left = (int)(Frame * 1000 - System.Diagnostics.Stopwatch.GetElapsedTime(began).TotalMilliseconds);
            if (left > 0) new ManualResetEventSlim().Wait(left);
        }
    }

    /// <summary>Bytes in use after the pictures of other maps have been dropped.</summary>
    static long Memory()
    {
        for (double ready = Clock.Now + 20; Clock.Now < ready; BackgroundWork.Finish()) World.Frame(.1, Surface.Canvas);
        GC.Collect();
        return Environment.WorkingSet;
    }
}
