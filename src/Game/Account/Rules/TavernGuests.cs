namespace Qelmarch.Game;

/// <summary>Heroes who can come to the tavern, and the price of drawing other ones. What a hero costs is in the table Hero.</summary>
static class TavernGuests
{
    /// <summary>Control value with the diamonds for other guests.</summary>
    [Ref(typeof(ResControlValInfo))] const uint Diamonds = 20001;
    /// <summary>Control value with the gold for other guests.</summary>
    [Ref(typeof(ResControlValInfo))] const uint Gold = 30004;
    /// <summary>Heroes who sit in the tavern at once.</summary>
    public const int Seats = 5;

    /// <summary>Price of other guests.</summary>
    /// <param name="draws">How often guests were drawn today.</param>
    public static ulong PriceOfOthers(uint draws, ECoinType coin) => (ulong)(draws * GameUtil.GetControlVal(coin == ECoinType.Gold ? Gold : Diamonds));

    /// <summary>All heroes who can be drawn.</summary>
    public static IEnumerable<ResHeroData> All() => TableResMgr.All<ResHeroData>().Where(hero =>
        hero.is_hero && !hero.is_main && TableResMgr.GetRecordById<ResItemData>(hero.data.id)?.data.siphon == true);

    /// <summary>Draws five heroes, or all who can be drawn when there are fewer.</summary>
    public static List<ResHeroData> Draw()
    {
        List<ResHeroData> pool = [.. All()], guests = [];
        while (guests.Count < Seats && pool.Count > 0)
        {
            ResHeroData next = Chance.Of(pool);
            pool.Remove(next);
            guests.Add(next);
        }
        return guests;
    }
}
