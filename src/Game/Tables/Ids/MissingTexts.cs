/*
 * Names a text id for each kind of shortage, so that code refusing an action can say what is
 * lacking. Gold and diamonds have several ids for different purposes, and rewording one row leaves
 * the others alone. The constants are single ids without runs.
 */
namespace Qelmarch.Game;

/// <summary>Messages about what the player has too little of.</summary>
[Ref(typeof(ResPageValueInfo))]
static class MissingTexts
{
    public const int Gold = 100073, GoldToDraw = 100021, GoldToEnhance = 100030, GoldToWash = 100133, GoldToInherit = 100205, GoldToSeal = 100211;
    public const int Diamonds = 100025, DiamondsToDraw = 100022, DiamondsToRefresh = 100071, DiamondsForStars = 100233, DiamondsToHurry = 100417;
    public const int GoldForBeggar = 100082, DiamondsForStake = 100117, GoldForGuests = 100173, DiamondsForGuests = 100131;
    public const int Orders = 100234, SecretOrders = 100252;

    public const int Item = 100011, NamedItem = 100196, SwapMaterial = 100228, JadeMaterial = 100381;
    public const int Ingredients = 100005, GoldToMake = 100006;
    public const int QiForLevel = 100243, QiForPoint = 100246, NeedlesOrQi = 100247, VisionNeeds = 100253;
    public const int HeroChips = 100010, PieceChips = 100123, SkillBooks = 100016, TreasureMaps = 100181;
    public const int Soap = 100132, SoapForBatch = 100063, Mouthwash = 100142, OvenGloves = 100177;
    public const int TransferDeeds = 100204, SealingClay = 100210, SealKnives = 100215;

    /// <summary>
    /// `KeyOfSecretMap` here, and `FirstSecretMapKeys` and `SecretMapKeys` below, are three
    /// different rows.
    /// </summary>
    public const int MapEntryLots = 100209, KeyOfSecretMap = 100223;
    public const int ToFight = 100296, HostedMinutes = 100400, EndlessTowerTickets = 100427;
    /// <summary>
    /// `FirstSecretMapKeys` doesn't start a run as `HeroTexts.FirstGroup` does: it has no `Last`,
    /// and `SecretMapKeys` is a lower id of its own.
    /// </summary>
    public const int FirstSecretMapKeys = 100423, SecretMapKeys = 100408, BossTickets = 100407;
    public const int DiamondsForRewards = 110241, GoldForPractice = 110242, EndlessTowerKeys = 110243;
    public const int MaterialsToTemper = 110244, RiseMaterials = 110245, QiToRise = 110246;
}
