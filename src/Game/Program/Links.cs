namespace Qelmarch.Game;

/// <summary>Tells the features what happens on the map and in fights, which don't know them.</summary>
static class Links
{
    public static void Connect()
    {
        MapSceneSys map = MapSceneSys.Instance;
        MapSceneSys.ModeFight = ModeFights.Plan;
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
