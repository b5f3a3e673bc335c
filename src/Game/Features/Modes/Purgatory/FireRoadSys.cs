using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIFireRoadPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, Refresh_Button = null!, Challenge_Button = null!;
    [Bind] public readonly Button Shop_Button = null!, Reset_Button = null!, Ad_Button = null!;
    [Bind] public readonly Label Jianghu_Text = null!, Gongxun_Text = null!, BossTitle = null!, Over_Text = null!;
    [Bind] public readonly Label Tip_Text = null!, DiamondText = null!, Time_Text = null!, Fair_Text = null!, AheadText = null!;
    [Bind] public readonly SceneObject Ahead = null!;
    [Bind] public readonly UIBagItemView AheadThing = null!;
    [Bind] public readonly SceneObject Steps = null!, StartGroup = null!, Marker = null!, Arrow = null!, Style = null!, Running = null!, Wait = null!;
    [Bind] public readonly GridLayoutHelper RewardList = null!;
}

/// <summary>Five chimneys, each hotter than the last. How hot one is, is drawn; who has won or waited long enough climbs on.</summary>
public sealed class FireRoadSys() : PageSys<FireRoadSys, UIFireRoadPageView>("uifireroad/uifireroadpage")
{
    public const uint Stages = 5;
    const uint HotMountain = 111033;
    /// <summary>No fire is wider than its door.</summary>
    const float FireDoor = 1.6f;
    [Ref(typeof(ResGameResInfo))] const uint Arrow = 11000024, FirstStyle = 11200012;

    /// <summary>Who stands on each chimney.</summary>
    static readonly uint[] Cooks = [20056, 20048, 20033, 20060, 20051];
    static readonly string[] Heats = ["文火", "武火", "翻锅", "爆炒", "收汁"];

    /// <summary>The last cook who has shown what he can do.</summary>
    int shown;

    static PurgatoryCs Climb => Account.purgatoryCs;

    /// <summary>Of the cooks; the last one's when all are beaten.</summary>
    static int Turn => (int)Math.Clamp(Climb.currentMap, 1, Stages) - 1;
    static TabPurgatoryData? Stage => TableResMgr.GetRecordById<TabPurgatoryData>(Climb.currentStar);

    /// <summary>What is written at the way there.</summary>
    public static string Note => Climb.currentMap > Stages ? "今天收工了"
        : Account.EasyStoves is var easy && easy >= Climb.maxStar ? $"前{easy}星不用你试了" : $"第{Climb.currentMap}灶，{Climb.currentStar}星";

    /// <summary>The hottest fire that he has beaten. Behind the last one lies a thing that is nowhere else.</summary>
    public static uint Won => Climb.maxStar == CNetSys.MostStars
        && Account.KeepsakeAmong(TableResMgr.GetRecordById<TabPurgatoryData>(Climb.maxStar)!.reward) == 0 ? Climb.maxStar : Climb.maxStar - 1;

    /// <summary>The hottest fire that is open to him, as long as it has something to prove.</summary>
    public static string? Near => Climb.maxStar > 1 && Won < Climb.maxStar ? $"火候路{Climb.maxStar}星的灶，你还没赢过。" : null;

