/*
 * Shows, fills and hides the panel of challenges, and starts a training fight against the StrawMan
 * monster.
 */
namespace Qelmarch.Game;

// The panel of challenges.
public sealed partial class MainGamePageSys
{
    [Ref(typeof(ResMonsterInfo))] const uint StrawMan = 600001;

    /// <summary>
    /// IsSysEnter is tested first, so View isn't touched while the page is not entered.
    /// </summary>
    internal bool ShowsChallenges => IsSysEnter && View.SubModulePanel.Active;

    public void HideSubModulePanel()
    {
        if (IsSysEnter) View.SubModulePanel.Active = false;
    }

    void ShowSubModulePanel()
    {
        // The texts are set anew at each opening, so the island's level and the gates' notes are
        // those of that moment.
        View.SubModulePanel.Active = true;
        View.TopNoticeText.Text = GameUtil.RandomTip();
        View.ChallengeText.Text = GameUtil.GetText(HubTexts.ChipBattles);
        View.IslandText.Text = GameUtil.GetText(HubTexts.HeroIsland,
            GameUtil.ColorText($"{Account.shopRefreshCS.heroIsland_lst.topLevel}", ETextColor.Normal_Yellow));
        View.BattleGroundText.Text = BattleGroundGate.Note;
        View.MapExpText.Text = GameUtil.GetText(HubTexts.CopyMaps);
        View.NoLimitRoomText.Text = EndlessTowerGate.Note;
        View.HeroTravelText.Text = GameUtil.GetText(HubTexts.ClosedDoor);
    }

    static void StartTestFight() => Map.Begin(new TrainingFight(StrawMan));
}
