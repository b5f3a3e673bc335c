namespace Qelmarch.Game.Tables;

/// <summary>What the pages around a fight say: the team, its places, and the fight itself.</summary>
[Ref(typeof(ResPageValueInfo))]
static class FightTexts
{
    public const int MainStays = 100014, TeamIsFull = 100015, LiesDown = 100186, NobodyStands = 100187;
    public const int HurryIsLocked = 100374, AskToFlee = 100095;
}
