using System.Numerics;

namespace Qelmarch.Game;

// The player's head, the map's name, and notes about the map.
public sealed partial class MainGamePageSys
{
    /// <summary>Percent by which each beaten monster weakens the boss of an endless tower floor.</summary>
    const int WeakerPercent = 5;
    /// <summary>Number of beaten monsters from which on the boss doesn't get weaker.</summary>
    const int MaxWeakeningKills = 10;
    /// <summary>Letters to which names of maps are filled up in the note about year monsters, so that they stand in columns.</summary>
    const int NameLetters = 4;
    /// <summary>Names of maps in a row of the note about year monsters.</summary>
    const int NamesInRow = 4;

    public void RefreshPlayerHead()
    {
        if (!IsSysEnter) return;
        uint need = GameUtil.GetLevelExp(AccountMag.Level, true);
        View.PlayerNameText.Text = AccountMag.Name;
        View.PlayerLvText.Text = $"{AccountMag.Level}";
        View.RateText.Text = $"{AccountMag.Exp}/{need}";
        View.ExpSliderImg.Fill = need == 0 ? 0 : Math.Min(1, AccountMag.Exp / (float)need);
    }

    void RefreshMapInfo()
    {
        if (Place == null) return;
        bool isBattleGround = Map.IsBattleGroundMap();
        View.MapNameText.Text = isBattleGround ? BattleGroundGate.PlaceName : PlaceName;
        View.Panel.Active = !isBattleGround;
        View.BattleGroundPanel.Active = isBattleGround;
        View.BtnSweep_BG.SetReady(Account.battleGroundCS.level <= Account.battleGroundCS.level_max);
        View.BossBtn.Object.Active = Account.GetMapEntry(Map.mapid).Count > 0;
        RefreshRecord();
        RefreshBattleGroundBuffs();
    }

    static ResMapData? Place => TableResMgr.GetRecordById<ResMapData>(Map.mapid);

    /// <summary>The map's name; in the battleground and in the endless tower with the floor.</summary>
    public static string PlaceName => Utility.Fill(Place?.data.name ?? "", Map.IsBattleGroundMap() ? Account.battleGroundCS.level : Account.roomCS.layer);

    /// <summary>Shows how many monsters are left on treasure and secret maps, and the floor in the endless tower.</summary>
    void RefreshRecord()
    {
        bool isTreasure = Map.IsTreasureMap(), isEndlessTower = Map.IsEndlessRoom();
        View.EndlessPanel.Active = isEndlessTower || isTreasure || Map.IsSealedPlace();
        View.EL_TitleText.Object.Active = !isEndlessTower;
        if (isEndlessTower)
        {
            EndlessTowerCS tower = Account.roomCS;
            View.EL_text.Text = GameUtil.GetText(HubTexts.EndlessTowerRecord, tower.layer, tower.total_key, tower.kill_num,
                Math.Min(tower.kill_num, MaxWeakeningKills) * WeakerPercent, tower.max_layer, tower.max_key);
            if (TransferEndless2D.IsAtTheTop) View.EL_text.Text += $"\n{GameUtil.GetText(HubTexts.EndlessTowerTop)}";
        }
        else if (View.EndlessPanel.Active)
        {
            View.EL_TitleText.Text = GameUtil.GetText(isTreasure ? HubTexts.TreasureMapRecord : HubTexts.SecretMapRecord);
            View.EL_text.Text = GameUtil.GetText(HubTexts.MonstersLeft, Map.gridMapMgr?.left_monster_num ?? 0);
        }
    }

