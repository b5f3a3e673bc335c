namespace Qelmarch.Game;

/// <summary>
/// Control values: minutes of hosted runs, which the game plays for the player. After each kind of run stand its minutes with the first and the
/// second month card.
/// </summary>
[Ref(typeof(ResControlValInfo))]
static class HostingMinutes
{
    public const uint OfDay = 11001, ByAdvert = 11002, Bought = 11030;
    /// <summary>Minutes that the month cards add to those of a day: two values for each kind of run.</summary>
    [Ref(typeof(ResControlValInfo), Last = 5)] public const uint MoreForCards = 11003;
    [Ref(typeof(ResControlValInfo), Last = 2)]
    public const uint CommonMap = 11009, MiddleMap = 11012, HighMap = 11015, EndlessTower = 11018, SecretMap = 11021, SecretMapBoss = 11024;
}
