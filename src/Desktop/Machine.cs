using System.Net.NetworkInformation;
using Qelmarch.Engine;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The player's computer.</summary>
sealed class Machine(Window window) : IDevice
{
    public static string Folder { get; } = Directory.CreateDirectory(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Qelmarch")).FullName;

    /// <summary>Two games would each overwrite what the other saved. True when another one has the folder.</summary>
    public static bool IsTaken(out IDisposable? claim)
    {
        claim = null;
        try { claim = new FileStream(Path.Combine(Folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None); }
        catch (IOException e) { return e.HResult is 11 or 35 or unchecked((int)0x80070020); }   // locked, as Linux, macOS and Windows say it
        catch (UnauthorizedAccessException) { }   // saving will tell the player
        return false;
    }

    public string DataFolder => Folder;
    public string Clipboard { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }
    public bool KeepAwake { set { if (value) SDL_DisableScreenSaver(); else SDL_EnableScreenSaver(); } }
    public bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();
    public void Quit() => window.Close();

    public void OpenLink(string address)
    {
        // Addresses come from texts and from outside: a browser is all they may start.
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && link.Scheme is "https" or "http" && SDL_OpenURL(link.AbsoluteUri)) return;
        Log.Warning($"This link can't be opened: {address}");
    }
}
