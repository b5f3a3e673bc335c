using System.Globalization;
using System.Security.Cryptography;
using System.Text.Json;

namespace Qelmarch.Engine;

/// <summary>
/// Small values by key that are kept between runs. Each change is on the disk when the call returns. A value of another type than the one asked for
/// gives the fallback.
/// </summary>
public sealed class Preferences
{
    readonly string file;
    readonly bool isSecret;
    readonly Dictionary<string, string> values = [];
    /// <summary>True when the file couldn't be read. It is moved aside before a new one is written.</summary>
    bool isUnread;

    /// <param name="secret">The file is encrypted, and other users can't read it.</param>
    public Preferences(string file, bool secret = false)
    {
        (this.file, isSecret) = (file, secret);
        if (!File.Exists(file)) return;
        try
        {
            byte[] bytes = Disk.Read(file);
            values = JsonSerializer.Deserialize<Dictionary<string, string>>(secret ? Vault.Open(bytes) : bytes) ?? [];
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException or JsonException or CryptographicException)
        {
            Log.Warning($"Preferences can't be read and start anew: {e.Message}");
            isUnread = true;
        }
    }

    /// <summary>The player's preferences. Set by the host.</summary>
    public static Preferences Player { get; set; } = new("");
    /// <summary>Passwords and personal data, in an encrypted file. Set by the host.</summary>
    public static Preferences Secrets { get; set; } = new("");

    // Each value starts with a letter for its type, so that the text "1" isn't the number 1.
    public int Get(string key, int fallback) =>
        Find(key, 'i') is { } text && int.TryParse(text.AsSpan(1), CultureInfo.InvariantCulture, out int value) ? value : fallback;

    public float Get(string key, float fallback) =>
        Find(key, 'f') is { } text && float.TryParse(text.AsSpan(1), CultureInfo.InvariantCulture, out float value) ? value : fallback;

    public bool Get(string key, bool fallback) => Find(key, 'b') is { } text ? text == "b1" : fallback;
    public string Get(string key, string fallback) => Find(key, 's')?[1..] ?? fallback;

    public void Set(string key, int value) => Write(key, string.Create(CultureInfo.InvariantCulture, $"i{value}"));
    public void Set(string key, float value) => Write(key, string.Create(CultureInfo.InvariantCulture, $"f{value:R}"));
    public void Set(string key, bool value) => Write(key, value ? "b1" : "b0");
    public void Set(string key, string value) => Write(key, "s" + value);

    public void Delete(string key)
    {
        if (values.Remove(key)) Flush();
    }

    public void DeleteAll(params ReadOnlySpan<string> except)
    {
        foreach (string key in values.Keys.ToArray()) if (!except.Contains(key)) values.Remove(key);
        Flush();
    }

    string? Find(string key, char kind) => values.GetValueOrDefault(key) is { Length: > 0 } text && text[0] == kind ? text : null;

    void Write(string key, string text)
    {
        if (values.TryGetValue(key, out string? old) && old == text) return;
        values[key] = text;
        Flush();
    }

    void Flush()
    {
        if (file.Length == 0) return;   // tests and tools keep them in memory
        try
        {
            if (isUnread && File.Exists(file)) KeepAside();
            byte[] bytes = JsonSerializer.SerializeToUtf8Bytes(values);
            Disk.Replace(file, isSecret ? Vault.Close(bytes) : bytes, isSecret);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { Log.Error($"Preferences weren't written: {e.Message}"); }
    }

    void KeepAside()
    {
        string folder = Path.Combine(Path.GetDirectoryName(file)!, "damaged");
        Directory.CreateDirectory(folder);
        File.Move(file, Path.Combine(folder, $"{Path.GetFileName(file)}-{File.GetLastWriteTimeUtc(file):yyyyMMddHHmmss}"), overwrite: true);
        isUnread = false;
    }

    Vault Vault => new(file + ".key");
}
