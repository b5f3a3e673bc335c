namespace Qelmarch.Game;

// The story is told, and the ledger still has lines that nobody has crossed out.
public sealed partial class TaskSys
{
    /// <summary>Something that can still be done.</summary>
    /// <param name="Most">Null where nobody has ever come to an end.</param>
    sealed record Wish(string Name, string Icon, long Done, long? Most, Action Go);

    static Wish[] Wishes()
    {
        int people = Account.heroDataCS.heros.Count;
        ResMapData[] sealedPlaces = [.. TableResMgr.All<ResMapData>().Where(static map => map.map_type == MapTypeEnum.E_ExploreMap)];
        return
        [
            new("同桌吃饭的人", "bowl-of-rice/EBC052", people, people + GameUtil.GetHeroList().Count, static () => Leave(SystemEnum.Enroll)),
            new("满了十星的人", "round-star/F2C14E", Account.heroDataCS.heros.Count(static hero => hero.star >= CNetSys.UsualStars), people,
                static () => Leave(SystemEnum.MainHeroInfo)),
            new("英雄岛的台子", "island/8FC0A0", Account.shopRefreshCS.heroIsland_lst.topLevel, GameUtil.GetIslandMaxLevel(),
                static () => Open(SystemEnum.HeroIsland)),
            new("火候路的星", "campfire/F08A4A", Account.purgatoryCs.maxStar, CNetSys.MostStars, static () => Open(SystemEnum.FireRoad)),
            new("封着的地方", "locked-door/A08468", sealedPlaces.Count(static map => Account.GetMapEntry_BossClear(map.data.id)), sealedPlaces.Length,
                () => GoToDoor(sealedPlaces.FirstOrDefault(static map => !Account.GetMapEntry_BossClear(map.data.id)) ?? sealedPlaces[0])),
            new("无尽塔的层数", "white-tower/C7A8E0", Account.roomCS.max_layer, null, ToChallenges),
            new("缥缈之域的层数", "dust-cloud/9CC8D8", Account.battleGroundCS.level_max, null, ToChallenges),
            new("你自己的等级", "upgrade/D9C9A8", Account.accountCS.level, GameUtil.GetMaxLevel(), static () => Open(SystemEnum.MapExp)),
        ];
    }

    static void Open(SystemEnum page) => CGameRoot.SwitchOverlapUIState(page);
    static void Leave(SystemEnum page) => CGameRoot.SwitchStateSingleton(page);

    static void GoToDoor(ResMapData place)
    {
        uint outside = MapRoutes.Outside(place.data.id);
        ConfirmWinSys.Ask($"{place.name}还封着，门在{MapName(outside)}。有条船往那边去。", () => MapSceneSys.Instance.ChangeMapToDoor(outside, place.data.id),
            no: "回头再说", yes: "上船");
    }

    static void ToChallenges()
    {
        Instance.Close();
        MainGamePageSys.Instance.ShowWayToChallenges();
    }

    void ShowWishes()
    {
        Wish[] wishes = Wishes();
        View.WishList.BindDataSource(wishes.Length, (cell, i) =>
        {
            (UIWishView row, Wish wish) = (cell.Get<UIWishView>()!, wishes[i]);
            row.Thing.Sprite = Assets.Sprite($"icon/{wish.Icon}");
            row.Wish_Text.Text = wish.Name;
            row.Done_Text.Text = wish.Most == null ? $"{wish.Done}"
                : GameUtil.ColorText($"{wish.Done}/{wish.Most}", wish.Done < wish.Most ? ETextColor.Normal_Yellow : ETextColor.Normal_Green);
            row.Row.Clicked = wish.Go;
        });
    }
}
