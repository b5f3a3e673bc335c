namespace Qelmarch.Game.Tables;

/// <summary>Messages while the game starts.</summary>
[Ref(typeof(ResPageValueInfo))]
static class Startup
{
    public const int ReadingSettings = 400005, SettingClock = 400004, FindingDevice = 400006, CheckingVersion = 400011;
    public const int DeviceIsUnknown = 400007, VersionIsOld = 400012, CheckFailed = 200012;

    public const int StartFailed = 110461, VersionsDiffer = 110462, GooseSays = 110463;
}
