namespace Qelmarch.Game;

/// <summary>Texts about items.</summary>
[Ref(typeof(ResPageValueInfo))]
static class ItemTexts
{
    public const int TypeIs = 10023, QualityIs = 10022, LevelNeeded = 10021, Lasts = 10033, LastsForGood = 10032;
    public const int Suit = 508, Gem = 528;
    public const int OtherSuit = 10017, AttackSuit = 10018, ThreePieces = 10019, FivePieces = 10020, NoGemAttributes = 10159;
    public const int Wear = 314, TakeOff = 315, Sell = 318, Buy = 319, Lock = 320, Unlock = 321;

    /// <summary>Name of the first slot; ItemSlot is added for the others.</summary>
    [Ref(typeof(ResPageValueInfo), Last = (uint)ItemSlot.E_Shoes)] public const int Slots = 100450;

    // Windows that ask for a number of items
    public const int TitleOfUsing = 10063, TitleOfSelling = 10064, TitleOfBuying = 10066;
    public const int HowManyToUse = 10060, HowManyToSell = 10061, HowManyToBuy = 10067, UsedForGood = 100171;

    // The bag
    public const int AskToSell = 100018, AskToCombine = 100124, AskToFollowMap = 100072, AskToBreakUp = 100304;

    // Choices
    public const int ChosenAttributes = 10227, AskForAttributes = 10231, LevelIsNotReached = 100201;

    // The bag: why a tab is empty
    public const int NoEquipment = 110311, NoMeals = 110312, NoMaterials = 110313, NoTaskItems = 110314, NoGongBooks = 110315;
    public const int NoSkillBooks = 110316, NoGems = 110317;

    public const int ByLuck = 110319;

    // Descriptions: headings and values
    public const int Amount = 110320, Owned = 110321, BaseAttributes = 110322, Trait = 110323, Washed = 110324, Devoured = 110325;
    public const int Unsealed = 110326, GemSet = 110327, About = 110329, GongIsLearnt = 110330, Strengthened = 110331, Growth = 110332;

    // The window that shows an item beside the worn one
    public const int WornBy = 110343, WearsNothing = 110344, InHand = 110345, NotOwned = 110346, PutOnBench = 110349;

    public const int UnsealedName = 110347, SealedName = 110348;
}
