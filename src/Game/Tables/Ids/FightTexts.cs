namespace Qelmarch.Game.Tables;

/// <summary>Texts in fights and on the pages where the player arranges the line-up.</summary>
[Ref(typeof(ResPageValueInfo))]
static class FightTexts
{
    public const int MainStays = 100014, TeamIsFull = 100015, LiesDown = 100186, NobodyStands = 100187;
    public const int HurryIsLocked = 100374, AskToFlee = 100095, LegsAreWeak = 100436;
}
