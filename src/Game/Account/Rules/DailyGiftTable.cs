namespace Qelmarch.Game;

/// <summary>Gifts for the points of a day, and the points that each needs.</summary>
static class DailyGiftTable
{
    /// <summary>Points between two gifts.</summary>
    const uint PointsPerGift = 15;
    /// <summary>Points for the last gift.</summary>
    const uint PointsForLastGift = 100;
    /// <summary>Up to this level of the account, the last gift is a key for the first secret map.</summary>
    const uint HardKeyLevel = 74;

    [Ref(typeof(ResItemInfo))]
    static readonly KeyPairVal[] FirstGifts =
        [new(90028, 5), new(2100015, 1), new(180030, 10), new(90033, 1), new(90032, 1), new(2150003, 1)];

    /// <param name="gift">Place of the gift, from 0 on.</param>
    public static uint PointsFor(int gift) => gift < FirstGifts.Length ? PointsPerGift * ((uint)gift + 1) : PointsForLastGift;

    /// <param name="gift">Place of the gift, from 0 on.</param>
    /// <param name="level">Level of the account.</param>
    public static KeyPairVal GetGift(int gift, uint level)
    {
        if (gift < FirstGifts.Length) return FirstGifts[gift];
        return new(level > HardKeyLevel ? AppHelper.SecretMapTicket : AppHelper.SecretMapTicket2, 1);
    }
}
