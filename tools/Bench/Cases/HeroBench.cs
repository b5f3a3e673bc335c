using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Bench;

/// <summary>Measures the pages of heroes for an account with all heroes and a full bag.</summary>
static class HeroBench
{
    static readonly (string Page, SystemEnum State)[] Pages =
    [
        ("uiplayer/uiplayerpage", SystemEnum.Heros), ("uiheroinfo/uiheroinfopage", SystemEnum.MainHeroInfo), ("uiskill/uiheroskill", SystemEnum.HeroDetail),
        ("uiherorise/uiherorise", SystemEnum.HeroRise), ("uiherogong/uiherogong", SystemEnum.Gong), ("uicook/uicookpage", SystemEnum.Cook),
    ];

    [Bench]
    static IEnumerable<Measure> Open()
    {
        CNetSys account = NewGame.Begin();
        account.ImproveLevel(ResHeroData.MainHero, 60);
        foreach (ResHeroData hero in GameUtil.GetHeroList()) account.AddHeroOne(hero.data.id);
        foreach (ResItemData item in TableResMgr.All<ResItemData>().Where(item => item.type is not ItemType.E_Hero)) account.AddItemOne(item.data.id, 3);
        account.GameBegin();
        CGameRoot.EnterGame();

        // Each call builds a new page and draws it once, as for a player who opens it for the first time.
        using var surface = SKSurface.Create(new SKImageInfo((int)Screen.Design.X, (int)Screen.Design.Y));
        foreach ((string page, SystemEnum state) in Pages)
        {
            bool isMain = state is SystemEnum.MainHeroInfo or SystemEnum.HeroDetail;
            double taken = Timing.Of(4, () =>
            {
                if (state == SystemEnum.MainHeroInfo) HeroInfoSys.Open(ETabType.Hero_Enhance, ResHeroData.MainHero);
                else if (isMain) CGameRoot.SwitchState(state);
                else CGameRoot.OverlapState(state);
                World.Frame(1 / 60.0, surface.Canvas);
                if (isMain) CGameRoot.SwitchState(SystemEnum.Main);
                else CGameRoot.CloseOverlapState(state);
                UIManager.Instance.UnloadUI(page);
            })[0];
            yield return new($"{page} opened with 64 heroes and a full bag", taken, Unit.Milliseconds, 100);
        }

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
