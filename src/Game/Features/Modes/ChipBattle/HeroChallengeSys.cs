/*
 * Lists the chip fights of the player and lets him fight, refill or sweep the chosen one. Refresh
 * rebuilds the entries from the account's records and ends in Choose, which draws everything
 * beside the list for one entry. The buttons act on that entry, except the sweep of all heroes,
 * which takes none. Network messages come in through SysInit, are turned into E_BattleChipUpdate
 * and so lead back to Refresh. Paid sweeps pass through AskToSweep, which checks, names the price
 * and asks first.
 */
namespace Qelmarch.Game;

public sealed class HeroChallengePageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, ChallengeBtn = null!, RefreshBtn = null!, ClearBtnOne = null!;
    [Bind] public readonly Button ClearBtn = null!, ClearAllBtn = null!, ClearAllHeroBtn = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;
    [Bind] public readonly Image HeadIcon = null!;
    [Bind] public readonly Label ChipName = null!, DescText = null!, ClearCostText = null!, RefreshCostText = null!, LastNum_Text = null!;
    /// <summary>
    /// Actions and Debtor appear only for a hero who has joined; Completed follows the state of the
    /// fight alone.
    /// </summary>
    [Bind] public readonly SceneObject Completed = null!, Actions = null!, Debtor = null!;
}

/// <summary>Fights against heroes for their chips. Only heroes who have joined the player can be challenged.</summary>
public sealed class HeroChallengeSys() : PageSys<HeroChallengeSys, HeroChallengePageView>("uiheroinfo/herochallengepage")
{
    /// <summary>A row of the list: the state of the fights against a hero, their table row, and the hero.</summary>
    sealed record Entry(ChipBattleOneCs Battle, TabChipBattleData Row, HeroEntry Hero)
    {
        /// <summary>
        /// A hero without a record of the player's hasn't joined; such an entry stays in the list
        /// but offers no actions.
        /// </summary>
        public bool HasJoined => Hero.Record != null;
    }

    /// <summary>
    /// The list on the page is bound to this one, so an index from a cell is an index in here.
    /// Replacing it calls for a new binding, as Refresh does.
    /// </summary>
    List<Entry> entries = [];
    /// <summary>
    /// Null until the first Refresh, and whenever the list is empty. Refresh makes new entries, so
    /// the choice is carried over by the id of its fight and not by the object.
    /// </summary>
    Entry? chosen;

