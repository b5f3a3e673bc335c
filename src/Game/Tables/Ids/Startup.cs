/*
 * Names the page text rows that report the steps of starting the game and the reasons why a start
 * stops.
 */
namespace Qelmarch.Game;

/// <summary>Messages while the game starts.</summary>
[Ref(typeof(ResPageValueInfo))]
static class Startup
{
    public const int ReadingSettings = 400005, SettingClock = 400004, FindingDevice = 400006, CheckingVersion = 400011;
    /// <summary>
    /// The id skipped after Begins, 110485, is Error below.
    /// </summary>
    public const int Begins = 110484, LoadingAccount = 110486, TestingAccount = 110487, AccountIsDamaged = 110488;
    public const int PreparingTables = 110489, PreparingAccount = 110490;
    public const int DeviceIsUnknown = 400007, VersionIsOld = 400012, VersionIsStopped = 200010, CheckFailed = 200012, Error = 110485;

    public const int StartFailed = 110461, VersionsDiffer = 110462, GooseSays = 110463;
}
