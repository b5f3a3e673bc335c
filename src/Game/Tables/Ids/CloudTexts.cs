/*
 * Names the text ids that report how logging in, uploading, downloading and repairing a save went.
 * There are no methods: code picks the constant for an outcome and looks the wording up by it.
 * Each constant stands for one id, with no run behind it.
 */
namespace Qelmarch.Game;

/// <summary>Messages about the player's account on the save server.</summary>
[Ref(typeof(ResPageValueInfo))]
static class CloudTexts
{
    public const int Asking = 100153, Uploading = 100154, Downloading = 100162, NoConnection = 100152, NoNetwork = 100049;
    public const int Registered = 100143, LoggedIn = 100150, WrongPassword = 100149, LogInAgain = 100151, AccountTrouble = 100148;
    public const int BadAccountName = 100145, BadPassword = 100146, NameIsTaken = 100147, RefusedBySix = 100144, RefusedByEleven = 100167;
    /// <summary>
    /// The ids don't follow the numbers in the names: three has 100255 and four has 100254. Name
    /// the constant instead of adding to `UploadRefusedByTwo`.
    /// </summary>
    public const int Uploaded = 100155, UploadRefusedByTwo = 100163, UploadRefusedByThree = 100255, UploadRefusedByFour = 100254;
    public const int PartIsRefused = 110483;
    /// <summary>
    /// One and two are neighbours, but three jumps to 100170. Counting on from 100160 would give
    /// 100162, which is `Downloading`.
    /// </summary>
    public const int Incomplete = 100158, Restored = 100159, DownloadFailedByOne = 100160, DownloadFailedByTwo = 100161, DownloadFailedByThree = 100170;

    public const int Title = 110401, TimeToUpload = 110402, AccountIs = 110403, LastSync = 110404, Never = 110405, WhatIsReplaced = 110406;

    public const int NoServer = 110407, ServerIsDistrusted = 110408, NoAnswer = 110409, DiskRefused = 110410;

    // Questions before a save is replaced, and their buttons
    public const int AskToUpload = 110411, Upload = 110412, AskToExchange = 110413, Exchange = 110414, ThinkAgain = 110415;
    public const int AskToTakeBack = 110416, Download = 110417, TakeBack = 110418, OldIsIncomplete = 110419;

    // Repair of a save
    public const int AskToHandOver = 110420, HandOver = 110421, DontHandOver = 110422, HandOverFailed = 110423, AskIfRepaired = 110424;
    public const int Look = 110425, HandOverAgain = 110426, NotFetched = 110427, NotRepaired = 110428;
    public const int Done = 110480, HandedOver = 110481, Working = 110482;
}
