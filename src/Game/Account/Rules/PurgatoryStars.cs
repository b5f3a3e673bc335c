namespace Qelmarch.Game;

/// <summary>Draws the stars of a purgatory stage.</summary>
static class PurgatoryStars
{
    /// <summary>Draws without the most stars, after which one gives all that are open.</summary>
    const int DrawsUntilSure = 9;

    /// <param name="open">Most stars that can be drawn.</param>
    /// <param name="draws">Draws since the last one that was sure or gave the most stars; counted on here.</param>
    public static uint Draw(uint open, ref int draws)
    {
        if (draws >= DrawsUntilSure)
        {
            draws = 0;
            return open;
        }
        int draw = Chance.Whole(1, Threshold(open) + 1);
        uint star = 1;
        while (star < open && draw > Threshold(star)) star++;
        draws = star == CNetSys.MostStars ? 0 : draws + 1;
        return star;
    }

    /// <summary>Number of draws before the last one. A sure draw has set it back to 0, and so it stays sure when it is repeated.</summary>
    public static int DrawsBefore(int draws) => draws == 0 ? DrawsUntilSure : draws - 1;

    /// <summary>Highest roll that gives this many stars.</summary>
    static int Threshold(uint star) => GameUtil.GetControlValInt(ChanceValues.OneStar + star - 1);
}