    protected override void SysInit()
    {
        base.SysInit();
        // Both a changed chip fight and a new hero can alter the list, so both are passed on as
        // the one message that the page listens to.
        foreach (CNetMsgID change in (CNetMsgID[])[CNetMsgID.E_ChipBat_Refresh, CNetMsgID.E_Hero_NewHero])
            NotifyNet.Event.Register(change, this, static () => Notify.Event.Fire(GameMsgID.E_BattleChipUpdate));
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.ChallengeBtn, Sounds.Tap, Challenge);
        View.AddListeners(View.RefreshBtn, Sounds.Tap, () =>
        {
            // The id is fixed at the tap, so the refill goes to this fight even if the choice
            // changes while the question is open.
            if (chosen?.Battle.id is { } id && Account.CanRefillOrTell(id))
                ConfirmWinSys.AskForDiamonds(ModeTexts.AskToRefill, (ulong)GameUtil.GetControlValInt(PriceValues.ChipBattleRefill),
                    () => Account.RefreshBattleOnce(id));
        });
        // Sweeping once has a fixed price from the control values, whereas the button for all
        // tries below has its price worked out from the fight.
        View.AddListeners(View.ClearBtn, Sounds.Tap, () => AskToSweep(static _ => (ulong)GameUtil.GetControlValInt(PriceValues.ChipBattleSweep),
            static id => Account.ClearBattleOnce(id)));
        View.AddListeners(View.ClearAllBtn, Sounds.Tap, () => AskToSweep(CNetSys.GetSweepPrice, static id => Account.ClearBattles(id)));
        // Needs no chosen fight and starts at once, without a question.
        View.AddListeners(View.ClearAllHeroBtn, Sounds.Tap, static () => Account.ClearBattleAll());
        View.AddListeners(View.ClearBtnOne, Sounds.Tap, SweepForAdvert);
        View.ScrollLooper.onCellInit = (cell, i) => HeroCellPresenter.FillHeroChipCell(cell.Get<UIHeroCellView>(), entries[i].Hero, entries[i].Battle);
        View.ScrollLooper.onCellSelected = static (cell, _, selected) => HeroCellPresenter.SetPlayerCellChecked(cell.Get<UIHeroCellView>(), selected);
        View.ScrollLooper.OnTap(Choose);
        Refresh(backToStart: true);
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_BattleChipUpdate, () => Refresh(backToStart: false));
        Listen(GameMsgID.E_OnlineNewDay, () => Refresh(backToStart: false));
    }

    /// <summary>Fills the list: heroes who have joined stand first, and the chosen one stays chosen.</summary>
    void Refresh(bool backToStart)
    {
        // Locked fights are left out. A missing table row leads to hero 0, and an entry whose hero
        // isn't found is dropped. False sorts before true, so joined heroes come first; the sort
        // is stable and keeps the account's order within both groups.
        entries =
        [
            .. from battle in Account.shopRefreshCS.chipBat_lst
               where !GameUtil.IsItemLocked(battle.id)
               let row = TableResMgr.GetRecordById<TabChipBattleData>(battle.id)
               let hero = TableResMgr.GetRecordById<ResHeroData>(row?.data.hero_id ?? 0)
               where hero != null
               let entry = new Entry(battle, row, new HeroEntry(hero))
               orderby !entry.HasJoined
               select entry,
        ];
        View.ScrollLooper.BindDataSource(entries, backToStart);
        // FindIndex gives -1 when nothing was chosen or the fight is gone, and Max turns that into
        // the first entry. With an empty list, index 0 finds nothing and Choose gets null.
        Choose(Math.Max(0, entries.FindIndex(entry => entry.Battle.id == chosen?.Battle.id)));
    }

    void Choose(int index)
    {
        // An index outside the list gives null; then the actions are hidden and the other controls
        // stay as they were.
        chosen = entries.ElementAtOrDefault(index);
        View.Actions.Active = chosen?.HasJoined == true;
        if (chosen == null) return;
        View.ScrollLooper.SelectCell(index);
        // The first reward is the chip that the page shows, so a row of the table needs at least
        // one reward.
        Reward chip = chosen.Row.data.reward[0];
        View.HeadIcon.Sprite = Assets.Sprite(TableResMgr.GetRecordById<ResItemData>(chip.id)?.item_icon ?? "");
        View.ChipName.Text = chosen.Hero.ItemData.item_name;
        View.Completed.Active = chosen.Battle.over == 1;
        // A sweep needs a fight that was won before and a try that is left: over 1 with chance 2
        // can be swept, over 0 with chance 2 has to be fought.
        bool canSweep = chosen.Battle is { over: 1, chance: > 0 };
        foreach (Button sweep in (Button[])[View.ClearBtn, View.ClearBtnOne, View.ClearAllBtn]) sweep.SetReady(canSweep);
        View.ChallengeBtn.SetReady(chosen.Battle.chance > 0);
        // A refill makes sense only when a try has been used and a refill is left.
        View.RefreshBtn.SetReady(chosen.Battle is { chance: < CNetSys.Tries, refresh: > 0 });
        // Looks at all joined heroes, so this button can be ready while the chosen fight can't be
        // swept.
        View.ClearAllHeroBtn.SetReady(entries.Exists(static entry => entry is { HasJoined: true, Battle: { over: 1, chance: > 0 } }));
        View.Debtor.Active = chosen.HasJoined;
        // The figure appears beaten when no tries are left, whether or not the last fight was won.
        if (chosen.HasJoined) BattleUISys.ShowStandModel(chosen.Row.data.hero_id, View.Debtor, isBeaten: chosen.Battle.chance == 0);
        View.DescText.Text = string.Join('\n', Describe(chosen, chip));
        PriceTag.Show(View.ClearCostText, ECoinType.Diamond, GameUtil.GetControlValInt(PriceValues.ChipBattleSweep));
        PriceTag.Show(View.RefreshCostText, ECoinType.Diamond, GameUtil.GetControlValInt(PriceValues.ChipBattleRefill));
        View.LastNum_Text.Text = GameUtil.GetText(Words.AdvertsToWatch, Account.GetLastAdNum(AdType.Chip));
    }

    /// <summary>
    /// Yields the lines of the description from top to bottom, and Choose joins them. For a hero
    /// who hasn't joined it stops after two, so rewards and tries stay unmentioned.
    /// </summary>
    static IEnumerable<string> Describe(Entry entry, Reward chip)
    {
        string title = GameUtil.GetText(ModeTexts.ChipBattleOf, GameUtil.ColorText(entry.Hero.ItemData.item_name, ETextColor.Normal_Blue));
        if (!entry.HasJoined)
        {
            yield return title;
            yield return GameUtil.ColorText(GameUtil.GetText(ModeTexts.HeroNotMet), ETextColor.Normal_Red);
            yield break;
        }
        uint level = entry.Row.data.monster_level;
        // The colour depends on whether the opponent's level is at most the player's own.
        string opponent = GameUtil.GetText(ModeTexts.Opponent, GameUtil.ColorText(GameUtil.GetText(Words.Level, level), level <= AccountMag.Level));
        yield return $"{title}　{opponent}";
        yield return GameUtil.ColorText(GameUtil.GetText(ModeTexts.ChipBattlePays), ETextColor.Normal_Blue);
        yield return GameUtil.ColorText(GameUtil.GetText(Words.SoMuchGold, entry.Row.data.gold), ETextColor.Quality_Orange);
        // The count is the upper end of a range: a count of 5 reads *1~5.
        yield return GameUtil.ColorText($"{TableResMgr.GetRecordById<ResItemData>(chip.id)?.item_name}*1~{chip.count}", ETextColor.Quality_Orange);
        string diamonds = GameUtil.ColorText(GameUtil.GetText(Words.SoManyDiamonds, entry.Row.data.diamond), ETextColor.Quality_Orange);
        yield return $"{GameUtil.GetText(ItemTexts.ByLuck)}：{diamonds}";
        yield return GameUtil.GetText(ModeTexts.ChipBattleTries, Left(entry.Battle.chance));
        yield return GameUtil.GetText(ModeTexts.ChipBattleRefills, Left(entry.Battle.refresh));

        static string Left(uint left) => GameUtil.ColorText($"{left}/{CNetSys.Tries}", left > 0);
    }

    void Challenge()
    {
        // The order matters: Begin runs only when JudgeChallenge agrees, and the page closes only
        // when Begin succeeds. After a refusal the player stays here with his choice.
        if (chosen == null || !Account.JudgeChallenge(chosen.Battle.id) || !MapSceneSys.Instance.Begin(ChipFight.Of(chosen.Battle.id))) return;
        MainGamePageSys.Instance.HideSubModulePanel();
        Close();
    }

    void SweepForAdvert()
    {
        // Checked before the advert, so nobody watches one for a fight that can't be swept. The
        // free sweep happens in the callback, for the fight chosen at the tap.
        if (chosen?.Battle.id is { } id && Account.CheckCanChallenge(id))
            AdController.Instance.ShowPosAds(AdType.Chip, View.ClearBtnOne, () => Account.ClearBattleFree(id));
    }

    /// <summary>Asks before the player pays for a sweep. When the fight can't be swept, the player is told why instead.</summary>
    /// <param name="price">Diamonds that the sweep costs.</param>
    /// <param name="yes">Sweeps the fight with an id.</param>
    void AskToSweep(Func<ChipBattleOneCs, ulong> price, Action<uint> yes)
    {
        if (chosen?.Battle is not { } battle || !Account.CheckCanChallenge(battle.id)) return;
        // The price only goes into the question. The sweep itself receives just the id, so the
        // given price function has to agree with what the given sweep charges.
        string cost = GameUtil.ColorText(GameUtil.GetText(Words.SoManyDiamonds, price(battle)), ETextColor.Normal_Yellow);
        ConfirmWinSys.Ask($"{GameUtil.GetText(Questions.Sweep, cost)}\n{GameUtil.GetText(ModeTexts.SweepAllIsFree, battle.chance)}", () =>
        {
            // Compares with the fight that the question was about. If another is chosen by now,
            // the question starts over, with a new check and a new price, instead of sweeping on
            // an outdated yes.
            if (chosen?.Battle == battle) yes(battle.id);
            else AskToSweep(price, yes);   // a new day has brought more tries, which cost more
        });
    }
}
