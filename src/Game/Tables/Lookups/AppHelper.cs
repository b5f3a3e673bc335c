namespace Qelmarch.Game.Tables;

/// <summary>Items that the code knows by their ids.</summary>
public static partial class AppHelper
{
    [Ref(typeof(ResItemInfo))] public const uint CoinID = 2100017;
    [Ref(typeof(ResItemInfo))] public const uint DiamondID = 2100018;
    /// <summary>Order coin, the currency of purgatory's shop.</summary>
    [Ref(typeof(ResItemInfo))] public const uint JiShaLingID = 2160012;
    /// <summary>Secret order, which starts a run of purgatory again.</summary>
    [Ref(typeof(ResItemInfo))] public const uint MiLingID = 2160013;
    /// <summary>Key for the boxes of the tower.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SecretkeyID = 2100036;
    [Ref(typeof(ResItemInfo))] public const uint TreasureMapOne = 2150001;
    [Ref(typeof(ResItemInfo))] public const uint TreasureMapTwo = 2150002;
    [Ref(typeof(ResItemInfo))] public const uint TreasureMapThree = 2150003;
    [Ref(typeof(ResItemInfo))] public const uint EndlessTowerTicket = 2100039;
    /// <summary>Key of secret maps but the first.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SecretMapTicket = 2100026;
    /// <summary>Key of the first secret map.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SecretMapTicket2 = 2100037;
    /// <summary>Lot that draws other moods for a map. Hosted runs to a boss take it, too.</summary>
    [Ref(typeof(ResItemInfo))] public const uint SecretMapTicketWash = 2100027;
    /// <summary>Pill for stars above the usual ones.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Rise_DanChip = 90041;
    /// <summary>Scrap of a book, for skills above the usual levels.</summary>
    [Ref(typeof(ResItemInfo))] public const uint Rise_SkillBookChip = 90040;

    /// <summary>Pills for the first star above the usual ones. Each further star costs as many more.</summary>
    public const int Rise_DanChip_StarNum = 5;
    /// <summary>Scraps of books for the first level of a skill above the usual ones. Each further level costs as many more.</summary>
    public const uint Rise_SkillBookChip_SkillNum = 5;

    /// <summary>Runs through the tower in a day that need no ticket.</summary>
    public const int Room_free_num_max = 1;
}
