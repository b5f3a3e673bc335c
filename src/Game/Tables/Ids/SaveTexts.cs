namespace Qelmarch.Game;

/// <summary>Messages about the player's saves on this computer.</summary>
[Ref(typeof(ResPageValueInfo))]
static class SaveTexts
{
    // Names of the account's parts, for the message that some are damaged
    public const int LatestChanges = 110219, Key = 110220, Player = 110221, Bag = 110222, Equipment = 110223, Heroes = 110224;
    public const int Maps = 110225, Tasks = 110226, Challenges = 110227, Practice = 110228, Recruiting = 110229, Shops = 110230;
    public const int Records = 110231, RealName = 110232, Limits = 110233, Gifts = 110234;

    public const int BackupsAreUsed = 110235, AndOthers = 110236, GoOnWithout = 110237;
    public const int Restoring = 100359, Restored = 110238, FolderIsClosed = 110239, DiskRefuses = 110240;

    public const int BackupIsMade = 110449;

    // Leaving the game
    public const int AskToQuit = 110450, AllIsSaved = 110451, UploadGoesOn = 110452, SeatIsEmpty = 110453, Stay = 110454, Leave = 110455;

    public const int FilesWork = 110464, BackupIsBroken = 110465, FilesAreMissing = 110491, FolderTitle = 110492;
}
