namespace Qelmarch.Game.Tables;

/// <summary>Values that say how likely something is, in percent.</summary>
[Ref(typeof(ResControlValInfo))]
static class Odds
{
    public const uint Smelting = 31001, SpecialSmelting = 31002, Sealing = 31003, Unsealing = 31004, CopyingMartialArt = 42003;
    /// <summary>Up to which draw a stage has one star. The values of more stars follow.</summary>
    public const uint OneStar = 40001;
}
