using System.Net.NetworkInformation;
using Qelmarch.Engine;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The player's computer.</summary>
sealed class DesktopDevice : IDevice
{
    Window? window;
    bool keepsAwake;

    public static string Folder { get; } = Path.Combine(ApplicationData, "Qelmarch");

    static string ApplicationData =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);

    /// <summary>Claims the player's folder. False when another running game has it, as each would overwrite the other's saves.</summary>
    /// <param name="claim">Holds the folder until it is disposed. Null when nothing can be written there: saving reports that to the player.</param>
    public static bool TryClaimFolder(out IDisposable? claim)
    {
        claim = null;
        try
        {
            Directory.CreateDirectory(Folder);
            claim = new FileStream(Path.Combine(Folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException fault) when (Disk.IsTaken(fault)) { return false; }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException) { }
        return true;
    }

    /// <summary>Set once the window is open. The game may start before that.</summary>
    public Window Window
    {
        set
        {
            window = value;
            KeepAwake = keepsAwake;
        }
    }

    public string DataFolder => Folder;
    public string Clipboard { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }
    public bool KeepAwake
    {
        set
        {
            keepsAwake = value;
            if (window == null) return;
            if (value) SDL_DisableScreenSaver();
            else SDL_EnableScreenSaver();
        }
    }

    public bool HasNetwork => NetworkInterface.GetIsNetworkAvailable();
    public void Quit() => window?.Close();

    public void OpenLink(string address)
    {
        // Addresses come from texts and from outside: a browser is all they may start.
        if (Uri.TryCreate(address, UriKind.Absolute, out Uri? link) && link.Scheme is "https" or "http" && SDL_OpenURL(link.AbsoluteUri)) return;
        Log.Warning($"This link can't be opened: {address}");
    }
}
