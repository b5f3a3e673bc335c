namespace Qelmarch.Game;

public sealed class UIHeroPickView : BaseUIView
{
    [Bind] public readonly GridLayoutHelper PickHeroGroup = null!;
    [Bind] public readonly Button Btn_Fight = null!, Roster_Tap = null!;
}

/// <summary>The roster of a run through the battleground. The line-up page below it changes who fights next.</summary>
public sealed class HeroPickSys() : PageSys<HeroPickSys, UIHeroPickView>("uibattleground/uiheropick")
{
    /// <summary>Most heroes who can take part in a run.</summary>
    const int RosterSize = 10;

    protected override void AddFunction()
    {
        View.AddListeners(View.Btn_Fight, Sounds.Tap, Fight);
        View.AddListeners(View.Roster_Tap, Sounds.Tap, () => MessageTipSys.ShowMessage(ModeTexts.RosterExplained));
        BringUsualTeam();
        RefreshRoster();
    }

    protected override void AddEventListener() => Listen(GameMsgID.E_HeroUpdate, RefreshRoster);

    /// <summary>Fills an empty roster with the usual line-up.</summary>
    internal static void BringUsualTeam()
    {
        if (Account.battleGroundCS.heros.Count > 0) return;
        foreach (HeroOneCS hero in Account.heroDataCS.heros.Where(static hero => hero.is_battle).ToArray())
            Account.ChangeBattleHeroStation(hero.id, hero.station, true);
    }

    void RefreshRoster()
    {
        List<BattleGroundHeroOneCS> roster = Account.battleGroundCS.heros;
        View.PickHeroGroup.BindDataSource(RosterSize, (cell, i) =>
        {
            PickHeroHeadView head = cell.Get<PickHeroHeadView>()!;
            if (roster.ElementAtOrDefault(i) is not { } hero)
            {
                head.Show(0);
                return;
            }

            int full = MainPlayerSys.Instance.GetHeroAttr(hero.id)?.hp ?? 1;
            head.Show(hero.id, hero.had_battle ? hero.hp : full, full, hero.had_battle);
        });
    }

    /// <summary>Begins the fight on the floor. When no hero is left for it, the player can end the run.</summary>
    static void Fight()
    {
        if (!Account.CheckBattleGround())
        {
            bool isAnyLeft = Account.heroDataCS.heros.Exists(static hero => !Account.GetHeroDefeatState(hero.id) && BattleArraySys.HasRosterPlace(hero.id));
            if (isAnyLeft) MessageTipSys.ShowMessage(FightTexts.NobodyStands);
            else ConfirmWinSys.Ask(GameUtil.GetText(ModeTexts.AskToGiveUp), BattleGroundGate.Leave, yes: GameUtil.GetText(ModeTexts.GiveUp));
            return;
        }
        if (MapSceneSys.Instance.Begin(BattleGroundFight.Of(Account.battleGroundCS.level))) Account.BattleGroundFight();
    }
}
