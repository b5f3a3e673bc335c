using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIFireRoadPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Refresh_Button = null!, Challenge_Button = null!;
    [Bind] public readonly Button Shop_Button = null!, Reset_Button = null!, Ad_Button = null!;
    [Bind] public readonly Label Jianghu_Text = null!, Gongxun_Text = null!, BossTitle = null!, Over_Text = null!;
    [Bind] public readonly Label Tip_Text = null!, DiamondText = null!, Time_Text = null!, Fair_Text = null!;
    [Bind] public readonly SceneObject Steps = null!, StartGroup = null!, Marker = null!, Arrow = null!, Style = null!, Running = null!, Wait = null!;
    [Bind] public readonly GridLayoutHelper RewardList = null!;
}

/// <summary>Purgatory: five stages, fought one after the other. Stars, which can be drawn anew, say how strong the next enemy is.</summary>
public sealed class FireRoadSys() : PageSys<FireRoadSys, UIFireRoadPageView>("uifireroad/uifireroadpage")
{
    public const uint Stages = 5;
    /// <summary>Largest width of a fire, as a factor of its picture.</summary>
    const float MaxFireWidth = 1.6f;
    /// <summary>Seconds from one new star to the next.</summary>
    const float StarDelaySeconds = .07f;
    /// <summary>Seconds in which a new star grows to its size.</summary>
    const float StarGrowSeconds = .22f;
    [Ref(typeof(ResGameResInfo))] const uint Arrow = 11000024;
    /// <summary>Effect of the first stage; those of the others follow it in the table.</summary>
    [Ref(typeof(ResGameResInfo), Last = Stages - 1)] const uint FirstStageEffect = 11200012;

    /// <summary>Heroes who stand over the fires, one for each stage.</summary>
    [Ref(typeof(ResHeroInfo))] static readonly uint[] Cooks = [20056, 20048, 20033, 20060, 20051];

    /// <summary>Index of the stage whose effect was played last; -1 for none.</summary>
    int shownStage;

    static PurgatoryCs Purgatory => Account.purgatoryCs;

    /// <summary>Index of the current stage; the last one when all are won.</summary>
    static int CurrentStage => (int)Math.Clamp(Purgatory.currentMap, 1, Stages) - 1;
    /// <summary>Enemy and rewards for the stars that are drawn now.</summary>
    static TabPurgatoryData? Stage => TableResMgr.GetRecordById<TabPurgatoryData>(Purgatory.currentStar);

    [Promised] public static void OpenSys() => CGameRoot.SwitchOverlapUIState(SystemEnum.FireRoad);

