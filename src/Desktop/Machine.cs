using System.Net.NetworkInformation;
using Qelmarch.Engine;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The player's computer.</summary>
sealed class Machine(Window window) : IDevice
{
    public static string Folder { get; } = Directory.CreateDirectory(Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), "Qelmarch")).FullName;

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
