using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Describes the state of the game as JSON, to compare two runs.</summary>
static class StateLine
{
    /// <summary>Leaves out the technical fields that every save record has.</summary>
    static readonly JsonSerializerOptions Readable = new()
    {
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        IncludeFields = true,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver
        {
            Modifiers = { static type => { foreach (JsonPropertyInfo one in type.Properties) if (one.PropertyType == typeof(GameBaseCS)) one.Get = null; } },
        },
    };

    static readonly Dictionary<string, Func<object?>> Parts = new()
    {
        ["state"] = static () => CGameRoot.mCurState.ToString(),
        ["overlays"] = static () => CGameRoot.mOverlapState.Select(static o => o.ToString()),
        ["date"] = static () => PlatformTime.Now.ToString("yyyy-MM-dd HH:mm:ss"),
        ["seconds"] = static () => Math.Round(Clock.SinceStart, 2),
        ["map"] = static () => Account?.roleSpawnCS.map_id,
        ["level"] = static () => Account?.accountCS.level,
        ["coins"] = static () => Account?.accountCS.coin,
        ["diamonds"] = static () => Account?.accountCS.diamond,
        ["task"] = static () => Account?.tasklistCS.main_task.current_task,
        ["heroes"] = static () => Account?.heroDataCS.heros.ToDictionary(static hero => hero.id, static hero => hero.level),
    };

    /// <summary>The account; null until the player is in the game.</summary>
    static CNetSys? Account => CNetSys.Instance is { IsGameBegun: true } account ? account : null;

    /// <summary>Content of a save record; null when there is none of that name.</summary>
    public static string? Write(string record)
    {
        if (record == nameof(MainDBKeyCS)) return null;   // its key names all other files of the save
        FieldInfo? found = Array.Find(typeof(CNetSys).GetFields(),
            field => field.FieldType.Name == record && field.FieldType.IsAssignableTo(typeof(ISaveRecord)));
        return found == null ? null : JsonSerializer.Serialize(found.GetValue(CNetSys.Instance), Readable);
    }

    public static string Write() => JsonSerializer.Serialize(Parts.ToDictionary(static part => part.Key, static part => part.Value()), Readable);
}
