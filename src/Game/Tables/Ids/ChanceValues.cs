namespace Qelmarch.Game;

/// <summary>Control values: chances in percent.</summary>
[Ref(typeof(ResControlValInfo))]
static class ChanceValues
{
    public const uint Smelting = 31001, SpecialSmelting = 31002, Sealing = 31003, Unsealing = 31004, CopyingMartialArt = 42003;
    /// <summary>Highest draw that gives a purgatory stage of one star. The values for two stars and more follow.</summary>
    [Ref(typeof(ResControlValInfo), Last = 6)] public const uint OneStar = 40001;
    /// <summary>Highest roll for the smallest discount of the mall, in a free draw. The values for larger discounts follow.</summary>
    [Ref(typeof(ResControlValInfo), Last = 9)] public const uint FreeDiscount = 44001;
    /// <summary>Highest roll for the smallest discount of the mall, in a draw that isn't free. The values for larger discounts follow.</summary>
    [Ref(typeof(ResControlValInfo), Last = 9)] public const uint PaidDiscount = 45001;
}
