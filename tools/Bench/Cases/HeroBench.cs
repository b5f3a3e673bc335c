using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>The pages of heroes, for somebody who has all of them and a full bag.</summary>
static class HeroBench
{
    static readonly (SystemEnum State, bool IsMain)[] Pages =
        [(SystemEnum.Heros, false), (SystemEnum.MainHeroInfo, true), (SystemEnum.HeroDetail, true), (SystemEnum.HeroRise, false), (SystemEnum.Gong, false), (SystemEnum.Cook, false)];

    [Bench]
    static IEnumerable<Measure> Open()
    {
        GameHost.Start(Headless.Fresh(), BundleFiles.BesideProgram());
        PlatformTime.LocalTime();
        CGameRoot.LoadFileData();
        CNetSys account = CNetSys.Instance;
        account.OninitData();
        account.ImproveLevel(ResHeroData.MainHero, 60);
        foreach (ResHeroData hero in GameUtil.GetHeroList()) account.AddHeroOne(hero.data.id);
        foreach (ResItemData item in TableResMgr.All<ResItemData>().Where(item => item.type is not ItemType.E_Hero)) account.AddItemOne(item.data.id, 3);
        account.GameBegin();
        CGameRoot.EnterGame();

        double slowest = 0;
        string which = "";
        foreach ((SystemEnum state, bool isMain) in Pages)
        {
            double taken = Timing.Of(6, () =>
            {
                if (isMain) CGameRoot.SwitchState(state);
                else CGameRoot.OverlapState(state);
                World.Frame(1 / 60.0);
                if (isMain) CGameRoot.SwitchState(SystemEnum.Main);
                else CGameRoot.CloseOverlapState(state);
            })[0];
            if (taken > slowest) (slowest, which) = (taken, $"{state}");
        }
        yield return new($"hero pages opened with 64 heroes and a full bag: {which}", slowest, Unit.Milliseconds, 100);

        CGameRoot.OverlapState(SystemEnum.Heros);
        World.Frame(1 / 60.0);
        ScrollView list = UIManager.Instance.uiRoot.AllBelow<ScrollView>().First(view => view.Object.Name == "ScrollView_ScrollRect");
        bool back = false;
        yield return new("heroes scrolled by a row, each frame", Timing.Garbage(300, () =>
        {
            if (list.Seen.Start is <= 0 or >= 1) back = list.Seen.Start >= 1;
            list.ScrollBy(new(0, back ? -92 : 92));
            World.Frame(1 / 60.0);
        }), Unit.Bytes, 4000);
        World.Reset();
    }
}
