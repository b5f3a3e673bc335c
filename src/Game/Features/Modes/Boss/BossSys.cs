namespace Qelmarch.Game;

/// <summary>The page of a boss on the map. Its wounds stay from one fight to the next, until the week ends.</summary>
public sealed class BossSys() : PageSys<BossSys, UIBossView>("uiboss/uiboss")
{
    /// <summary>Level from which on the player can fight bosses.</summary>
    public const uint LeastLevel = 30;

    /// <summary>The boss that the player has met; null before the first one.</summary>
    ResMonsterData boss = null!;
    /// <summary>The boss's row in the table Boss; null with <see cref="boss"/>.</summary>
    TabBossData bossRow = null!;
    uint instanceId, level;

    /// <summary>Opens the page; false for a monster that isn't in the table Boss.</summary>
    /// <param name="instance">Number of the boss on its map.</param>
    public static bool SetBossData(ResMonsterData monster, uint instance, uint bossLevel)
    {
        if (TableResMgr.GetRecordById<TabBossData>(monster.data.id) is not { } row) return false;
        Instance.boss = monster;
        Instance.bossRow = row;
        Instance.instanceId = instance;
        Instance.level = bossLevel;
        CGameRoot.OverlapState(SystemEnum.Boss);
        return true;
    }

    // A script can open the page before the player has met a boss.
    protected override void SysEnter()
    {
        base.SysEnter();
        if (boss == null) Close();
    }

    protected override void AddFunction()
    {
        if (boss == null) return;
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.ChallangeBtn_Button, Sounds.Tap, Challenge);
        View.AddListeners(View.BuyBtn_Button, Sounds.Tap, AskToBuy);
        View.AddListeners(View.RankBtn, Sounds.Tap, () => BossRankSys.OpenSys(boss.data.id, instanceId));
        View.AddListeners(View.RanklistBtn, Sounds.Tap, () => BossRanklistSys.OpenSys(boss.data.id, instanceId));
        View.AddListeners(View.TeamBtn, Sounds.Tap, static () => CGameRoot.OverlapState(SystemEnum.BattleArray));
        View.Question_Image.Text = GameUtil.GetText(BossTexts.Help, CNetSys.BossTries, CNetSys.BossBuys);
        Show();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_BossUpdate, RefreshUI);
        Listen(GameMsgID.E_BossRankUpdate, RefreshUI);
    }

    void Show()
    {
        View.Name_Text.Text = boss.monster_name;
        View.Fair.Text = GameUtil.GetText(Words.Level, level);
        View.Ground.Sprite = BattlePlace.PictureOf(MapSceneSys.Instance.mapid);
        View.HeadIcon_Image.Sprite = Assets.Sprite(TableResMgr.GetRecordById<ResItemData>(boss.data.model_id)?.head_icon ?? "");
        View.Boss.Show(boss.data.model_id);
        RefreshUI();
    }

    void RefreshUI()
    {
        PriceTag.Show(View.RefreshCost_Text, ECoinType.Diamond, CNetSys.BossTryPrice);
        int triesLeft = Account.GetBossTriesLeft(instanceId), buysLeft = Account.GetBossBuysLeft(instanceId);
        View.ChallangeBtn_Button.SetReady(AccountMag.Level >= LeastLevel && triesLeft > 0);
        View.BuyBtn_Button.SetReady(triesLeft < CNetSys.BossTries && buysLeft > 0);
        string tries = GameUtil.GetText(BossTexts.TriesLeft, Coloured(triesLeft), CNetSys.BossTries);
        string buys = GameUtil.GetText(BossTexts.BuysLeft, Coloured(buysLeft), CNetSys.BossBuys);
        View.Desc_Text.Text = string.Join("\n\n", bossRow.boss_desc, tries, buys);

        BossSpawnDataCS? fought = Account.GetBossSpawnData(instanceId);
        long health = BossRankSys.LifeOf(boss, level);
        long healthLeft = fought?.list is { Count: > 0 } fighters ? fighters.Sum(static fighter => (long)Math.Max(fighter.challenge_hp, 0)) : health;
        long damage = health - healthLeft;
        View.Progress.Show((ulong)Math.Clamp(damage, 0, health), (ulong)health, $"{damage:N0}/{health:N0}");
        bool isOver = fought?.is_over == true;
        View.ChallangeBtn_Button.Object.Active = View.BuyBtn_Button.Object.Active = !isOver;
        View.CompletedImage.Active = isOver;
        string does = isOver ? SkillManager.Dead : SkillManager.Idle;
        if (View.Boss.Object.AllBelow<Animator>().FirstOrDefault() is { } figure && figure.Current != does) figure.Play(does);

        static string Coloured(int count) => GameUtil.ColorText($"{count}", count > 0);
    }

    void Challenge()
    {
        if (AccountMag.Level < LeastLevel) MessageTipSys.ShowMessage(RefusalTexts.BossAsksForLevel);
        else if (Account.GetBossTriesLeft(instanceId) == 0) MessageTipSys.ShowMessage(RefusalTexts.NoChallengeLeft);
        else if (MapSceneSys.Instance.Begin(new BossFight(boss.data.id, instanceId, level)))
        {
            Account.SetBossChallengeCount(instanceId);
            Close();
        }
    }

    /// <summary>Adds one more roll of the boss's drops to the rewards of the fight. Does nothing before the player has met a boss.</summary>
    [Promised]
    public void SetBossReward()
    {
        if (boss != null) Account.Winnings.SetBossDrops(MapSceneSys.Instance.mapid, boss.data.id, EBattleResultType.MozhuBoss, bossRow.boss_name);
    }

    /// <summary>True when a used try can be bought back; otherwise tells the player why not.</summary>
    public bool CheckBuy() => Account.CheckBuyBossTry(instanceId);

    void AskToBuy()
    {
        if (!CheckBuy()) return;
        ConfirmWinSys.AskForDiamonds(Questions.BuyTry, (ulong)CNetSys.BossTryPrice, () =>
        {
            if (Account.BuyBossTry(instanceId)) RefreshUI();
        });
    }
}
