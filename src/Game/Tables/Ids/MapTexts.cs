namespace Qelmarch.Game;

/// <summary>Texts over the objects on a map, and what the role does there.</summary>
[Ref(typeof(ResPageValueInfo))]
static class MapTexts
{
    // Monsters
    public const int Elite = 110841, DangerousElite = 110842, DangerousBoss = 110843, EndlessTowerBoss = 110844;
    public const int OfBounty = 110845, OfTask = 110846, Ordinary = 110847, Floor = 110848, AskToPay = 110849;

    // Passages
    public const int NextFloor = 110850, HeartDemon = 110851, StrayThoughts = 110852, WayBack = 110853;

    // What the role does
    public const int Travel = 110854, Jump = 110855, Open = 110856, Gather = 110857;
}
