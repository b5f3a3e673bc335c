using System.Collections;
using System.Globalization;
using System.Net.Http.Headers;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

/// <summary>Page for the player's real name and identity number, which a service checks. Without one, players aren't asked.</summary>
public sealed partial class RealNameSys() : PageSys<RealNameSys, UIRealNamePageView>("uisetting/uirealnamepage")
{
    const string KeyScheme = "APPCODE";

    bool warnOnly;
    Action? then;

    public static bool IsConfigured => Web.Address(RemoteSetControl.Instance.ServerRealNameIP) != null;

    /// <param name="warnOnly">True when the player is known to be too young.</param>
    /// <param name="then">Called when the page has closed.</param>
    public static void OpenRealName(bool warnOnly, Action? then = null)
    {
        Instance.warnOnly = warnOnly;
        Instance.then = then;
        CGameRoot.OverlapState(SystemEnum.RealName);
    }

    protected override void AddFunction()
    {
        ShowPanels(warnOnly);
        View.ProcessPanel.Active = false;
        View.Checker_Text.Text = GameUtil.GetText(RealNameTexts.WhoChecks,
            Web.Address(RemoteSetControl.Instance.ServerRealNameIP)?.Host ?? "");
        View.AddListeners(View.TopLoginBtn_Button, Sounds.Close, () => Run(Check()));
        View.AddListeners(View.SureBtn_Button, Sounds.Close, Close);
    }

    /// <summary>Shows either the warning for young players or the fields for name and number.</summary>
    void ShowPanels(bool warns)
    {
        View.RealNamePanel.Active = !warns;
        View.WarnPanel.Active = warns;
        View.Title_Text.Text = GameUtil.GetText(warns ? RealNameTexts.WaitTitle : RealNameTexts.Title);
        View.PlayerImg_Image.Sprite = Assets.Sprite(warns ? "uis/halficon/20000/sad" : "uis/halficon/20000");
    }

    IEnumerator Check()
    {
        string number = View.PwdInputField.Text.Trim();
        string name = View.AccountInputField.Text.Trim();
        if (FindFault(number, name) is { } fault)
        {
            MessageTipSys.ShowMessage(fault);
            yield break;
        }
        View.ProcessPanel.Active = true;
        Task<int?> answer = Ask(number, name);
        while (!answer.IsCompleted) yield return null;
        if (!View.Exists()) yield break;
        View.ProcessPanel.Active = false;
        if (answer.Result is not { } refusal)
        {
            Register(AgeOf(number));
            yield break;
        }
        MessageTipSys.ShowMessage(refusal);
        if (refusal != RealNameTexts.DontMatch) Close();   // when the service can't check, the player can play, and is asked next time
    }

    void Register(int age)
    {
        Account.RegisterRealName((uint)age);
        if (age < CNetSys.FullAge)
        {
            ShowPanels(warns: true);
            return;
        }
        MessageTipSys.ShowMessage(NoticeTexts.NameVerified);
        Close();
    }

    public override void Close()
    {
        base.Close();
        then?.Invoke();
    }

    /// <summary>Text that says what is wrong with the input; null when it can be sent.</summary>
    static int? FindFault(string number, string name)
    {
        if (number.Length == 0) return RealNameTexts.NoNumber;
        if (name.Length == 0) return RealNameTexts.NoName;
        if (!Number().IsMatch(number) || !TryReadBirth(number, out _)) return RealNameTexts.BadNumber;
        return Name().IsMatch(name) ? null : RealNameTexts.BadName;
    }

    static bool TryReadBirth(string number, out DateTime birth) =>
        DateTime.TryParseExact(number.AsSpan(6, 8), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out birth);

    static int AgeOf(string number)
    {
        TryReadBirth(number, out DateTime birth);
        DateTime today = PlatformTime.Computer().Date;
        bool hadBirthday = (today.Month, today.Day).CompareTo((birth.Month, birth.Day)) >= 0;
        return today.Year - birth.Year - (hadBirthday ? 0 : 1);
    }

    /// <summary>Null when name and number belong together, else the text that says why not.</summary>
    static async Task<int?> Ask(string number, string name)
    {
        try
        {
            var form = new FormUrlEncodedContent([new("idcard", number), new("name", name)]);
            var key = new AuthenticationHeaderValue(KeyScheme, RemoteSetControl.Secret("RealNameCode"));
            JsonNode? answer = JsonNode.Parse(await Web.Post(Web.Address(RemoteSetControl.Instance.ServerRealNameIP)!, form, key));
            string code = $"{answer?["code"]}", match = $"{answer?["result"]?["res"]}";
            int? refusal = code switch
            {
                "20010" => RealNameTexts.RefusedBy20010,
                "20310" => RealNameTexts.RefusedBy20310,
                "400" => RealNameTexts.RefusedBy400,
                _ when match == "" => RealNameTexts.NoAnswer,
                _ => match == "1" ? null : RealNameTexts.DontMatch,
            };
            if (refusal is not (null or RealNameTexts.DontMatch)) Log.Warning($"Names can't be checked: the service answers with code \"{code}\"");
            return refusal;
        }
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is JsonException or InvalidOperationException)
        {
            Log.Warning($"Names can't be checked: {fault.Message}");
            return RealNameTexts.NoAnswer;
        }
    }

    /// <summary>Identity number: six digits for the region, the day of birth, three more digits, and a check digit.</summary>
    [GeneratedRegex("^[1-9][0-9]{5}(18|19|20)[0-9]{2}(0[1-9]|1[0-2])([0-2][1-9]|10|20|30|31)[0-9]{3}[0-9Xx]$")]
    private static partial Regex Number();

    [GeneratedRegex("^[一-龥]{2,6}$")]
    private static partial Regex Name();
}