    protected override void SysInit()
    {
        base.SysInit();
        NotifyNet.Event.Register(CNetMsgID.E_Purgatory_ShopUpdate, this, static () => Notify.Event.Fire(GameMsgID.E_ShopThreeUpdate));
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Refresh_Button, Sounds.Tap, () =>
        {
            uint stage = Purgatory.currentMap;
            if (Purgatory.currentStar != CNetSys.MostStars) Draw(free: false);
            else Ask(ModeTexts.AskToDrawOverSeven, () =>
            {
                if (Purgatory.currentMap == stage) Draw(free: false);   // otherwise the next stage has opened, with stars of its own
            });
        });
        View.AddListeners(View.Challenge_Button, Sounds.Tap, Challenge);
        View.AddListeners(View.Shop_Button, Sounds.Tap, static () => ShopSys.Open(MerchantKind.Purgatory));
        View.AddListeners(View.Ad_Button, Sounds.Tap, () => AdController.Instance.ShowPosAds(AdType.FireRoad, View.Ad_Button, () => Draw(free: true)));
        View.AddListeners(View.Reset_Button, Sounds.Tap, static () =>
        {
            if (Account.CanBeginAgainOrTell()) Ask(ModeTexts.AskToBeginAgain, static () => Account.ResetPurgatoryBat());
        });
        foreach (SceneObject star in View.StartGroup.Children) star.LocalScale = Vector3.One;   // the page may have been left while stars appeared
        for (int i = 0; i < Cooks.Length; i++)
        {
            SceneObject place = View.Steps.Children[i].Find("Place")!;
            if (place.Children.Count == 0) BattleUISys.CreateHeroStandModel(Cooks[i], place);
        }
        if (View.Arrow.Children.Count == 0) UICommonSys.Show(Arrow, View.Arrow);
        shownStage = -1;
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(CNetMsgID.E_Purgatory_DataUpdate, Refresh);
        Listen(CNetMsgID.E_Purgatory_ShopUpdate, Refresh);
    }

    protected override void SysUpdate()
    {
        View.Wait.Active = Purgatory.oneCS.spawn_interval != 0;
        if (!View.Wait.Active) return;
        float left = GameTimeGlobal.Instance.GetPurgatoryLeftTime();
        View.Time_Text.Text = left > 0 ? Utility.FormatTime(left) : "--:--:--";
        if (left <= 0 && !MaskTransfer.Instance.IsTransferring) Account.FightNext();   // a fight that begins is still about this stage
    }

    void Refresh()
    {
        bool isOver = Purgatory.currentMap > Stages;
        int current = CurrentStage;
        View.BossTitle.Text = GameUtil.GetText(isOver ? ModeTexts.PurgatoryIsOver : ModeTexts.FirstStage + current);
        View.Running.Active = !isOver;
        View.Over_Text.Object.Active = isOver;
        View.Marker.Active = !isOver;
        View.Marker.Rect!.AnchoredPosition = View.Steps.Children[current].Rect!.AnchoredPosition;
        if (current != shownStage) PlayStageEffect();
        for (int i = 0; i < Cooks.Length; i++) ShowStage(View.Steps.Children[i], i, isOver);
        foreach ((int star, SceneObject sign) in View.StartGroup.Children.Index())
            sign.Get<Group>()!.Tone = star < Purgatory.currentStar ? Tone.Colour : Tone.Grey;

        uint level = Stage?.tab_data.monster_level ?? 0;
        List<uint> rewards = [.. Stage?.reward ?? []];
        View.RewardList.BindDataSource(rewards.Count, (cell, i) =>
        {
            UIBagItemView? view = cell.Get<UIBagItemView>();
            ItemCellRenderer.FillItemCell(view, new BagItem(rewards[i], 1), clickable: true);
            if (!IsSure(rewards[i])) ItemCellRenderer.MarkAsLuck(view);
        });
        View.Fair_Text.Text = GameUtil.GetText(ModeTexts.Opponent, GameUtil.ColorText(GameUtil.GetText(Words.Level, level), level <= AccountMag.Level));
        View.Tip_Text.Text = GameUtil.GetText(ModeTexts.StarsToDraw, Purgatory.maxStar, Purgatory.lastRefreshNum);
        PriceTag.Show(View.DiamondText, ECoinType.Diamond, GameUtil.GetControlValInt(PriceValues.PurgatoryStars));
        View.Gongxun_Text.Text = $"{Purgatory.totalOrder:N0}";
        View.Jianghu_Text.Text = $"{Purgatory.batRefresh}";
        View.Time_Text.Text = "--:--:--";
        View.Reset_Button.SetReady(Purgatory is { batRefresh: > 0, currentMap: > 1 });
        View.Challenge_Button.Object.Active = !isOver;
        View.Refresh_Button.Object.Active = View.Ad_Button.Object.Active = !isOver;
    }

    /// <summary>True for items that every win gives.</summary>
    static bool IsSure(uint item)
    {
        if (item == AppHelper.JiShaLingID) return true;
        ResDropData? drops = TableResMgr.GetRecordById<ResDropData>(Stage!.tab_data.exp_drop);
        return drops?.drop.Exists(entry => entry.id == item && entry.rate >= 100) == true;
    }

    /// <summary>Shows the cook of a stage and the fire below. It is low on beaten stages, and grows with the stars on the current one.</summary>
    static void ShowStage(SceneObject stage, int index, bool isOver)
    {
        bool isBeaten = isOver || index < CurrentStage;
        float heat = 1.3f;
        if (isBeaten) heat = .6f;
        else if (index == CurrentStage) heat = 1.4f + .2f * Purgatory.currentStar;
        stage.Find("Fire")!.LocalScale = new(Math.Min(heat, MaxFireWidth), heat, 1);
        Animator cook = stage.Find("Place")!.AllBelow<Animator>().First();
        string does = isBeaten ? SkillManager.Dead : SkillManager.Idle;
        if (cook.Current != does) cook.Play(does);
    }

    void PlayStageEffect()
    {
        shownStage = CurrentStage;
        foreach (SceneObject effect in View.Style.Children.ToArray()) effect.Destroy();
        UICommonSys.PlayEffectAt(FirstStageEffect + (uint)shownStage, View.Style);
    }

    /// <summary>Draws new stars for the current stage and lets them appear one after the other.</summary>
    /// <param name="free">True after an advert, which pays the draw.</param>
    void Draw(bool free)
    {
        if (!Account.RefreshPurgatoryCs(free) || !IsSysEnter) return;
        Pointer.IgnoreSecondClick();
        PlayStageEffect();
        for (int i = 0; i < Purgatory.currentStar; i++)
        {
            SceneObject star = View.StartGroup.Children[i];
            star.StopTweens();
            star.LocalScale = new(0, 0, 1);
            star.Tween.Later(StarDelaySeconds * i, () => star.Tween.ScaleTo(1, StarGrowSeconds).With(Ease.OutBack));
        }
    }

    void Challenge()
    {
        if (!MapSceneSys.Instance.Begin(PurgatoryFight.Of(Purgatory.currentStar))) return;
        Account.SetPurgatoryRefresh();
        Account.TriggerDaily(AchieveEnum.E_ChallengeHell, 1);
    }

    static void Ask(int question, Action yes) => ConfirmWinSys.Ask(GameUtil.GetText(question), yes);
}
