namespace Qelmarch.Game;

// The ways to a fight that isn't on this map.
public sealed partial class MainGamePageSys
{
    const uint StrawMan = 600001;

    /// <summary>The player has turned to something else: what lay open over the map goes.</summary>
    public void HideSubModulePanel()
    {
        if (!IsSysEnter) return;
        View.SubModulePanel.Active = false;
        CloseBuffDetail();
    }

    void ShowSubModulePanel()
    {
        View.SubModulePanel.Active = true;
        GameStationSys.Instance.StopNaming();
        View.TopNoticeText.Text = GameUtil.RandomTip();
        NoteChallenges();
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
