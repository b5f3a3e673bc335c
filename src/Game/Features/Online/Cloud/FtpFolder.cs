using System.Net.Sockets;
using System.Security.Authentication;
using FluentFTP;
using FluentFTP.Exceptions;

namespace Qelmarch.Game;

/// <summary>A player's folder on the server of the people who repair saves.</summary>
/// <param name="end">Cancelled when the player stops waiting.</param>
sealed class FtpFolder(string playerId, CancellationToken end)
{
    /// <summary>Folder of the server that holds those of all players.</summary>
    const string Top = "Qelm";
    /// <summary>Longest wait for each answer of the server.</summary>
    const int TimeoutMilliseconds = 10_000;
    const int MaxFiles = 100;
    const int MaxFileBytes = 1 << 20;

    /// <summary>Only letters and digits of the id are used, so that it can't lead to another folder.</summary>
    readonly string path = $"/{Top}/{string.Concat(playerId.Where(char.IsAsciiLetterOrDigit))}";

    /// <summary>Uploads all files into a new folder, and then puts that in place of the old one. False when nothing has changed.</summary>
    public Task<bool> Replace(IReadOnlyDictionary<string, byte[]> files) => Talk(async client =>
    {
        string fresh = path + ".new";
        string old = path + ".old";
        await Remove(client, fresh);
        await client.CreateDirectory(fresh, end);
        foreach ((string name, byte[] bytes) in files) await client.UploadBytes(bytes, $"{fresh}/{name}", FtpRemoteExists.NoCheck, token: end);
        // Every server lists sizes, but not every one tells that of a single file.
        FtpListItem[] arrived = await client.GetListing(fresh, end);
        foreach ((string name, byte[] bytes) in files)
            if (!arrived.Any(file => file.Name == name && file.Size == bytes.Length)) throw new IOException($"{name} hasn't arrived.");
        await Remove(client, old);
        if (await client.DirectoryExists(path, end)) await client.Rename(path, old, end);
        await client.Rename(fresh, path, end);
        await Remove(client, old);
        return true;
    });

    /// <summary>The files of the folder; null when the server can't be reached. Folders and unusual names are left out.</summary>
    public Task<IReadOnlyDictionary<string, byte[]>?> Fetch() => Talk<IReadOnlyDictionary<string, byte[]>>(async client =>
    {
        Dictionary<string, byte[]> files = [];
        FtpListItem[] listed = await client.GetListing(path, end);
        foreach (FtpListItem item in listed.Where(IsSaveFile).Take(MaxFiles))
            files[item.Name] = await client.DownloadBytes($"{path}/{item.Name}", 0, null, end, MaxFileBytes) ?? [];   // the listed size may be wrong
        return files;
    });

    static bool IsSaveFile(FtpListItem item) => item.Type == FtpObjectType.File && item.Size <= MaxFileBytes && IsPlain(item.Name);

    /// <summary>True for names of letters, digits and points that don't begin with a point.</summary>
    static bool IsPlain(string name) => name.Length > 0 && name[0] != '.' && name.All(static sign => char.IsAsciiLetterOrDigit(sign) || sign == '.');

    async Task Remove(AsyncFtpClient client, string folder)
    {
        if (await client.DirectoryExists(folder, end)) await client.DeleteDirectory(folder, end);
    }

    /// <summary>Connects on another thread and does the work. Null when that fails.</summary>
    Task<T?> Talk<T>(Func<AsyncFtpClient, Task<T>> work) => Task.Run(async () =>
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        var config = new FtpConfig
        {
            EncryptionMode = set.FtpIsEnciphered ? FtpEncryptionMode.Explicit : FtpEncryptionMode.Auto,
            ConnectTimeout = TimeoutMilliseconds,
            ReadTimeout = TimeoutMilliseconds,
            DataConnectionConnectTimeout = TimeoutMilliseconds,
            DataConnectionReadTimeout = TimeoutMilliseconds,
        };
        try
        {
            using var client = new AsyncFtpClient(set.FtpServer, set.FtpUser, RemoteSetControl.Secret("FtpPassword"), set.FtpPort, config);
            await client.Connect(end);
            T result = await work(client);
            await client.Disconnect(end);
            return result;
        }
        catch (Exception fault) when (fault is FtpException or IOException or SocketException or TimeoutException
            or AuthenticationException or OperationCanceledException)
        {
            Log.Warning($"No save was handed over: {fault.Message}");
            return default;
        }
    });
}
