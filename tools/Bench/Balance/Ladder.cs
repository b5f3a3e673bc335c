using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// How somebody's own team does on every step that is meant for after the story, thoughtful and hasty: where he stands before a wall. Gets the
/// folder of his save, which stays as it is, and how many more evenings he has had.
/// </summary>
static class Ladder
{
    const uint FirstLanding = 41, FirstDemon = 8, FirstStars = 4, FirstFloor = 14, FirstBoss = 1208;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "ladder", var folder, ..var evenings]) return false;
        NewGame.GoOn(folder);
        Chance.Seed(1);
        PlainPlayer.TakeAdvice();   // nobody sets out with a full purse
        for (int i = evenings is [var count] ? int.Parse(count, CultureInfo.InvariantCulture) : 0; i > 0; i--) PlainPlayer.SpendEvening();
        Console.WriteLine($"level and stars {PlainPlayer.Levels}; wins of {Trial.Fights} and rounds, thoughtful / hasty");
        CNetSys account = CNetSys.Instance;
        Console.WriteLine($"no match any more: {account.EasyLandings} landings, {account.EasyStoves} stars, {account.EasyLayers} heart demons, "
            + $"{account.EasyFloors} floors of the fog");
        Print("boss, a share of him", TableResMgr.All<TabBossData>().Select(static row => row.tab_data.id).Where(static id => id >= FirstBoss),
            PlayModes.Share);
        Print("island", TableResMgr.All<TabIslandLevelData>().Select(static row => row.tab_data.id).Where(static id => id >= FirstLanding), PlayModes.Landing);
        Print("hot road", Enumerable.Range((int)FirstStars, (int)(CNetSys.MostStars - FirstStars + 1)).Select(static star => (uint)star), PlayModes.Stars);
        Print("tower, heart demon", TableResMgr.All<ResEndlessTowerData>().Select(static row => row.data.layer).Where(static floor => floor >= FirstDemon),
            static (floor, thinks) => PlayModes.Demons(floor, beaten: 0, thinks));
        Print("fog, floors from", [1, FirstFloor], PlayModes.FogFrom);
        foreach (PlayMode mode in PlayModes.All) Print(mode.Name, [CNetSys.Instance.accountCS.level], mode.Play);
        return true;
    }

    static void Print(string name, IEnumerable<uint> steps, Func<uint, bool, string> play)
    {
        foreach (uint step in steps) Console.WriteLine($"{name,-24} {step,5}  {play(step, true)} / {play(step, false)}");
    }
}
