namespace Qelmarch.Game.Tables;

/// <summary>Items that the code itself knows by name.</summary>
public static partial class AppHelper
{
    public const uint CoinID = 2100017;
    public const uint DiamondID = 2100018;
    public const uint JiShaLingID = 2160012;
    public const uint MiLingID = 2160013;
    public const uint SecretkeyID = 2100036;
    public const uint TreasureMapOne = 2150001;
    public const uint TreasureMapTwo = 2150002;
    public const uint TreasureMapThree = 2150003;
    public const uint EndlessTowerTicket = 2100039;
    public const uint SecretMapTicket = 2100026;
    public const uint SecretMapTicket2 = 2100037;
    public const uint SecretMapTicketWash = 2100027;
    public const uint Rise_DanChip = 90041;
    public const uint Rise_SkillBookChip = 90040;

    /// <summary>Chips that make up one: a star's pill, a skill's book.</summary>
    public const int Rise_DanChip_StarNum = 5;
    public const uint Rise_SkillBookChip_SkillNum = 5;

    public const int Room_free_num_max = 1;
}
