namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>A player's file with the addresses of services. They are in use until it is disposed of.</summary>
sealed class OnlineFile : IDisposable
{
    public OnlineFile(string text)
    {
        File.WriteAllText(Path, text);
        RemoteSetControl.Load(Path);
    }

    public string Path { get; } = System.IO.Path.GetTempFileName();
    public string Text => File.ReadAllText(Path);

    public void Dispose()
    {
        File.Delete(Path);
        RemoteSetControl.Load("");
    }
}