    /// <summary>Lists heroes of the line-up whose vision is unlocked, with the number of fights for which their true qi pays for it.</summary>
    void RefreshYiXiangPanel()
    {
        List<HeroEntry> heroes = MainPlayerSys.Instance.GetBattleHeroes().FindAll(static hero => hero.UnlockYx);
        View.YiXiangPanel.Active = heroes.Count > 0;
        int price = GameUtil.GetControlValInt(PriceValues.QiForVision);
        YiXiangItemView[] slots = [.. View.YiXiangPanel.AllBelow<YiXiangItemView>()];
        for (int i = 0; i < slots.Length; i++)
        {
            HeroEntry? hero = heroes.ElementAtOrDefault(i);
            YiXiangItemView slot = slots[i];
            slot.YiXianglImg_Image.Active = hero == null;
            slot.MaskImage.Object.Active = slot.GaiImage.Active = hero != null;
            if (hero == null) continue;
            int fights = price > 0 ? Math.Max(0, hero.GongExp / price) : 0;
            slot.HeadlImg_Image.Sprite = Assets.Sprite(hero.ItemData.head_icon);
            slot.HeadlImg_Image.Object.GetOrAdd<Group>().Tone = fights > 0 && hero.OpenYx ? Tone.Colour : Tone.Grey;
            slot.BatText.Text = $"{fights}";
            slot.AddListeners(slot.MaskImage, Sounds.Tap, () => SwitchVision(hero, canPay: fights > 0));
        }
    }

    /// <summary>Switches a hero's vision on or off. Without the true qi for a fight, opens the page where the hero gets more.</summary>
    static void SwitchVision(HeroEntry hero, bool canPay)
    {
        string name = GameUtil.ColorText(hero.ItemData.item_name, ETextColor.Normal_Yellow);
        if (!canPay)
        {
            MessageTipSys.ShowMessage(HubTexts.NoBreath, name);
            HeroGongSys.OpenGongPage(hero.HeroId);
            return;
        }
        Account.OpenCloseHeroYx(hero.HeroId);
        MessageTipSys.ShowMessage(hero.OpenYx ? HubTexts.SightOn : HubTexts.SightOff, name);
    }

    void ShowMapDetail()
    {
        View.MapText.Text = DescribeEntries(Account.GetMapEntry(Map.mapid));
        View.MapDetail.Active = true;
    }

    /// <summary>Names of a secret map's entries. The more there are, the rarer is the quality whose colour they have.</summary>
    static string DescribeEntries(IReadOnlyList<uint> entries)
    {
        if (entries.Count == 0) return GameUtil.GetText(HubTexts.MapIsPlain);
        string names = string.Join('\n', entries.Select(static id => TableResMgr.GetRecordById<ResMapEntryData>(id)?.data.name));
        ETextColor colour = ETextColor.Quality_White + entries.Count;
        return colour <= ETextColor.Quality_Red ? GameUtil.ColorText(names, colour) : names;
    }

    void ShowYearMonsters()
    {
        YearMonsterCS monsters = Account.yearMonsterCS;
        string hours = GameUtil.ColorText(GameUtil.GetText(HubTexts.YearMonsterHours), ETextColor.Normal_Blue) + string.Join('、', MapSceneSys.Times);
        string places = monsters.map_list.Count == 0 ? GameUtil.GetText(HubTexts.NoYearMonsters) : InColumns(monsters.map_list);
        string last = monsters.last_time == 0 ? "--" : $"{DateTime.FromBinary(monsters.last_time):yyyy-MM-dd HH:mm}";
        string heading = GameUtil.ColorText(GameUtil.GetText(HubTexts.YearMonsterPlaces), ETextColor.Quality_Orange);
        View.YearMapText.Text = $"{hours}\n{GameUtil.GetText(HubTexts.YearMonstersCame, last)}\n{heading}\n{places}";
        View.YearMapDetail.Active = true;
    }

    /// <summary>Names of maps, several in a row.</summary>
    static string InColumns(IEnumerable<uint> maps)
    {
        IEnumerable<string> names = maps.Select(static id => TableResMgr.GetRecordById<ResMapData>(id)?.data.name ?? "");
        IEnumerable<string> cells = names.Select(static name => Utility.FormatstrLength(name, NameLetters));
        return string.Join('\n', cells.Chunk(NamesInRow).Select(static row => string.Join('　', row)));
    }
}
