/*
 * Names text ids for the outcome of an action, such as a gain, a rise or a failure. Success and
 * failure are separate rows, and code chooses the constant by the result. `FirstCardPaid` alone
 * starts a run; the others are single ids.
 */
namespace Qelmarch.Game;

/// <summary>Messages about what has just happened.</summary>
[Ref(typeof(ResPageValueInfo))]
static class NoticeTexts
{
    public const int Gained = 100019, Used = 100097, HeroJoined = 100084, HeroBecameChips = 100085, HeroRose = 100441;
    public const int SkillLearnt = 100440, SkillToChoose = 100442;
    /// <summary>
    /// Which outcome has the lower id varies: failure is lower for enhancing (100035 against
    /// 100036) and higher for tempering (110276 against 110275), so don't compute one from the
    /// other.
    /// </summary>
    public const int Enhanced = 100036, EnhancingFailed = 100035, Locked = 100231, Unlocked = 100232, CopyingFailed = 100260;
    public const int SmeltingFailedSafely = 110213, SmeltingFailed = 110214;
    public const int StarsDrawn = 100274, StarsOpened = 100371;
    /// <summary>Message after a fault that a script reports.</summary>
    public const int FaultIsCopied = 110497;
    public const int PracticeEnded = 100238, TryBought = 100114, BossRankTaken = 100126, PastRanksTaken = 110271;
    /// <summary>
    /// Covers 100040 to 100042, one id for each month card: the third card's message is 100040 + 2.
    /// </summary>
    [Ref(typeof(ResPageValueInfo), Last = 2)] public const int FirstCardPaid = 100040;
    public const int GongInUse = 100249, GongRose = 100241, GongDidNotRise = 100242, GongAbolished = 100240;
    public const int QiGained = 110215;
    public const int PointOpened = 100244, PointRaised = 100245, VisionUnlocked = 100250;
    public const int HeroTempered = 110275, TemperingFailed = 110276, OutfitChanged = 110272;
    public const int BoxOpened = 110274, SurpriseBoxOpened = 110273;
    public const int GuestRecruited = 110277, GuestsChanged = 110278;
    public const int WalksInFront = 100330, WalksInFrontAlready = 100331;
    // Weak legs after a defeat, and what adverts do for them, for speed and for experience
    public const int SoupHelped = 100096, AdvertHelpedLegs = 100313, AdvertSpedUp = 100312, AdvertTaught = 100332;
    public const int TookBattleGroundBuff = 100188, RunsCanBeHosted = 110103;
    public const int SentToRest = 100434, PutOn = 100435;
    public const int NameVerified = 100284, LoggedInAs = 110981;
    /// <summary>
    /// `Fault` is a row of its own, apart from `FaultIsCopied` (110497).
    /// </summary>
    public const int NewDay = 110216, Fault = 110495, ScriptRuns = 110990;
}
