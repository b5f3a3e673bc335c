using MoonSharp.Interpreter;

namespace Qelmarch.Game;

/// <summary>
/// Scripts, shut in: they reach the game's own objects and nothing else, and one that doesn't come to an end is stopped. A
/// system "BagSys" is entered and left by the functions LuaBagSys.SysEnter and LuaBagSys.SysLeave where a script defines them.
/// </summary>
public static class Lua
{
    /// <summary>The interpreter reads as deep as brackets lie within each other, and needs about a thousand bytes for each.</summary>
    const int LongestSource = 100_000, ReaderStack = 256 << 20;
    /// <summary>A value takes as much room as so many letters.</summary>
    const double LongestText = 10_000_000, LettersOfValue = 100;

    internal static ScriptReach Reach { get; set; } = null!;

    static Script? state;
    static readonly StepLimit Limit = new();

    /// <summary>Runs a source; what it defines stays.</summary>
    public static bool Run(string source, string name) => Guard(name, lua => lua.Call(Read(lua, source, name))) != null;

    /// <summary>Calls a function by its name, "LuaBagSys.SysEnter". False: there is no such function.</summary>
    public static bool Call(string name)
    {
        if (Find(name) is not { } function) return false;
        Call(function, name);
        return true;
    }

    /// <summary>A function's yes or no. Null: there is no such function, or it failed.</summary>
    public static bool? Ask(string name) => Find(name) is { } function ? Call(function, name)?.CastToBool() : null;

    internal static DynValue? Call(Closure function, string name, params object[] arguments) => Guard(name, _ => function.Call(arguments));

    /// <summary>Forgets every script.</summary>
    public static void Reset()
    {
        state = null;
        LuaEventHandler.CleanAllEvent();
    }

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

    static Closure? Find(string name)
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

    static DynValue? Guard(string name, Func<Script, DynValue> run)
    {
        try { return Limit.Watch(() => run(state ??= Create())); }
        catch (InterpreterException fault)
        {
            Log.Error($"Script {name}: {fault.DecoratedMessage ?? fault.Message}");
        }
        catch (Exception fault)
        {
            // The interpreter was thrown out in the middle of its work and can't be used again.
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
        Shorten(texts, "rep", static args => Length(args[0]) * args[1].CastToNumber());
        Shorten(texts, "gsub", static args => Length(args[0]) * Length(args[2]));
        Shorten(tables, "concat", static args => args[0].Table?.Values.Sum(part => Length(part) + Length(args[1])));
        foreach (Table library in (Table[])[tables, lua.Globals])
            Shorten(library, "unpack", static args => LettersOfValue * (args[2].CastToNumber() - (args[1].CastToNumber() ?? 1)));
        lua.Globals.MetaTable = new Table(lua) { ["__index"] = DynValue.NewCallback((_, args) => Reach.Named(args[1].CastToString())) };
        return lua;

        static double Length(DynValue text) => text.CastToString()?.Length ?? 0;
    }

    /// <summary>Short texts can make one that fills the memory, in a single step.</summary>
    static void Shorten(Table library, string name, Func<CallbackArguments, double?> length)
    {
        CallbackFunction whole = library.Get(name).Callback;
        library[name] = DynValue.NewCallback((context, args) =>
            length(args) > LongestText ? throw new ScriptRuntimeException("It gets too long.") : whole.ClrCallback(context, args));
    }
}
