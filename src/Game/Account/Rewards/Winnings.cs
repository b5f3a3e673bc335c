namespace Qelmarch.Game;

/// <summary>
/// Pending rewards. Fights and sweeps set them, each in place of the last ones unless they add to them; the result page gives them to
/// the account, once.
/// </summary>
sealed partial class Winnings
{
    EBattleResultType type;
    /// <summary>Name of the beaten enemy, for the log.</summary>
    string source = "";

    public List<BagItem> Items { get; private set; } = [];
    public uint Exp { get; private set; }
    public ulong Gold { get; private set; }
    public ulong Diamonds { get; private set; }
    /// <summary>Experience that the month card adds.</summary>
    public uint ExpBonus { get; private set; }
    public ulong GoldBonus { get; private set; }
    /// <summary>True when only the main hero gets the experience.</summary>
    public bool MainOnly { get; private set; }
    /// <summary>True when medicines raise the experience.</summary>
    public bool UseMedicine { get; private set; }
    /// <summary>Stage of purgatory that was fought last.</summary>
    public uint PurgatoryStage { get; private set; } = 1;

    static CNetSys Account => CNetSys.Instance;

    public void Clear()
    {
        type = default;   // otherwise a fight without rewards would count as the last one that had some
        Exp = ExpBonus = 0;
        Gold = GoldBonus = Diamonds = 0;
        MainOnly = UseMedicine = false;
        Items = [];
    }
}
