using System.Text.Encodings.Web;
using System.Text.Json;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>How the game stands, for whoever compares two runs.</summary>
static class StateLine
{
    static readonly JsonSerializerOptions readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static readonly Dictionary<string, Func<object?>> parts = new()
    {
        ["state"] = static () => CGameRoot.mCurState.ToString(),
        ["overlays"] = static () => CGameRoot.mOverlapState.Select(static o => o.ToString()),
        ["date"] = static () => PlatformTime.Now.ToString("yyyy-MM-dd HH:mm:ss"),
        ["seconds"] = static () => Math.Round(Clock.SinceStart, 2),
    };

    public static string Write() => JsonSerializer.Serialize(parts.ToDictionary(static part => part.Key, static part => part.Value()), readable);
}
