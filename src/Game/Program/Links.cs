namespace Qelmarch.Game;

/// <summary>Connects cells, map and fights with the features that answer them, and which they don't know.</summary>
static class Links
{
    public static void Connect()
    {
        ItemCellRenderer.Describe = static item => RapidUseSys.Open(item);
        Wallet.Offer = static money => AdGiftSys.Open(money == ECoinType.Gold ? AdGiftKind.coin : AdGiftKind.diamond);

        MapSceneSys map = MapSceneSys.Instance;
        BattlePlan.Make = FightKinds.Plan;
        map.BegunAnew += MainGamePageSys.Instance.StartFirstGuide;
        map.Tapped += MainGamePageSys.Instance.HideSubModulePanel;
        map.Reached += Encounters.Open;
        map.Beaten += TaskSys.Instance.TryAddCondition;
        map.Returned += static () => TaskSys.Instance.AutoTaskEndDialog(TaskType.E_Main);
        BattleUISys.Instance.Over += static (won, quit) =>
        {
            MapSceneSys.Instance.OnBattleFinish(won, quit);
            BattleResultSys.Instance.OpenSys(won, MapSceneSys.Instance.OverBattle, BattleUISys.Instance.Battle);
        };
    }
}
