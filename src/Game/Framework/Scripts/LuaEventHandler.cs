using MoonSharp.Interpreter;

namespace Qelmarch.Game;

public enum ELuaEvent { E_InitAudio }

/// <summary>Events between scripts.</summary>
[OpenToScripts]
public static class LuaEventHandler
{
    static readonly Dictionary<int, List<Closure>> Functions = [];

    /// <summary>Registers a function for an event. A second call with the same function changes nothing.</summary>
    [Promised]
    public static void RegEvent(int id, Closure? function)
    {
        if (function == null)
        {
            Log.Warning($"注册的lua回调函数不存在, EventId=：{(ELuaEvent)id}");
            return;
        }
        if (!Functions.TryGetValue(id, out List<Closure>? list)) Functions[id] = list = [];
        if (!list.Contains(function)) list.Add(function);
    }

    /// <summary>Registers a function by its name, such as "LuaBagSys.SysEnter".</summary>
    [Promised]
    public static void RegEvent(int id, string name)
    {
        if (Lua.Find(name) is { } function) RegEvent(id, function);
        else Log.Error($"注册的lua回调函数不存在：{name}");
    }

    [Promised] public static void RemoveEvent(int id, Closure function) => Functions.GetValueOrDefault(id)?.Remove(function);

    [Promised]
    public static void RemoveEvent(int id, string name)
    {
        if (Lua.Find(name) is { } function) RemoveEvent(id, function);
    }

    public static void CleanAllEvent() => Functions.Clear();

    [Promised]
    public static void TriggerEvent(int id)
    {
        if (!Functions.TryGetValue(id, out List<Closure>? list)) return;
        foreach (Closure function in list.ToArray()) Lua.Call(function, $"event {(ELuaEvent)id}");
    }
}
