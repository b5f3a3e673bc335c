namespace Qelmarch.Game;

// Faults that scripts report.
public sealed partial class FirstLoadSys
{
    const int FailedAssertion = 1, UncaughtException = 4;

    /// <summary>Logs a fault, saves the account, and copies the report, so that the player can send it to the operators. The game goes on.</summary>
    /// <param name="type">1 for a failed assertion, 4 for an exception; other messages of the log are ignored.</param>
    [Promised]
    public void OnLogCallback(string condition, string stackTrace, int type)
    {
        if (!Account.IsGameBegun || type is not (FailedAssertion or UncaughtException)) return;
        Log.Error($"LogType={type},condition={condition},stackTrace={stackTrace}");
        CNetSys.LocalSave(SaveRequestId.E_All);
        Device.Host.Clipboard = $"{condition}\n{stackTrace}";
        ConfirmWinSys.OpenSys(null, GameUtil.GetText(NoticeTexts.FaultIsCopied), null, null, ConfirmWinSys.Instance.Close, ConfirmWinSys.Instance.Close);
    }
}
