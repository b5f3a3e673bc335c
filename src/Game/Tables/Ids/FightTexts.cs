namespace Qelmarch.Game;

/// <summary>Texts in fights and on the pages where the player arranges the line-up.</summary>
[Ref(typeof(ResPageValueInfo))]
static class FightTexts
{
    public const int MainStays = 100014, TeamIsFull = 100015, LiesDown = 100186, NobodyStands = 100187;
    public const int HurryIsLocked = 100374, AskToFlee = 100095, LegsAreWeak = 100436;

    // Over a fighter
    public const int Missed = 110685, Dodged = 110686, Resisted = 110687, Reflected = 110688, Immune = 110689;
    public const int ImmuneToInnerForce = 110690, ImmuneToOuterForce = 110691, PoisonExplodes = 110692, FireExplodes = 110693;

    // The result
    public const int RoundsAreOver = 110651, NobodyHits = 110652, Beaten = 110653, Won = 110654, Trained = 110655, PaidLater = 110656;
    public const int NotPaid = 110657, BossLost = 110658, BossDropsAfter = 110659;
    public const int NoReward = 110641, ExpWithBonus = 110642, GoldWithBonus = 110643, ClosesIn = 110644;

    // Why a hero can't use his ultimate
    public const int IsDown = 110662, HasNoUltimate = 110663, IsSilenced = 110664, ComesSoon = 110665, NeedsRest = 110666, IsAtIt = 110667;
    public const int NeedsEnergy = 110668, IsBusy = 110669;

    // On the scene
    public const int RoundIs = 110701, Begin = 110670, TapFace = 110671, LuckyCure = 110672, AllOfThem = 110673;

    // Panels with the attributes of a fighter
    public const int Stars = 110674, OwnValue = 110675, TeamEnergy = 110676, ControlExplained = 110677, RoundsLeft = 110678;
    public const int Attributes = 308, Bonus = 110694, Shield = 110695, CritChance = 110696, ExtraCritChance = 110697;
    public const int ResistChance = 110698, DodgeChance = 110699;

    // Pause, and questions before the player flees
    public const int Pause = 110679, FightOn = 110680, Flee = 110681, FleeTitle = 110700, AskToStopTraining = 110682, AskToGiveUp = 110683;

    public const int LineUpExplained = 110684;
}
