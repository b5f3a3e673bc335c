namespace Qelmarch.Game;

/// <summary>Lines of the settings page, and of the records that it lists.</summary>
[Ref(typeof(ResPageValueInfo))]
static class SettingTexts
{
    public const int PlayerId = 110467, DeviceId = 110468, Created = 110469, Played = 110470, Adverts = 110471, Version = 110472;
    public const int LastBackup = 110473, NoBackup = 110474, FolderIsClosed = 110475;

    public const int ItemLog = 110476, WelfareLog = 110477, DayOfLog = 110478, LineOfLog = 110479;
}
