using System.Collections;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>
/// Account and saves on the save server. One request runs at a time, and each ends whatever the server does. Other files have the upload and the
/// download.
/// </summary>
static partial class CloudSave
{
    /// <summary>Longest wait for a connection, in seconds.</summary>
    const double ConnectSeconds = 5;
    /// <summary>Longest time without a word from the server, in seconds.</summary>
    const double AnswerSeconds = 35;
    /// <summary>Error code of the server.</summary>
    const uint WrongPassword = 2;

    /// <summary>Last answer of the server; null when there was none.</summary>
    static CommonResCS? answer;
    /// <summary>Time at which the server last sent anything, by <see cref="Clock.SinceStart"/>.</summary>
    static double lastHeard;

    /// <summary>Runs the present or last request.</summary>
    static Routine? conversation;
    /// <summary>Called when the request has succeeded; null once the player has left the page.</summary>
    static Action? done;
    static bool hasSucceeded;
    static bool isUpload;

    /// <summary>Text about the running request; null when there is none.</summary>
    public static string? Doing { get; private set; }
    public static bool IsUploading => Doing != null && isUpload;

    /// <summary>True when the settings name a save server. Without one, no page offers it.</summary>
    public static bool IsConfigured => RemoteSetControl.Instance.ServerIP.Length > 0;
    public static bool HasAccount => AccountMag.AccountNum.Length > 0 && AccountMag.AccountPwd.Length > 0;
    /// <summary>When the save was last the same here and on the server; empty if it never was since the log-in.</summary>
    public static string LastTime { get => Preferences.Player.Get("BackUpTime", ""); private set => Preferences.Player.Set("BackUpTime", value); }

    /// <summary>True for names and passwords that the server accepts.</summary>
    public static bool IsValid(string text) => Allowed().IsMatch(text);

    static bool Succeeded => answer?.result == 1;

    /// <summary>Shows on a page what the running request is doing.</summary>
    /// <param name="otherwise">Shown while no request runs; null for nothing.</param>
    public static void ShowDoing(SceneObject panel, Label text, string? otherwise = null)
    {
        string? doing = Doing ?? otherwise;
        panel.Active = doing != null;
        text.Text = doing ?? "";
    }

    /// <summary>Called when the player leaves the page. Only an upload goes on, as half of one would be useless.</summary>
    public static void Leave()
    {
        done = null;
        if (!isUpload) conversation?.Stop();
    }

    /// <param name="done">Called when the account has been created.</param>
    public static void Register(string account, string password, Action done)
    {
        Begin(Talk(), done);

        IEnumerator Talk()
        {
            var request = new RegisterReqCs { account = account, pwd = password, identify = AccountMag.Identify };
            yield return Ask((int)LoginCmdCode.CS_REGISTER_REQ, request, (int)LoginCmdCode.CS_REGISTER_RES);
            if (!Succeeded)
            {
                Refuse(answer?.errcode switch
                {
                    2 => CloudTexts.NameIsTaken,
                    4 => CloudTexts.BadAccountName,
                    5 => CloudTexts.BadPassword,
                    6 => CloudTexts.RefusedBySix,
                    11 => CloudTexts.RefusedByEleven,
                    _ => CloudTexts.AccountTrouble,
                });
                yield break;
            }
            MessageTipSys.ShowMessage(CloudTexts.Registered);
            hasSucceeded = true;
        }
    }

    /// <param name="mistyped">Called when the password is wrong.</param>
    public static void LogIn(string account, string password, Action done, Action? mistyped = null)
    {
        Begin(Talk(), done);

        IEnumerator Talk()
        {
            var request = new LoginReqCs { account = account, pwd = password };
            yield return Ask((int)LoginCmdCode.CS_LOGIN_REQ, request, (int)LoginCmdCode.CS_LOGIN_RES);
            if (!Succeeded)
            {
                if (answer?.errcode == WrongPassword) mistyped?.Invoke();
                Refuse(answer?.errcode == WrongPassword ? CloudTexts.WrongPassword : CloudTexts.AccountTrouble);
                yield break;
            }
            AccountMag.AccountNum = account;
            AccountMag.AccountPwd = password;
            LastTime = "";
            MessageTipSys.ShowMessage(CloudTexts.LoggedIn);
            hasSucceeded = true;
        }
    }

    public static void LogOut()
    {
        AccountMag.AccountNum = "";
        AccountMag.AccountPwd = "";
    }

    /// <summary>Connects to the server and begins a request. Does nothing while another one runs.</summary>
    /// <param name="talk">What is sent and received during the connection. It sets `hasSucceeded`.</param>
    static void Begin(IEnumerator talk, Action? then = null, bool uploads = false)
    {
        if (Doing != null) return;
        if (!IsConfigured) MessageTipSys.ShowMessage(CloudTexts.NoServer);
        else if (!Device.Host.HasNetwork) MessageTipSys.ShowMessage(CloudTexts.NoNetwork);
        else
        {
            done = then;
            isUpload = uploads;
            hasSucceeded = false;
            Doing = GameUtil.GetText(CloudTexts.Asking);
            conversation = NetworkLite.Instance.Run(Whole());
        }

        IEnumerator Whole()
        {
            try
            {
                NetworkLite.Instance.LaunchNetwork(RemoteSetControl.Instance.SaveServer);
                yield return Waits.Until(static () => NetworkLite.Instance.CurrentSocState != NetworkStatus.Connecting, ConnectSeconds);
                if (IsConnected) yield return talk;
                else if (NetworkLite.Instance.CurrentSocState == NetworkStatus.Distrusted) MessageTipSys.ShowMessage(CloudTexts.ServerIsDistrusted);
                else MessageTipSys.ShowMessage(CloudTexts.NoConnection);
            }
            finally
            {
                Doing = null;
                NetworkLite.Instance.CloseNetwork();
            }
            if (hasSucceeded) done?.Invoke();
        }
    }

    static bool IsConnected => NetworkLite.Instance.CurrentSocState == NetworkStatus.Connected;

    /// <summary>Sends a request and waits for the server's answer, which is then in <see cref="answer"/>.</summary>
    static IEnumerator Ask<T>(int code, T request, int reply)
    {
        NetworkLite.Instance.SendNetworkMsg(code, request);
        return WaitForAnswer(reply);
    }

    static IEnumerator WaitForAnswer(int reply)
    {
        answer = null;
        lastHeard = Clock.SinceStart;
        object listener = new();
        Notify.Event.Register(reply, listener, static args => answer = (args as NotifyNetwork)?.Read<CommonResCS>() ?? new());
        while (answer == null && IsConnected && Clock.SinceStart - lastHeard < AnswerSeconds) yield return null;
        Notify.Event.Unregister(listener);
    }

    /// <summary>Shows why the server has refused, or that it didn't answer.</summary>
    static void Refuse(int text)
    {
        if (answer == null) MessageTipSys.ShowMessage(CloudTexts.NoAnswer);
        else MessageTipSys.ShowMessage(text, answer.errcode);
    }

    [GeneratedRegex("^[A-Za-z0-9]{4,20}$")]
    private static partial Regex Allowed();
}
