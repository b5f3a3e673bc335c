namespace Qelmarch.Game;

// The ways to a fight that isn't on this map.
public sealed partial class MainGamePageSys
{
    const uint StrawMan = 600001, HotRoadLevel = 14;
    const string KnowsChallenges = "KnowsChallenges", ToldOfChallenges = "ToldOfChallenges";

    /// <summary>They come with the story and with levels, on the back of the rail, where nobody would look for them.</summary>
    static readonly string[] Openings =
    [
        "“挑战”开门了，在“换一排”后头。英雄岛二十层有个线轴，等人去拽。",
        "火候路给你留了口灶，进“挑战”就能上手。",
        "陪练馆收你了：有人领了工钱，等着挨打。",
        "雾散开一条缝，“挑战”里多了个去处。",
        "够六十级了，无尽塔肯让你进门。",   // TowerGate.Level
    ];

    /// <summary>Who comes to each of them then can win there.</summary>
    static uint[] OpeningLevels =>
        [HotRoadLevel, TableResMgr.All<TabMapCopyExpData>().First().tab_data.level, FogGate.Level, TowerGate.Level];

    /// <summary>So many of the openings have come.</summary>
    int OpenChallenges => !View.ChallengeModuleBtn.Object.Active ? 0 : 1 + OpeningLevels.Count(static level => AccountMag.Level >= level);
    public bool HasChallenges => OpenChallenges > 0;
    bool HasNewChallenges => OpenChallenges > Preferences.Player.Get(KnowsChallenges, 0);

    void TellOfChallenges()
    {
        if (!HasNewChallenges || Preferences.Player.Get(ToldOfChallenges, 0) >= OpenChallenges) return;
        Preferences.Player.Set(ToldOfChallenges, OpenChallenges);
        MessageTipSys.ShowMessage(Openings[OpenChallenges - 1]);
    }

    /// <summary>The player has turned to something else: what lay open over the map goes.</summary>
    public void HideSubModulePanel()
    {
        if (!IsSysEnter) return;
        View.SubModulePanel.Active = false;
        CloseBuffDetail();
    }

    /// <summary>He is on his way back from one of them that has a map of its own, or asks somebody in first.</summary>
    public bool ReturnsToChallenges { get; set; }

    /// <summary>Whoever comes back from a fight of that list finds it as he left it.</summary>
    public void ReturnToChallenges()
    {
        if (Remedy == null) ShowWayToChallenges();
        else ReturnsToChallenges = true;
    }

    void ShowWayToChallenges()
    {
        if (!IsSysEnter) return;
        if (View.PanelOneBtn.Active) SwapRail();
        ShowSubModulePanel();
    }

    void ShowSubModulePanel()
    {
        View.SubModulePanel.Active = true;
        GameStationSys.Instance.StopNaming();
        Button[] ways = [View.FireRoadBtn, View.MapExpBtn, View.BattleGroundBtn, View.NoLimitRoomBtn];
        int known = Preferences.Player.Get(KnowsChallenges, 0) - 1, open = OpenChallenges - 1;   // the door itself comes first
        for (int i = 0; i < ways.Length; i++) Light(ways[i], i >= known && i < open);
        if (HasNewChallenges) Preferences.Player.Set(KnowsChallenges, OpenChallenges);
        (Button Way, Prize? Prize)[] prizes =
        [
            (View.ChallengeIslandBtn, Prize.OfIsland), (View.FireRoadBtn, Prize.OfFire), (View.MapExpBtn, Prize.OfHalls),
            (View.BattleGroundBtn, Prize.OfFog), (View.NoLimitRoomBtn, Prize.OfTower),
        ];
        foreach ((Button way, Prize? prize) in prizes) ShowPrize(way, prize);
        string[] told = [.. prizes.Where(one => one.Prize != null && Array.IndexOf(ways, one.Way) < open)
            .Select(static one => one.Way.Object.Find("Title")!.Get<Label>()!.Text + one.Prize)];
        View.TopNoticeText.Text = told.Length > 0 ? Chance.Of(told) : GameUtil.RandomTip();
        NoteChallenges();
    }

    static void ShowPrize(Button way, Prize? prize)
    {
        Image gift = way.Object.Find("Gift")!.Get<Image>()!;
        gift.Object.Active = prize != null;
        if (prize != null) ItemCellRenderer.SetItemIcon(gift, prize.Value.Thing);
        way.Object.Find("GiftPlace")!.Get<Label>()!.Text = prize?.Place ?? "";
    }

    /// <summary>What is still to be had today.</summary>
    void NoteChallenges()
    {
        View.ChallengeText.Text = HeroChallengeSys.Note;
        View.IslandText.Text = $"{GameUtil.GetText(HubTexts.Island,
            GameUtil.ColorText($"{Account.shopRefreshCS.heroIsland_lst.topLevel}", ETextColor.Normal_Yellow))}　{HeroIslandSys.Today}";
        View.FireRoadText.Text = FireRoadSys.Note;
        View.MapExpText.Text = MapExpSys.Note;
        View.BattleGroundText.Text = FogGate.Note;
        View.NoLimitRoomText.Text = TowerGate.Note
            + (Account.roomCS.max_layer is > 0 and var best ? $"　到{GameUtil.ColorText($"{best}", ETextColor.Normal_Yellow)}层" : "");
    }

    static void StartTestFight() => Map.Begin(new(BattleType.E_Deadman, StrawMan));
}
