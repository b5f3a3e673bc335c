using System.Diagnostics;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

/// <summary>The real game without a window, on a date of its own, with nothing in its account.</summary>
sealed class TestGame : IDisposable
{
    public const string SomeDay = "2030-05-01 08:00:00";

    readonly Func<DateTime> computer = PlatformTime.Computer;

    public TestDevice Device { get; } = new();

    public TestGame(string date = SomeDay)
    {
        World.Reset();
        Engine.Device.Host = Device;
        Preferences.Player = new("");
        Preferences.Secrets = new("");
        Chance.Seed(1);
        PlatformTime.Computer = () => DateTime.Parse(date);
        FirstScene.Create().firstSystem = SystemEnum.Main;
        PlatformTime.LocalTime();
    }

    public CNetSys Account => CNetSys.Instance;

    /// <summary>Starts as players do: with their account, or with a new one where the disk is empty.</summary>
    public TestGame Load(MemoryDisk? disk = null)
    {
        Account.Disk = disk ?? new();
        CGameRoot.LoadFileData();
        if (Account.CheckGameerror()) Account.OninitData();
        return this;
    }

    /// <summary>What the start of the game does once everything is loaded.</summary>
    public void Begin()
    {
        Account.GameBegin();
        GameTimeGlobal.Instance.InitData();
        CGameRoot.EnterGame();
    }

    public void Run(double seconds, double step = 1 / 60.0)
    {
        for (long frames = (long)Math.Round(seconds / step); frames > 0; frames--)
        {
            World.Frame(step);
            if (CGameRoot.mCurState == SystemEnum.Loading) BackgroundWork.Finish();   // maps are read on other threads, which know no game time
        }
    }

    /// <summary>Runs frames until a condition is met for which other threads work. False when it isn't met within 20 seconds.</summary>
    public bool RunUntil(Func<bool> isMet)
    {
        const double MostSeconds = 20;
        for (var watch = Stopwatch.StartNew(); !isMet(); Thread.Sleep(1))
        {
            if (watch.Elapsed.TotalSeconds > MostSeconds) return false;
            Run(1 / 60.0);
        }
        return true;
    }

    public void Dispose()
    {
        World.Reset();
        RemoteSetControl.Load("");
        PlatformTime.Computer = computer;
        Device.Dispose();
    }
}
