/*
 * Builds a list of long-term goals, with a count, a hint and a click action per row. ShowWishes
 * takes the rows from Wishes, which works them out afresh from the tables and the account and lets
 * small helpers pick the target that a hint names. A click runs the row's action, which opens a
 * page or goes through GoToDoor or GoToBoss to OfferBoat, where travel begins. LandOf and
 * RecordsOf tie a boss to a map and to the account's spawn records, and the class's reminders and
 * prizes lean on them too.
 */
namespace Qelmarch.Game;

// The story is told, and the ledger still has lines that nobody has crossed out.
public sealed partial class TaskSys
{
    /// <summary>
    /// Both ends count, so at most ten recipe ids are red books; the total shown is how many rows
    /// the table really has in that range.
    /// </summary>
    const uint FirstRedBook = 84001, LastRedBook = 84010;

    /// <summary>Something that can still be done.</summary>
    /// <param name="Next">What of it can be done today, or is nearest.</param>
    /// <param name="Most">Null where nobody has ever come to an end.</param>
    sealed record Wish(string Name, string Next, string Icon, long Done, long? Most, Action Go);

    /// <summary>
    /// Needs at least one explore map and one boss in the tables, because the last fallbacks index
    /// with [^1], which throws on an empty array. An empty range of red books is fine: NextPage
    /// then answers with its default.
    /// </summary>
    static Wish[] Wishes()
    {
        (List<HeroEntry> people, List<HeroEntry> missing) = (MainPlayerSys.Instance.m_herosData, MainPlayerSys.Instance.m_unHasHerosData);
        (string nextGuest, uint guest) = Nearest(missing, "能请来了", "都到齐了");
        (string nextStar, uint riser) = Nearest(people, "能升一颗星", "都到顶了");
        ResGoodsCompData[] redBooks = [.. TableResMgr.All<ResGoodsCompData>().Where(static recipe => recipe.data.id is >= FirstRedBook and <= LastRedBook)];
        (string nextPage, uint page) = NextPage(redBooks);
        // The weak ones are no match for who has seen the end.
        ResMapData[] sealedPlaces = [.. TableResMgr.All<ResMapData>().Where(static map => map.map_type == MapTypeEnum.E_ExploreMap)
            .OrderBy(static map => map.data.monster_level)];
        // The places rise by monster level, so the last match is the strongest. With levels 20, 40
        // and 60 and only 60 cleared, 40 is chosen. Once all are cleared, the strongest whose boss
        // isn't cleared follows, and at the very end simply the strongest.
        ResMapData door = sealedPlaces.LastOrDefault(static map => !Account.GetMapEntry_Clear(map.data.id))
            ?? sealedPlaces.LastOrDefault(static map => !Account.GetMapEntry_BossClear(map.data.id)) ?? sealedPlaces[^1];
        TabBossData[] bosses = [.. TableResMgr.All<TabBossData>()];
        TabBossData? owing = bosses.FirstOrDefault(OwesLastWeek);
        // A boss without any record counts as standing, since Any is false on an empty sequence.
        // The row's count of beaten bosses is the total minus these.
        TabBossData[] standing = [.. bosses.Where(static boss => !RecordsOf(boss).Any(static one => one.is_over))];
        // An unpaid reward from last week wins over everything. Then comes the last standing boss
        // in table order with tries left in all its records (no records passes too), then the last
        // standing one, then the last of the table.
        TabBossData boss = owing ?? standing.LastOrDefault(static boss => RecordsOf(boss).All(static one => Account.GetBossTriesLeft(one.inst_id) > 0))
            ?? standing.LastOrDefault() ?? bosses[^1];
        // The actions capture the targets picked above, so a click leads to what the hint names.
        // The boss hint rounds the remaining life up: a share of 0.123 reads 13%, and 0.001 still
        // reads 1% rather than 0%.
        return
        [
            new("同桌吃饭的人", nextGuest, "bowl-of-rice/EBC052", people.Count, people.Count + missing.Count,
                () => HeroGrowSys.Open(ETabType.StarUp, guest)),
            new("满了十星的人", nextStar, "round-star/F2C14E", people.Count(static hero => hero.Record!.star >= CNetSys.UsualStars), people.Count,
                () => HeroGrowSys.Open(ETabType.StarUp, riser)),
            new("英雄岛的台子", HeroIslandSys.Note, "island/8FC0A0", Account.shopRefreshCS.heroIsland_lst.topLevel, GameUtil.GetIslandMaxLevel(),
                static () => Open(SystemEnum.HeroIsland)),
            new("火候路的星", FireRoadSys.Note, "campfire/F08A4A", FireRoadSys.Won, CNetSys.MostStars, FireRoadSys.OpenSys),
            new("封着的地方", $"{door.name}，{(Account.GetItemCount(CNetSys.KeyOf(door)) > 0 ? "钥匙有了" : "还缺把钥匙")}", "locked-door/A08468",
                sealedPlaces.Count(static map => Account.GetMapEntry_Clear(map.data.id)), sealedPlaces.Length,
                () => GoToDoor(door, sealedPlaces.Where(place => place != door))),
            new("这周收拾的首领", boss.boss_name + (owing != null ? "还留着上周的赏"
                : LeftOf(boss) is > 0 and < 1 and var left ? $"还剩{Math.Ceiling(left * 100)}%的血" : $"，在{MapName(LandOf(boss))}"), "fish-monster/D87A6A",
                bosses.Length - standing.Length, bosses.Length, () => GoToBoss(boss)),
            new("无尽塔的层数", TowerGate.Note, "white-tower/C7A8E0", Account.roomCS.max_layer, null, TowerGate.Enter),
            new("缥缈之域的层数", FogGate.Note, "dust-cloud/9CC8D8", Account.battleGroundCS.level_max, null, FogGate.Enter),
            new("看过的红皮书", nextPage, "secret-book/E0604A", redBooks.Count(HasRead), redBooks.Length, () =>
            {
                // Zero means that no page is missing, either because a book can be bound or
                // because all are read; both cases lead to the books.
                if (page != 0)
                {
                    RapidUseSys.Open(new(page, 1));   // it says where to look
                    return;
                }
                Instance.Close();   // it would lie over the books
                HeroGongSys.OpenGongPage(CNetSys.MainHero);
            }),
        ];
    }

