using System.Collections;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>
/// What players ask of the save server: an account, a place for their save, and the save back. One thing at a time; each
/// conversation comes to an end whatever the server does. How a save travels stands in the other files.
/// </summary>
static partial class CloudSave
{
    const double ConnectSeconds = 5, AnswerSeconds = 35;
    const uint WrongPassword = 2;

    /// <summary>The server's last word; null when there was none.</summary>
    static CommonResCS? answer;
    /// <summary>When the server last said anything.</summary>
    static double heard;

    static Routine? conversation;
    /// <summary>Who waits for good news; nobody once he has left.</summary>
    static Action? done;
    static bool wentWell, goesOnAlone;

    /// <summary>What is going on; null when nothing is.</summary>
    public static string? Doing { get; private set; }
    public static bool IsUploading => Doing != null && goesOnAlone;

    /// <summary>Somebody has set up a server. Otherwise nobody offers it.</summary>
    public static bool IsConfigured => RemoteSetControl.Instance.ServerIP.Length > 0;
    public static bool HasAccount => AccountMag.AccountNum.Length > 0 && AccountMag.AccountPwd.Length > 0;
    /// <summary>When save and server were last the same; empty as long as they haven't been since the player logged in.</summary>
    public static string LastTime { get => Preferences.Player.Get("BackUpTime", ""); private set => Preferences.Player.Set("BackUpTime", value); }

    /// <summary>Names and passwords that the server takes.</summary>
    public static bool IsValid(string text) => Allowed().IsMatch(text);

    static bool Succeeded => answer?.result == 1;

    /// <summary>A page over which a conversation may lie.</summary>
    public static void ShowDoing(SceneObject panel, Label text)
    {
        panel.Active = Doing != null;
        text.Text = Doing ?? "";
    }

    /// <summary>
    /// The player has left the page where he asked, and no late answer runs after him. Only an upload goes on: half of one is of use
    /// to nobody.
    /// </summary>
    public static void Leave()
    {
        done = null;
        if (!goesOnAlone) conversation?.Stop();
    }

    /// <param name="done">It went well.</param>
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
            wentWell = true;
        }
    }

    /// <param name="mistyped">The server knows the name, but not with this password.</param>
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
            (AccountMag.AccountNum, AccountMag.AccountPwd, LastTime) = (account, password, "");
            MessageTipSys.ShowMessage(CloudTexts.LoggedIn);
            wentWell = true;
        }
    }

    public static void LogOut() => AccountMag.AccountNum = AccountMag.AccountPwd = "";

    static void Begin(IEnumerator talk, Action? then = null, bool alone = false)
    {
        if (Doing != null) return;
        if (!IsConfigured) MessageTipSys.ShowMessage("还没有人开寄放处。存档在这台机器上，好好的。");
        else if (!Device.Host.HasNetwork) MessageTipSys.ShowMessage(CloudTexts.NoNetwork);
        else
        {
            (done, goesOnAlone, wentWell, Doing) = (then, alone, false, GameUtil.GetText(CloudTexts.Asking));
            conversation = NetworkLite.Instance.Run(Whole());
        }

        IEnumerator Whole()
        {
            try
            {
                NetworkLite.Instance.LaunchNetwork(RemoteSetControl.Instance.SaveServer);
                yield return Steps.Until(static () => NetworkLite.Instance.CurrentSocState != NetworkStatus.Connecting, ConnectSeconds);
                if (IsConnected) yield return talk;
                else if (NetworkLite.Instance.CurrentSocState == NetworkStatus.Distrusted) MessageTipSys.ShowMessage("那边亮不出对的印信，没敢跟它说话。");
                else MessageTipSys.ShowMessage(CloudTexts.NoConnection);
            }
            finally
            {
                Doing = null;
                NetworkLite.Instance.CloseNetwork();
            }
            if (wentWell) done?.Invoke();
        }
    }

    static bool IsConnected => NetworkLite.Instance.CurrentSocState == NetworkStatus.Connected;

    /// <summary>Leaves what the server says in <see cref="answer"/>.</summary>
    static IEnumerator Ask<T>(int code, T request, int reply)
    {
        NetworkLite.Instance.SendNetworkMsg(code, request);
        return Hear(reply);
    }

    static IEnumerator Hear(int reply)
    {
        (answer, heard) = (null, Clock.SinceStart);
        object listener = new();
        Notify.Event.Register(reply, listener, static args => answer = (args as NotifyNetwork)?.Read<CommonResCS>() ?? new());
        while (answer == null && IsConnected && Clock.SinceStart - heard < AnswerSeconds) yield return null;
        Notify.Event.Unregister(listener);
    }

    /// <summary>Says no by the server's reason, or that there was no answer at all.</summary>
    static void Refuse(int text)
    {
        if (answer == null) MessageTipSys.ShowMessage("寄放处没了回音，过会儿再试。");
        else MessageTipSys.ShowMessage(text, answer.errcode);
    }

    [GeneratedRegex("^[A-Za-z0-9]{4,20}$")]
    private static partial Regex Allowed();
}
