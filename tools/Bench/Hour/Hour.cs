using System.Diagnostics;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>
/// Plays an hour: ten regions, fifty fights, and pages between them. Prints memory and slow frames. Only a published build is as fast as the players'
/// game.
/// </summary>
static class Hour
{
    const int Regions = 10, Fights = 5;
    const double RegionSeconds = 3600.0 / Regions, ReportSeconds = 600;
    /// <summary>
    /// Seconds of game time for a frame: `Frame` while pictures are being painted, so that they come as late as for players; otherwise `QuickFrame`.
    /// </summary>
    const double Frame = 1 / 60.0, QuickFrame = 1 / 15.0;
    const uint Level = 60, LastTask = 1090;

    static readonly SystemEnum[] Pages =
    [
        SystemEnum.Bag, SystemEnum.Heros, SystemEnum.MainHeroInfo, SystemEnum.Task, SystemEnum.Enroll, SystemEnum.WorldMap, SystemEnum.ShopMall,
        SystemEnum.Equip, SystemEnum.DailyTask, SystemEnum.Welfare, SystemEnum.HeroRise, SystemEnum.Practice, SystemEnum.Activity7Day,
        SystemEnum.HeroIsland, SystemEnum.Setting,
    ];

    static readonly Lazy<SKSurface> Surface = new(static () => SKSurface.Create(new SKImageInfo((int)Screen.Pixels.X, (int)Screen.Pixels.Y)));
    static readonly SlowFrames Slow = new();
    /// <summary>Milliseconds from the call for a page until all of it was seen, each time.</summary>
    static readonly Dictionary<SystemEnum, List<double>> Opened = [];
    static string doing = "";
    static double reported;
    static int fought;

    public static bool IsTask(string[] args)
    {
        if (args is not (["hour"] or ["hour", _, _])) return false;
        if (args is [_, var width, var height]) Screen.Resize(int.Parse(width), int.Parse(height));
        Play();
        return true;
    }

    static void Play()
    {
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        Assets.KeepPictures(Path.Combine(Path.GetTempPath(), "qelmarch-bench", "pictures"));
        CGameRoot.Instance.firstSystem = SystemEnum.FirstLoad;
        Until(static () => CGameRoot.mCurState == SystemEnum.Main);
        Enrich(CNetSys.Instance);
        Preferences.Player.Set("Speedup", 3.5f);   // most players use the fastest speed

        Console.WriteLine("minutes  resident  heap  reserved  assets  fights   (MB)");
        ResMapData[] maps = [.. TableResMgr.All<ResMapData>().Where(static map => map.map_type == MapTypeEnum.E_NormalMap)];
        for (int region = 0; region < Regions; region++)
        {
            double ends = Clock.SinceStart + RegionSeconds;
            ResMapData map = maps[region * maps.Length / Regions];
            doing = $"on {map.name}";
            MapSceneSys.Instance.ChangeMap(map.data.id, EMapLoadType.E_Dir);
            Until(static () => CGameRoot.mCurState == SystemEnum.Main);
            for (int fight = 0; fight < Fights; fight++)
            {
                Stroll(10);
                Fight();
                Look(Pages[fought % Pages.Length]);
                Look(Pages[fought * 2 % Pages.Length]);
            }
            while (Clock.SinceStart < ends) Stroll(5);
        }
        Console.WriteLine($"Never more than {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB resident.");
        Slow.Print();
        Console.WriteLine("page               first  again   (ms)");
        foreach ((SystemEnum page, List<double> times) in Opened.OrderByDescending(static page => page.Value.Min()))
            Console.WriteLine($"{page,-16}{times[0],8:0}  {times.Min(),5:0}");
        Assets.EndKeeping();
    }

    static void Enrich(CNetSys account)
    {
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        account.SetCurrentTask(TaskType.E_Main, LastTask, anew: true);
        account.ImproveLevel(ResHeroData.MainHero, Level);
        foreach (ResHeroData hero in GameUtil.GetHeroList()) account.AddHeroOne(hero.data.id);
        IEnumerable<ResItemData> things = TableResMgr.All<ResItemData>().Where(static item => item.type != ItemType.E_Hero);
        account.AddItems(things.Select(static item => new KeyPairVal(item.data.id, 3)));
        for (int station = 1; station < 5; station++)
        {
            HeroOneCS hero = account.heroDataCS.heros[station * 7];
            hero.level = Level;
            account.ChangeHeroStation(hero.id, station, true);
        }
    }

