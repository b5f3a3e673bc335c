using MoonSharp.Interpreter;

namespace Qelmarch.Game;

/// <summary>
/// Runs scripts. They only reach the game's own objects, and a script that runs too long is stopped. If a script defines LuaBagSys.SysEnter or
/// LuaBagSys.SysLeave, it is called in place of the system's own method.
/// </summary>
public static class Lua
{
    /// <summary>Most characters of a script. Each could be an open bracket, for which the interpreter needs about a thousand bytes of stack.</summary>
    const int LongestSource = 100_000;
    /// <summary>Bytes of the stack for reading a script.</summary>
    const int ReaderStack = 256 << 20;
    /// <summary>Most characters of a text that a library function can make.</summary>
    const double LongestText = 10_000_000;
    /// <summary>A value in a list takes as much memory as this many characters.</summary>
    const double CharactersOfValue = 100;

    internal static ScriptReach Reach { get; set; } = null!;

    static Script? state;
    static readonly StepLimit Limit = new();

    /// <summary>Runs a script. What it defines stays until Reset.</summary>
    public static bool Run(string source, string name) => Guard(name, lua => lua.Call(Read(lua, source, name))) != null;

    /// <summary>Calls a function by its name, such as "LuaBagSys.SysEnter". False when there is none.</summary>
    public static bool Call(string name)
    {
        if (Find(name) is not { } function) return false;
        Call(function, name);
        return true;
    }

    /// <summary>Calls a function that answers yes or no. Null when there is none, or when it fails.</summary>
    public static bool? Ask(string name) => Find(name) is { } function ? Call(function, name)?.CastToBool() : null;

    internal static DynValue? Call(Closure function, string name, params object[] arguments) => Guard(name, _ => function.Call(arguments));

    /// <summary>Forgets all scripts and what they defined.</summary>
    public static void Reset()
    {
        state = null;
        LuaEventHandler.CleanAllEvent();
    }

    /// <summary>Compiles a script, on a thread whose stack is large enough for any nesting.</summary>
    static DynValue Read(Script lua, string source, string name)
    {
        if (source.Length > LongestSource) throw new ScriptRuntimeException("It is too long.");
        var read = new TaskCompletionSource<DynValue>();
        new Thread(() =>
        {
            try { read.SetResult(lua.LoadString(source, codeFriendlyName: name)); }
            catch (Exception fault) { read.SetException(fault); }
        }, ReaderStack).Start();
        return read.Task.GetAwaiter().GetResult();
    }

    /// <summary>The function of this name, such as "LuaBagSys.SysEnter"; null when there is none.</summary>
    internal static Closure? Find(string name)
    {
        if (state == null) return null;
        DynValue at = DynValue.NewTable(state.Globals);
        foreach (string part in name.Split('.'))
        {
            if (at.Type != DataType.Table) return null;
            at = at.Table.Get(part);
        }
        return at.Type == DataType.Function ? at.Function : null;
    }

    /// <summary>Runs a script under the limits. A fault is logged and gives null.</summary>
    static DynValue? Guard(string name, Func<Script, DynValue> run)
    {
        try { return Limit.Watch(() => run(state ??= Create())); }
        catch (InterpreterException fault)
        {
            Log.Error($"Script {name}: {fault.DecoratedMessage ?? fault.Message}");
        }
        catch (Exception fault)
        {
            // The interpreter was stopped in the middle of its work and can't be used again.
            Log.Fault(fault, $"Script {name}, all scripts are off");
            Reset();
        }
        return null;
    }

    static Script Create()
    {
        UserData.RegistrationPolicy = Reach;
        var lua = new Script(CoreModules.Preset_HardSandbox) { DebuggerEnabled = true };
        lua.Options.DebugPrint = Log.Info;
        lua.AttachDebugger(Limit);
        Table texts = lua.Globals.Get("string").Table, tables = lua.Globals.Get("table").Table;
        LimitLength(texts, "rep", static args => Length(args[0]) * args[1].CastToNumber());
        LimitLength(texts, "gsub", static args => Length(args[0]) * Length(args[2]));
        LimitLength(tables, "concat", static args => args[0].Table?.Values.Sum(part => Length(part) + Length(args[1])));
        foreach (Table library in (Table[])[tables, lua.Globals])
            LimitLength(library, "unpack", static args => CharactersOfValue * (args[2].CastToNumber() - (args[1].CastToNumber() ?? 1)));
        lua.Globals.MetaTable = new Table(lua) { ["__index"] = DynValue.NewCallback((_, args) => Reach.Named(args[1].CastToString())) };
        return lua;

        static double Length(DynValue text) => text.CastToString()?.Length ?? 0;
    }

    /// <summary>Limits a library function that could make a text as large as the memory in a single step.</summary>
    static void LimitLength(Table library, string name, Func<CallbackArguments, double?> length)
    {
        CallbackFunction original = library.Get(name).Callback;
        library[name] = DynValue.NewCallback((context, args) =>
            length(args) > LongestText ? throw new ScriptRuntimeException("It gets too long.") : original.ClrCallback(context, args));
    }
}
