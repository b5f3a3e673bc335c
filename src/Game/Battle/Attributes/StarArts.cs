namespace Qelmarch.Game;

/// <summary>From the fifth on, each star lets somebody do something in fights that he couldn't. It works like a suit of one piece.</summary>
static class StarArts
{
    const uint First = 5, Last = 10;
    [Ref(typeof(ResSuitAttrInfo))] const uint OfFirst = 505, OfLast = 504;

    /// <summary>What he learns on the way from so many stars to so many.</summary>
    public static IEnumerable<uint> Between(uint had, uint has)
    {
        for (uint star = Math.Max(had + 1, First); star <= Math.Min(has, Last); star++) yield return star == Last ? OfLast : OfFirst + star - First;
    }
}