    public static void OpenSys() => CGameRoot.SwitchOverlapUIState(SystemEnum.FireRoad);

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
            if (HasChoiceOrTell()) Redraw(() => Draw(free: false));
        });
        View.AddListeners(View.Challenge_Button, Sounds.Tap, Challenge);
        View.AddListeners(View.Shop_Button, Sounds.Tap, static () => ShopSys.Open(MerchantKind.Purgatory));
        View.AddListeners(View.Ad_Button, Sounds.Tap, () =>
        {
            if (HasChoiceOrTell()) Redraw(() => AdController.Instance.ShowPosAds(AdType.FireRoad, View.Ad_Button, () => Draw(free: true)));
        });
        View.AddListeners(View.Reset_Button, Sounds.Tap, static () =>
        {
            if (Account.CanBeginAgainOrTell()) Ask(ModeTexts.AskToBeginAgain, static () => Account.ResetPurgatoryBat());
        });
        foreach (SceneObject star in View.StartGroup.Children) star.LocalScale = Vector3.One;   // one that was left in the middle of its coming
        for (int i = 0; i < Cooks.Length; i++)
        {
            SceneObject place = View.Steps.Children[i].Find("Place")!;
            if (place.Children.Count == 0) BattleUISys.CreateHeroStandModel(Cooks[i], place);
        }
        if (View.Arrow.Children.Count == 0) UICommonSys.Show(Arrow, View.Arrow);
        shown = -1;
        Refresh();
    }

    protected override void AddEventListener()
    {
        Listen(CNetMsgID.E_Purgatory_DataUpdate, Refresh);
        Listen(CNetMsgID.E_Purgatory_ShopUpdate, Refresh);
    }

    protected override void SysUpdate()
    {
        View.Wait.Active = Climb.oneCS.spawn_interval != 0;
        if (!View.Wait.Active) return;
        float left = GameTimeGlobal.Instance.GetPurgatoryLeftTime();
        View.Time_Text.Text = left > 0 ? Utility.FormatTime(left) : "--:--:--";
        if (left <= 0) Account.FightNext();
    }

    void Refresh()
    {
        bool isOver = Climb.currentMap > Stages;
        int at = Turn;
        View.BossTitle.Text = isOver ? "收工" : Heats[at];
        View.Running.Active = !isOver;
        View.Over_Text.Object.Active = isOver;
        View.Marker.Active = !isOver;
        View.Marker.Rect!.AnchoredPosition = View.Steps.Children[at].Rect!.AnchoredPosition;
        if (at != shown) ShowOff();
        for (int i = 0; i < Cooks.Length; i++) ShowStep(View.Steps.Children[i], i, at, isOver);
        foreach ((int star, SceneObject sign) in View.StartGroup.Children.Index())
            sign.Get<Group>()!.Tone = star < Climb.currentStar ? Tone.Colour : Tone.Grey;

        uint fair = Stage?.tab_data.fair_level ?? 0;
        bool isEasy = Stage?.tab_data.id <= Account.EasyStoves;
        List<uint> rewards = [.. Stage?.reward.Where(item => isEasy ? Keepsakes.Find(item) == null : !Account.HasKeepsake(item)) ?? []];
        View.RewardList.BindDataSource(rewards.Count, (cell, i) =>
        {
            UIBagItemView? view = cell.Get<UIBagItemView>();
            ItemCellRenderer.FillItemCell(view, new BagItem(rewards[i], 1), clickable: true);
            if (!IsSure(rewards[i])) ItemCellRenderer.MarkAsLuck(view);
        });
        Prize? ahead = Prize.OfFire;
        View.Ahead.Active = ahead != null;
        if (ahead is { } prize)
        {
            ItemCellRenderer.FillItemCell(View.AheadThing, new(prize.Thing, 1), clickable: true);
            View.AheadText.Text = $"{prize}";
        }
        View.Fair_Text.Text = $"适合{GameUtil.ColorText($"{fair}级", fair <= AccountMag.Level)}";
        View.Tip_Text.Text = $"最多{Climb.maxStar}星，免费抽{Climb.lastRefreshNum}次，往后";
        PriceTag.Show(View.DiamondText, ECoinType.Diamond, GameUtil.GetControlValInt(Prices.PurgatoryStars));
        View.Gongxun_Text.Text = $"{Climb.totalOrder:N0}";
        View.Jianghu_Text.Text = $"{Climb.batRefresh}";
        View.Time_Text.Text = "--:--:--";
        View.Refresh_Button.SetReady(Climb.maxStar > 1);
        View.Ad_Button.SetReady(Climb.maxStar > 1);
        View.Reset_Button.SetReady(Climb is { batRefresh: > 0, currentMap: > 1 });
        View.Challenge_Button.Object.Active = View.Refresh_Button.Object.Active = View.Ad_Button.Object.Active = !isOver;
    }

    /// <summary>Merit and a tea egg come with every win, the pages of books don't.</summary>
    static bool IsSure(uint item) => item == AppHelper.JiShaLingID
        || TableResMgr.GetRecordById<ResDropData>(Stage!.tab_data.exp_drop)?.drop.Exists(entry => entry.id == item && entry.rate >= 100) == true;

    /// <summary>The stars make the fire under the one whose turn it is. Whoever was beaten has only embers left.</summary>
    static void ShowStep(SceneObject step, int index, int at, bool isOver)
    {
        bool isBeaten = isOver || index < at;
        float heat = isBeaten ? .6f : index > at ? 1.3f : 1.4f + .2f * Climb.currentStar;
        step.Find("Fire")!.LocalScale = new(Math.Min(heat, FireDoor), heat, 1);
        Animator cook = step.Find("Place")!.AllBelow<Animator>().First();
        string does = isBeaten ? SkillManager.Dead : SkillManager.Idle;
        if (cook.Current != does) cook.Play(does);
    }

    /// <summary>Whoever's turn it is shows how he cooks.</summary>
    void ShowOff()
    {
        shown = Turn;
        foreach (SceneObject former in View.Style.Children.ToArray()) former.Destroy();
        UICommonSys.PlayEffectAt(FirstStyle + (uint)shown, View.Style);
    }

    /// <summary>With one star open there is nothing to draw but that one.</summary>
    static bool HasChoiceOrTell()
    {
        if (Climb.maxStar > 1) return true;
        MessageTipSys.ShowMessage("眼下只有1星可抽。打赢这一灶，2星就开了。");
        return false;
    }

    /// <summary>Nobody throws away the best that he could draw without having been asked.</summary>
    static void Redraw(Action draw)
    {
        if (Climb.currentStar == CNetSys.MostStars) Ask(ModeTexts.AskToDrawOverSeven, draw);
        else if (Climb.currentStar < Climb.maxStar) draw();
        else ConfirmWinSys.Ask($"{Climb.currentStar}星，眼下最多就这些。\n再抽只会少，不会多。", draw, no: "留着", yes: "重抽");
    }

    /// <summary>They come one after another.</summary>
    void Draw(bool free)
    {
        if (!Account.RefreshPurgatoryCs(free) || !IsSysEnter) return;
        ShowOff();
        for (int i = 0; i < Climb.currentStar; i++)
        {
            SceneObject star = View.StartGroup.Children[i];
            star.StopTweens();
            star.LocalScale = new(0, 0, 1);
            star.Tween.Later(.07f * i, () => star.Tween.ScaleTo(1, .22f).With(Ease.OutBack));
        }
    }

    /// <summary>Whoever comes late isn't asked to warm up: he is paid for the small fires, and fights at his own.</summary>
    void Challenge()
    {
        if (Account.Winnings.PassStars() is not 0 and var passed)
        {
            Close();
            MessageTipSys.Quietly(() => BattleResultSys.Instance.OpenSys(true, static _ => OpenSys(), remark: $"{passed}星以下的灶，师傅们说不用你试了。"));
            return;
        }
        if (!MapSceneSys.Instance.Begin(Plan())) return;
        Account.SetPurgatoryRefresh();
        Account.TriggerDaily(AchieveEnum.E_ChallengeHell, 1);
    }

    /// <summary>The cooks fight at the mountain that heats their stoves.</summary>
    internal static BattlePlan? Plan() => Stage?.tab_data is not { } stage ? null
        : new(BattleType.E_FireRoad, stage.monster_id, stage.monster_level)
        {
            mapId = HotMountain, enemyDamageRate = 1,
            Pays = static () => Account.Winnings.SetPurgatoryDrops(Climb.currentStar, EBattleResultType.LianYu, $"{Climb.currentStar}星"),
            Books = static (won, _) => { if (won) Account.FightNext(); },
            Page = SystemEnum.FireRoad,
        };

    static void Ask(int question, Action yes) => ConfirmWinSys.Ask(GameUtil.GetText(question), yes);
}
