using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;
using Qelmarch.Game.Tables;

namespace Qelmarch.Bench;

/// <summary>
/// How the plain player does in the play modes as he comes to their levels, who has only followed the main line. A further number
/// gives him other luck, and so other companions.
/// </summary>
static class Modes
{
    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "modes", ..]) return false;
        Print(args.Length > 2 ? ulong.Parse(args[2], CultureInfo.InvariantCulture) : 1);
        return true;
    }

    static void Print(ulong seed)
    {
        var player = new PlainPlayer();
        Chance.Seed(seed);
        var ladders = new Ladders();
        var places = new Places(player);
        foreach (ResTaskData _ in player.FollowTheLine())
        {
            uint level = CNetSys.Instance.accountCS.level;
            ladders.Print(level);
            places.Print(level);
        }
        ladders.Print(uint.MaxValue);
    }
}
