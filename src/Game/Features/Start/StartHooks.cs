using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game;

/// <summary>
/// Scripts with which the operators can keep a broken version from starting. They come with the remote settings, so only signed ones run, in a
/// sandbox.
/// </summary>
public static class StartHooks
{
    /// <summary>The operators' public elliptic key, as PEM. While it is empty, no script runs.</summary>
    public static string PublicKey { get; set; } = "";

    /// <summary>Signed scripts, each with the function to ask.</summary>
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

    /// <summary>True when the script lets the game start. A script that fails counts as a no.</summary>
    public static bool Allows(string source, string function)
    {
        Lua.Run(source, nameof(FirstLoadSys));
        bool? answer = Lua.Ask(function);
        if (answer != true) Log.Warning($"The game doesn't start, as {function} answers {answer?.ToString() ?? "nothing"}.");
        return answer == true;
    }

    /// <param name="signature">Signature of the source as it was delivered, in Base64.</param>
    static bool IsSigned(string source, string signature)
    {
        if (signature == "") return false;
        try
        {
            using var key = ECDsa.Create();
            key.ImportFromPem(PublicKey);
            byte[] text = Encoding.UTF8.GetBytes(source), given = Convert.FromBase64String(signature);
            // OpenSSL writes signatures as a sequence, .NET without one.
            if (key.VerifyData(text, given, HashAlgorithmName.SHA256, DSASignatureFormat.Rfc3279DerSequence)) return true;
            if (key.VerifyData(text, given, HashAlgorithmName.SHA256)) return true;
            Log.Warning("A start-up script was signed with another key, or changed after that.");
            return false;
        }
        catch (Exception fault) when (fault is CryptographicException or FormatException or ArgumentException)
        {
            Log.Warning($"A start-up script has no valid signature: {fault.Message}");
            return false;
        }
    }
}