    /// <summary>Whoever's debts for his next star, or for coming, are nearly all found.</summary>
    static (string Next, uint Hero) Nearest(IEnumerable<HeroEntry> people, string ready, string none) => people
        .Select(static hero => (hero.HeroId, Debts: hero.ChipsForStar)).Where(static one => one.Debts.Need > 0)
        .OrderByDescending(static one => one.Debts.Have / (double)one.Debts.Need)
        .Select(one => (GameUtil.GetItemName(one.HeroId) + (one.Debts.Have < one.Debts.Need ? $"再攒{one.Debts.Need - one.Debts.Have}张欠条" : ready), one.HeroId))
        .FirstOrDefault((none, 0u));

    static bool HasRead(ResGoodsCompData book) => Account.HasBook(book.data.id);

    /// <summary>Of the book that is nearly whole, what is missing.</summary>
    static (string Next, uint Page) NextPage(IEnumerable<ResGoodsCompData> books) => books.Where(static book => !HasRead(book))
        .Select(static book => (Name: book.itemData.item_name, Lacks: book.MaterialsList.FindAll(static page => Account.GetItemCount(page.id) == 0)))
        .OrderBy(static one => one.Lacks.Count)
        .Select(static one => one.Lacks switch
        {
            [] => (one.Name + "能装订了", 0u),
            [var last] => ($"就缺{GameUtil.GetItemName(last.id)}", last.id),
            [var first, ..] => ($"{one.Name}缺{one.Lacks.Count}样", first.id),
        }).FirstOrDefault(("都看过了", 0u));

    /// <summary>Each rules where those live who are a little weaker than he.</summary>
    internal static uint LandOf(TabBossData boss)
    {
        uint level = GameUtil.GetFairLevel(boss.tab_data.level);
        // Takes the last match in table order without sorting, so the order of the map rows
        // decides the result. Last throws when no normal map with a herb drop lies at or below the
        // level.
        return TableResMgr.All<ResMapData>().Last(map => map is { map_type: MapTypeEnum.E_NormalMap, data.herb_drop: not "" }
            && map.data.monster_level <= level).data.id;
    }

