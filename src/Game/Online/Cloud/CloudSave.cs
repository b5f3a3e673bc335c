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

    /// <summary>The server's last word; null when there was none.</summary>
    static CommonResCS? answer;
    /// <summary>When the server last said anything.</summary>
    static double heard;
    static bool isBusy;

    /// <summary>Somebody has set up a server. Otherwise nobody offers it.</summary>
    public static bool IsConfigured => RemoteSetControl.Instance.ServerIP.Length > 0;
    public static bool HasAccount => AccountMag.AccountNum.Length > 0 && AccountMag.AccountPwd.Length > 0;
    /// <summary>When save and server were last the same.</summary>
    public static string LastTime { get => Preferences.Player.Get("BackUpTime", ""); private set => Preferences.Player.Set("BackUpTime", value); }

    /// <summary>Names and passwords that the server takes.</summary>
    public static bool IsValid(string text) => Allowed().IsMatch(text);

    static bool Succeeded => answer?.result == 1;

    /// <param name="busy">Shows what is going on; null when it is over.</param>
    /// <param name="done">It went well.</param>
    public static void Register(string account, string password, Action<string?> busy, Action done)
    {
        Begin(busy, Talk());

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
            done();
        }
    }

    public static void LogIn(string account, string password, Action<string?> busy, Action done)
    {
        Begin(busy, Talk());

        IEnumerator Talk()
        {
            var request = new LoginReqCs { account = account, pwd = password };
            yield return Ask((int)LoginCmdCode.CS_LOGIN_REQ, request, (int)LoginCmdCode.CS_LOGIN_RES);
            if (!Succeeded)
            {
                Refuse(answer?.errcode == 2 ? CloudTexts.WrongPassword : CloudTexts.AccountTrouble);
                yield break;
            }
            (AccountMag.AccountNum, AccountMag.AccountPwd) = (account, password);
            MessageTipSys.ShowMessage(CloudTexts.LoggedIn);
            done();
        }
    }

    public static void LogOut() => AccountMag.AccountNum = AccountMag.AccountPwd = "";

    static void Begin(Action<string?> busy, IEnumerator talk)
    {
        if (isBusy) return;
        if (!IsConfigured) MessageTipSys.ShowMessage("还没有人开寄放处。存档在这台机器上，好好的。");
        else if (!Device.Host.HasNetwork) MessageTipSys.ShowMessage(CloudTexts.NoNetwork);
        else NetworkLite.Instance.Run(Whole());

        IEnumerator Whole()
        {
            isBusy = true;
            busy(GameUtil.GetText(CloudTexts.Asking));
            try
            {
                RemoteSetControl set = RemoteSetControl.Instance;
                NetworkLite.Instance.LaunchNetwork(set.ServerIP, set.ServerPort, set.ServerIsEnciphered);
                yield return Steps.Until(static () => NetworkLite.Instance.CurrentSocState != NetworkStatus.Connecting, ConnectSeconds);
                if (IsConnected) yield return talk;
                else MessageTipSys.ShowMessage(CloudTexts.NoConnection);
            }
            finally
            {
                isBusy = false;
                busy(null);
                NetworkLite.Instance.CloseNetwork();
            }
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
