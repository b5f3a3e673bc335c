using System.Globalization;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>
/// Prints how the plain player fares in the play modes: when each opens, at level 60, at the end of the main story and against the last enemies of
/// the mode, with and without picking targets.
/// </summary>
static class Modes
{
    static readonly uint[] Marks = [60, 97];
    /// <summary>Above the levels of all enemies.</summary>
    const uint LastLevel = 999;

    public static bool IsTask(string[] args)
    {
        if (args is not ["balance", "modes", ..]) return false;
        Print(args.Length > 2 ? ulong.Parse(args[2], CultureInfo.InvariantCulture) : 1);
        return true;
    }

    static void Write(string head, string[] row) => Console.WriteLine($"{head,-42}{string.Join(' ', row.Select(static cell => $"{cell,-26}"))}");

    static void Print(ulong seed)
    {
        var cells = PlayModes.All.ToDictionary(static mode => mode, static _ => new string[2 + Marks.Length]);
        var player = new PlainPlayer(seed);
        foreach (ResTaskData _ in player.FollowTheLine()) Play(CNetSys.Instance.accountCS.level);
        Play(Marks[^1]);
        foreach ((PlayMode mode, string[] row) in cells) row[^1] = $"{mode.Play(LastLevel, true)} / {mode.Play(LastLevel, false)}";

        Write("wins of 20 and rounds, aiming / auto", ["as it opens", .. Marks.Select(static mark => $"at {mark}"), "the last ones"]);
        foreach ((PlayMode mode, string[] row) in cells) Write($"{mode.Name,-24} {mode.From,5}", row);

        void Play(uint level)
        {
            foreach ((PlayMode mode, string[] row) in cells)
                foreach ((int i, uint from) in Marks.Prepend(mode.From).Index())
                    if (row[i] == null && level >= from && from >= mode.From) row[i] = $"{mode.Play(level, true)} / {mode.Play(level, false)}";
        }
    }
}
