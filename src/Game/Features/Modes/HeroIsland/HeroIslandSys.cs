using SkiaSharp;

namespace Qelmarch.Game;

public sealed class UIHeroIslandView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Challenge_Button = null!, Reset_Button = null!, Clear_Button = null!, Team_Button = null!;
    [Bind] public readonly Label Reset_Txt = null!;
    [Bind] public readonly SceneObject Boxes = null!, Stands = null!, Weather = null!, Summit = null!;
}

/// <summary>Hero island: levels that are fought one after the other. Five levels are shown; a reward box comes every five levels.</summary>
public sealed class HeroIslandSys() : PageSys<HeroIslandSys, UIHeroIslandView>("uiworldmap/uiheroisland")
{
    /// <summary>Index of the place in the middle, for levels and boxes.</summary>
    const int Middle = 2;
    /// <summary>Levels from one box to the next.</summary>
    const int BoxEvery = 5;
    /// <summary>Colour of an opened box.</summary>
    static readonly SKColor Emptied = new(0x8C, 0x8C, 0x94);

    static HeroIslandOneCs Island => Account.shopRefreshCS.heroIsland_lst;

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Reset_Button, Sounds.Tap, static () =>
        {
            if (Island is not { resetTime: > 0, currentLevel: > 0 }) Account.ResetIsland();   // shows why it can't
            else ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToResetIsland), static () => Account.ResetIsland(),
                no: GameUtil.GetText(ModeTexts.StayOnIsland), yes: GameUtil.GetText(ModeTexts.ResetIsland));
        });
        View.AddListeners(View.Clear_Button, Sounds.Tap, static () => Account.ClearIsland());
        View.AddListeners(View.Challenge_Button, Sounds.Tap, Challenge);
        View.AddListeners(View.Team_Button, Sounds.Tap, static () => CGameRoot.OverlapState(SystemEnum.BattleArray));
        Refresh();
    }

    protected override void AddEventListener() => Listen(CNetMsgID.E_HeroIsland_RefreshIsland, Refresh);

    /// <summary>The level that is shown in the middle: the next fight, or the last level when all are won.</summary>
    /// <param name="current">Highest level that is won.</param>
    /// <param name="top">Last level of the island.</param>
    public static uint MiddleLevel(uint current, uint top) => Math.Min(current + 1, top);

    void Refresh()
    {
        uint top = GameUtil.GetIslandMaxLevel();
        int firstLevel = (int)MiddleLevel(Island.currentLevel, top) - Middle;
        for (int i = 0; i < View.Stands.Children.Count; i++) ShowStand(View.Stands.Children[i], firstLevel + i, top, isNext: i == Middle);
        ShowBoxes(top);
        int weather = PlatformTime.Now.DayOfYear % View.Weather.Children.Count;
        for (int i = 0; i < View.Weather.Children.Count; i++) View.Weather.Children[i].Active = i == weather;
        View.Reset_Txt.Text = GameUtil.GetText(ModeTexts.IslandResets, Island.resetTime);
        View.Reset_Button.SetReady(Island is { resetTime: > 0, currentLevel: > 0 });
        View.Clear_Button.SetReady(Island.currentLevel < Island.topLevel);
        bool isDone = Account.IsIslandMaxLevel();
        View.Summit.Active = isDone;
        View.Challenge_Button.Object.Active = !isDone;
        View.Summit.GetBelow<Label>()!.Text = GameUtil.GetText(ModeTexts.IslandTop);
    }

    /// <summary>Shows the next box in the middle, or the last one when all are earned.</summary>
    void ShowBoxes(uint top)
    {
        uint earned = Island.getBoxId;
        uint nextBox = earned - earned % BoxEvery + BoxEvery, lastBox = top - top % BoxEvery;
        uint middleBox = Math.Min(nextBox, lastBox);
        foreach ((int i, SceneObject place) in View.Boxes.Children.Index())
        {
            int level = (int)middleBox + (i - Middle) * BoxEvery;
            place.Active = level > 0 && level <= top;
            if (!place.Active) continue;
            bool isEarned = level <= earned;
            bool isNext = i == Middle && !isEarned;
            Image chest = place.Find("Box")!.Get<Image>()!;
            chest.Colour = isEarned ? Emptied : SKColors.White;
            if (isEarned) chest.Sprite = Assets.Sprite("uis/uiatlas/box_3");
            else chest.Sprite = Assets.Sprite(isNext ? "uis/uiatlas/box_2" : "prefabs/map/baoxiang3");
            place.Find("Glow")!.Active = isNext;
            place.Find("Taken")!.Active = isEarned;
            place.Find("Level")!.Get<Label>()!.Text = GameUtil.GetText(ModeTexts.Floor, level);
            View.AddListeners(place.Get<Button>()!, Sounds.Tap, () =>
                MessageTipSys.ShowMessage(isEarned ? GameUtil.GetText(ModeTexts.BoxIsEmpty) : ContentOf((uint)level)));
        }
    }

    /// <summary>Text with the rewards of a box.</summary>
    /// <param name="box">Level that earns it.</param>
    static string ContentOf(uint box)
    {
        if (TableResMgr.GetRecordById<TabIslandBoxData>(box) is not { } row) return "";
        IEnumerable<string> items = row.tab_data.reward.Select(static item => $"{GameUtil.GetItemName(item.id)}x{item.count}");
        return GameUtil.GetText(ModeTexts.BoxPays, box, row.tab_data.diamond, string.Join('　', items));
    }

    /// <summary>Shows a level with its guardian; levels that the island doesn't have are hidden.</summary>
    /// <param name="isNext">True for the level in the middle, which also shows the guardian's name.</param>
    static void ShowStand(SceneObject stand, int level, uint top, bool isNext)
    {
        stand.Active = level >= 1 && level <= top;
        if (!stand.Active) return;
        Label plate = stand.Find("Plate/Level")!.Get<Label>()!;
        plate.Text = GameUtil.GetText(ModeTexts.Floor, level);
        bool isLocked = level > Island.currentLevel + 1;
        stand.Find("Lock")!.Active = isLocked;
        SceneObject place = stand.Find("Place")!;
        place.GetOrAdd<Group>().Tone = isLocked ? Tone.Grey : Tone.Colour;
        if (GuardianOf((uint)level) is not { } guardian) return;
        BattleUISys.ShowStandModel(guardian.model_id, place, isBeaten: level <= Island.currentLevel);
        if (isNext) plate.Text = GameUtil.GetText(ModeTexts.NextIslandLevel, level, guardian.name);
    }

    static ResMonsterInfo? GuardianOf(uint level)
    {
        if (TableResMgr.GetRecordById<TabIslandLevelData>(level) is not { } row) return null;
        return TableResMgr.GetRecordById<ResMonsterData>(row.tab_data.monster_id)?.data;
    }

    void Challenge()
    {
        MainGamePageSys.Instance.HideSubModulePanel();
        if (Account.IsIslandMaxLevel()) MessageTipSys.ShowMessage(ModeTexts.IslandTop);
        else if (MapSceneSys.Instance.Begin(IslandFight.Of(Island.currentLevel + 1))) Close();
    }
}
