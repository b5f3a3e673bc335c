using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Qelmarch.Game;

/// <summary>The age check of the shop that sells the game. Without one, players aren't asked.</summary>
public static class AntiAddictionSys
{
    /// <summary>Checks the age in place of the service in the settings, and answers whether the player may enter. Set by tests.</summary>
    public static Action<Action<bool>>? Service { get; set; }

    public static bool enable => Service != null || Web.Address(RemoteSetControl.Instance.AgeCheckAddress) != null;

    public static void StartAnti(Action<bool> answered)
    {
        if (Service != null) Service(answered);
        else RemoteBase.Instance.Run(Check(answered));
    }

    static System.Collections.IEnumerator Check(Action<bool> answered)
    {
        Task<(int Code, int Age)> answer = Ask(Web.Address(RemoteSetControl.Instance.AgeCheckAddress)!);
        while (!answer.IsCompleted) yield return null;
        (int code, int age) = answer.Result;
        // Other codes come without an age, and the player can try again.
        bool isAgeKnown = code is 500 or 1095;
        bool mayEnter = isAgeKnown && age >= CNetSys.FullAge;
        if (!isAgeKnown)
        {
            Log.Warning($"The age service gives no age, but the code {code}");
            MessageTipSys.ShowMessage(RealNameTexts.AgeIsUnknown);
        }
        else MessageTipSys.ShowMessage(mayEnter ? RealNameTexts.MayPlay : RealNameTexts.MayNotPlay);
        if (mayEnter) _ = Tell("enter");
        else if (code is 1000 or 1001 or 9002) Logout();   // the player has ended the check
        answered(mayEnter);
    }

    /// <summary>Tells the service that the player leaves.</summary>
    public static void Logout() => _ = Tell("exit");

    static async Task Tell(string state)
    {
        if (Web.Address(RemoteSetControl.Instance.AgeCheckAddress) is not { } address) return;
        try { await Web.Get(Web.With(Web.With(address, "player", AccountMag.PlayerID), "state", state)); }
        catch (Exception fault) when (Web.IsTrouble(fault)) { Log.Warning($"The age service doesn't hear \"{state}\": {fault.Message}"); }
    }

    /// <summary>The service's code, and the player's age; both 0 when the service doesn't answer.</summary>
    static async Task<(int Code, int Age)> Ask(Uri address)
    {
        try
        {
            JsonNode? answer = JsonNode.Parse(await Web.Get(Web.With(address, "player", AccountMag.PlayerID)));
            return (Number("code"), Number("age"));

            int Number(string key) => int.TryParse($"{answer?[key]}", CultureInfo.InvariantCulture, out int number) ? number : 0;
        }
        catch (Exception fault) when (Web.IsTrouble(fault) || fault is JsonException or InvalidOperationException)
        {
            Log.Warning($"The age can't be checked: {fault.Message}");
            return default;
        }
    }
}