    /// <summary>
    /// One boss with a record that earns a rank is enough; the records are searched again on every
    /// read.
    /// </summary>
    internal static bool HasFeltChief => TableResMgr.All<TabBossData>().Any(HasFelt);

    /// <summary>What was done to him this week is worth something.</summary>
    static bool HasFelt(TabBossData boss) =>
        RecordsOf(boss).Any(one => CNetSys.GetBossRank(boss.tab_data.id, CNetSys.GetKillPercent(one.bossRankCS)) != null);

    /// <summary>Monday came before the player had fetched it.</summary>
    static bool OwesLastWeek(TabBossData boss) =>
        RecordsOf(boss).Any(one => one.rank_list is [.., var last] && CNetSys.GetUntakenRank(boss.tab_data.id, last) != null);

    /// <summary>
    /// Matches by land, not by boss id, so bosses that share a land would share records. The query
    /// is lazy and filters anew each time it is enumerated.
    /// </summary>
    static IEnumerable<BossSpawnDataCS> RecordsOf(TabBossData boss) =>
        Account.bossSpawnCS.list.Where(one => MapData.LandOf(one.inst_id) == LandOf(boss));

    static void GoToBoss(TabBossData boss) => OfferBoat($"{boss.boss_name}在{MapName(LandOf(boss))}等着。", LandOf(boss), boss.tab_data.id);

    /// <param name="others">Whoever has bought a key wonders where else it fits.</param>
    static void GoToDoor(ResMapData place, IEnumerable<ResMapData> others)
    {
        uint outside = MapRoutes.Outside(place.data.id);
        string elsewhere = string.Join('、', others.Select(static other => $"{other.name}在{MapName(MapRoutes.Outside(other.data.id))}"));
        // The sealed place's own id is what gets looked for on the outside map, just as GoToBoss
        // passes the boss's id.
        OfferBoat($"{place.name}的门开在{MapName(outside)}。", outside, place.data.id, $"别处也有：{elsewhere}。");
    }

    /// <summary>Nobody takes a boat to where he is.</summary>
    static void OfferBoat(string news, uint land, uint what, string more = "")
    {
        MapSceneSys map = MapSceneSys.Instance;
        // Already there, he is asked nothing: both texts go unused, and he sets off at once from
        // the main state.
        if (map.mapid == land)
        {
            CGameRoot.SwitchStateSingleton(SystemEnum.Main);
            SetOff();
        }
        else ConfirmWinSys.Ask($"{news}有条船往那边去。{more}", () => map.AskToLeave(() =>
        {
            // The aim is set before the map change is requested. Nothing here happens unless the
            // player agrees and AskToLeave runs its callback.
            SetOff();
            map.ChangeMapBefore(land, what);
        }), no: "回头再说", yes: "上船");

        void SetOff()
        {
            Aim.Meet(Incident.Sent);
            MainGamePageSys.Instance.SetAutoMove(false);   // it is there that he wants to go, not into the next best fight
            // The target is looked up in the map that is handed to the delegate, not in the one
            // current now. It yields null when nothing there has that plantId.
            map.Approach(land, there => there.Of<Plant2D>().FirstOrDefault(one => one.plantId == what));
        }
    }

    static void Open(SystemEnum page) => CGameRoot.SwitchOverlapUIState(page);

    void ShowWishes()
    {
        Wish[] wishes = Wishes();
        // The cells read this one array, so indexes and rows stay matched; later progress shows
        // only after ShowWishes runs again.
        View.WishList.BindDataSource(wishes.Length, (cell, i) =>
        {
            (UIWishView row, Wish wish) = (cell.Get<UIWishView>()!, wishes[i]);
            row.Thing.Sprite = Assets.Sprite($"icon/{wish.Icon}");
            (row.Wish_Text.Text, row.Next_Text.Text) = (wish.Name, wish.Next);
            // Without an upper end only the bare count appears. Otherwise 3/10 is yellow, and
            // 10/10 or more is green.
            row.Done_Text.Text = wish.Most == null ? $"{wish.Done}"
                : GameUtil.ColorText($"{wish.Done}/{wish.Most}", wish.Done < wish.Most ? ETextColor.Normal_Yellow : ETextColor.Normal_Green);
            // Assigned rather than added, so a cell that is bound again keeps only its new row's
            // action.
            row.Row.Clicked = wish.Go;
        });
    }
}
