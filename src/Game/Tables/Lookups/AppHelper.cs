namespace Qelmarch.Game;

/// <summary>Look-ups for jades, NPCs and the endless tower, and ids of items that the rules need.</summary>
[OpenToScripts]
public static partial class AppHelper
{
    [Ref(typeof(ResItemInfo))] public const uint CoinID = 2100017, DiamondID = 2100018;
    [Ref(typeof(ResItemInfo))] public const uint JiShaLingID = 2160012, MiLingID = 2160013, SecretkeyID = 2100036;
    [Ref(typeof(ResItemInfo))] public const uint TreasureMapOne = 2150001, TreasureMapTwo = 2150002, TreasureMapThree = 2150003;
    [Ref(typeof(ResItemInfo))] public const uint EndlessTowerTicket = 2100039;
    [Ref(typeof(ResItemInfo))] public const uint SecretMapTicket = 2100026, SecretMapTicket2 = 2100037, SecretMapTicketWash = 2100027;
    [Ref(typeof(ResItemInfo))] public const uint Rise_DanChip = 90041, Rise_SkillBookChip = 90040;

    // Pills for the first star, and book scraps for the first skill level, beyond the usual limit. Each further one costs 5 more.
    public const int Rise_DanChip_StarNum = 5;
    public const uint Rise_SkillBookChip_SkillNum = 5;

    public const int Room_free_num_max = 1;
}
