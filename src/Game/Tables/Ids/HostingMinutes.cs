namespace Qelmarch.Game.Tables;

/// <summary>
/// Values that say how long runs may take which somebody makes for the player. Behind a run's own minutes stand those for the
/// holders of the two month cards.
/// </summary>
[Ref(typeof(ResControlValInfo))]
static class HostingMinutes
{
    public const uint OfDay = 11001, ByAdvert = 11002, Bought = 11030;
    /// <summary>More of a day for the holders of either card: two values for each kind of run.</summary>
    public const uint MoreForCards = 11003;
    public const uint CommonMap = 11009, MiddleMap = 11012, HighMap = 11015, Tower = 11018, SecretMap = 11021, SecretMapBoss = 11024;
}
