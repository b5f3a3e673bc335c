namespace Qelmarch.Game;

/// <summary>Texts on the pages of gifts.</summary>
[Ref(typeof(ResPageValueInfo))]
static class GiftTexts
{
    // Gifts for watching an advert
    public const int GoldOffer = 10106, GoldRule = 10107, GoldMotto = 10111;
    public const int DiamondOffer = 10109, DiamondRule = 10110, DiamondMotto = 10112;
    public const int LegsOffer = 10114, LegsRule = 10115, LegsMotto = 10113, LegsNeedAdvert = 100369;
    public const int TimeLeft = 10116, AdvertsLeft = 10108;

    /// <summary>Text of the first month card. The next two ids are those of the others.</summary>
    [Ref(typeof(ResPageValueInfo), Last = 2)] public const int CardPays = 100108;
    public const int CardNotHeld = 801, CardHeld = 802, SavedSoFar = 10232;

    // The page of an advert
    public const int ReadOn = 110441, ReadEnough = 110442;

    // The welfare page
    public const int NoCampaign = 100105;
    public const int SavedUpTo = 110702, SignIn = 110703, SignedIn = 110704, EndsOn = 110705;
    public const int GiftOfDay = 110706, CampaignDays = 110707, CampaignHasNotBegun = 110708, CampaignIsOver = 110709;

    // Daily goals
    public const int Points = 110716, LastReset = 110717;
}
