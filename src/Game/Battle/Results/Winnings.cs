namespace Qelmarch.Game;

/// <summary>
/// What the player has won and doesn't have yet. Fights and sweeps lay it out here, each in the place of anything older, except where it
/// says "more"; the page of results gives it to the account, once.
/// </summary>
sealed partial class Winnings
{
    EBattleResultType type;
    /// <summary>What was beaten, for the log.</summary>
    string source = "";

    public List<BagItem> Items { get; private set; } = [];
    public uint Exp { get; private set; }
    public ulong Gold { get; private set; }
    public ulong Diamonds { get; private set; }
    /// <summary>What the month card adds.</summary>
    public uint ExpBonus { get; private set; }
    public ulong GoldBonus { get; private set; }
    /// <summary>Only the player's own hero learns from it.</summary>
    public bool MainOnly { get; private set; }
    /// <summary>Medicines for experience work on it.</summary>
    public bool UseMedicine { get; private set; }
    /// <summary>The stage of purgatory that was fought last.</summary>
    public uint PurgatoryStage { get; private set; } = 1;

    static CNetSys Account => CNetSys.Instance;

    public void Clear()
    {
        (Exp, Gold, Diamonds, ExpBonus, GoldBonus, MainOnly, UseMedicine) = (0, 0, 0, 0, 0, false, false);
        Items = [];
    }
}