    /// <summary>Lets the role run to random points nearby.</summary>
    static void Stroll(double seconds)
    {
        for (double ends = Clock.SinceStart + seconds; Clock.SinceStart < ends; Step())
        {
            if (MaskTransfer.Instance.IsTransferring) FightOut();   // a monster on the way has started a fight
            if (CGameRoot.HasSystemOn2()) CGameRoot.SwitchStateSingleton(SystemEnum.Main);   // closes guides and talks
            if (ClickToMove.Instance is not { agent.IsWalking: false } role) continue;
            var way = new System.Numerics.Vector2(Chance.Fraction(-9, 9), Chance.Fraction(-9, 9));
            role.agent.SetDestination(WalkArea.Current!.Nearest(role.agent.Position + way));
        }
    }

    static void Fight()
    {
        MapData things = MapSceneSys.Instance.gridMapMgr!.mapData!;
        Monster2D[] foes = [.. things.Of<Monster2D>().Where(static one => one.HadPlant)];
        if (foes.Length == 0) return;
        Monster2D foe = foes[fought % foes.Length];
        MapSceneSys.Instance.Begin(new WildFight(BattleType.E_Normal, foe.plantId, foe.uid, Level));
        FightOut();
    }

    static void FightOut()
    {
        string before = doing;
        doing = $"{before}, against {MapSceneSys.Instance.BattleId}";
        fought++;
        Until(static () => CGameRoot.SystemIsOn(SystemEnum.Battle));
        BattleUISys.Instance.Battle!.IsAuto = true;
        Until(static () => CGameRoot.SystemIsOn(SystemEnum.BattleResult));
        Pass(2);
        BattleResultSys.Instance.Close();
        Until(static () => CGameRoot.mCurState == SystemEnum.Main && !MaskTransfer.Instance.IsTransferring);
        doing = before;
    }

    static void Look(SystemEnum page)
    {
        string before = doing;
        doing = $"{page} {before}";
        long began = Stopwatch.GetTimestamp();
        if (page is SystemEnum.MainHeroInfo or SystemEnum.Enroll) CGameRoot.SwitchStateSingleton(page);
        else CGameRoot.SwitchOverlapUIState(page);
        do Step();   // pages ask for their pictures only when they are first drawn
        while (Assets.IsPainting);
        if (!Opened.TryGetValue(page, out List<double>? times)) Opened[page] = times = [];
        times.Add(Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        Pass(4);
        CGameRoot.SwitchStateSingleton(SystemEnum.Main);
        Pass(1);
        doing = before;
    }

    static void Pass(double seconds)
    {
        for (double ends = Clock.SinceStart + seconds; Clock.SinceStart < ends;) Step();
    }

    static void Until(Func<bool> so)
    {
        double began = Clock.SinceStart;
        while (!so())
        {
            Step();
            if (Clock.SinceStart - began <= 600) continue;
            string open = string.Join(' ', CGameRoot.mOverlapState.Prepend(CGameRoot.mCurState));
            throw new TimeoutException($"{doing}: {open}, round {BattleUISys.Instance.Battle?.Round}");
        }
    }

    static void Step()
    {
        bool isPainting = Assets.IsPainting, isLoading = IsLoading;
        long began = Stopwatch.GetTimestamp();
        Slow.Begin();
        World.Frame(isPainting ? Frame : QuickFrame, Surface.Value.Canvas);
        if (!isLoading && !IsLoading) Slow.End(doing);
        int left = (int)(Frame * 1000 - Stopwatch.GetElapsedTime(began).TotalMilliseconds);
        if (isPainting && left > 0) Thread.Sleep(left);
        if (Clock.SinceStart - reported >= ReportSeconds) Report();
    }

    static bool IsLoading => CGameRoot.mCurState is SystemEnum.Loading or SystemEnum.FirstLoad || MaskTransfer.Instance is { IsTransferring: true };

    static void Report()
    {
        reported = Clock.SinceStart;
        Console.WriteLine($"{reported / 60,7:0}  {Mega(Environment.WorkingSet),8}  {Mega(GC.GetTotalMemory(false)),4}  "
            + $"{Mega(GC.GetGCMemoryInfo().TotalCommittedBytes),8}  {Mega(Assets.MadeBytes),6}  {fought,6}");

        static long Mega(long bytes) => bytes >> 20;
    }
}
