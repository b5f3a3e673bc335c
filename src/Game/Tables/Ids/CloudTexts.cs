namespace Qelmarch.Game.Tables;

/// <summary>Messages about the player's account on the save server.</summary>
[Ref(typeof(ResPageValueInfo))]
static class CloudTexts
{
    public const int Asking = 100153, Uploading = 100154, Downloading = 100162, NoConnection = 100152, NoNetwork = 100049;
    public const int Registered = 100143, LoggedIn = 100150, WrongPassword = 100149, LogInAgain = 100151, AccountTrouble = 100148;
    public const int BadAccountName = 100145, BadPassword = 100146, NameIsTaken = 100147, RefusedBySix = 100144, RefusedByEleven = 100167;
    public const int Uploaded = 100155, UploadRefusedByTwo = 100163, UploadRefusedByThree = 100255, UploadRefusedByFour = 100254;
    public const int Incomplete = 100158, Restored = 100159, DownloadFailedByOne = 100160, DownloadFailedByTwo = 100161, DownloadFailedByThree = 100170;
}
