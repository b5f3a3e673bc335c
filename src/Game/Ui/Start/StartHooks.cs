using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Scripts with which the game's operators can keep a broken version from starting. They come with the settings, from outside, so
/// only what the operators have signed is run, and only in the scripts' sandbox.
/// </summary>
public static class StartHooks
{
    /// <summary>
    /// The operators' public key: an elliptic one, as PEM. As long as there is none, nothing from outside is ever run.
    /// </summary>
    public static string PublicKey { get; set; } = "";

    /// <summary>The sources that may run, each with the function that it answers by.</summary>
    public static IEnumerable<(string Source, string Function)> Signed()
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        (string Source, string Signature, string Function)[] hooks =
        [
            (set.LuaString, set.LuaSignature, "CheckLimit"),
            (set.LuaString2, set.LuaSignature2, "CheckLimit2"),
            (set.LuaString3, set.LuaSignature3, "CheckLimit3"),
        ];
        return hooks.Where(static hook => hook.Source is not ("" or "0") && IsSigned(hook.Source, hook.Signature))
            .Select(static hook => (hook.Source.Replace('^', ' '), hook.Function));
    }

    /// <summary>Whether the game may start. A hook that can't answer counts as a no: somebody meant it to be asked.</summary>
    public static bool Allows(string source, string function)
    {
        Lua.Run(source, nameof(FirstLoadSys));
        return Lua.Ask(function) == true;
    }

    /// <param name="signature">Base64 of the signature over the source as it was delivered.</param>
    static bool IsSigned(string source, string signature)
    {
        if (PublicKey == "" || signature == "") return false;
        try
        {
            using var key = ECDsa.Create();
            key.ImportFromPem(PublicKey);
            return key.VerifyData(Encoding.UTF8.GetBytes(source), Convert.FromBase64String(signature), HashAlgorithmName.SHA256);
        }
        catch (Exception fault) when (fault is CryptographicException or FormatException or ArgumentException)
        {
            Log.Warning($"A start-up script has no valid signature: {fault.Message}");
            return false;
        }
    }
}
