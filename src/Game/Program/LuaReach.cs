using System.Numerics;
using System.Reflection;
using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Interop;

namespace Qelmarch.Game;

/// <summary>
/// Lets scripts use systems, pages, controls and all types marked with [OpenToScripts], but no files. Values of enumerations are numbers in scripts.
/// </summary>
sealed class LuaReach : ScriptReach
{
    /// <summary>Marked types by their class names, and points of maps.</summary>
    static readonly Dictionary<string, Type> Types = typeof(LuaReach).Assembly.GetTypes()
        .Where(static type => type.IsDefined(typeof(OpenToScriptsAttribute), inherit: false)).Append(typeof(Vector2)).Append(typeof(Vector3))
        .ToDictionary(static type => type.Name);

    /// <summary>Enumerations by their names: scripts write ItemType.E_Equip for 1.</summary>
    static Dictionary<string, Type> Kinds => field ??= typeof(LuaReach).Assembly.GetTypes()
        .Where(static type => type is { IsEnum: true, IsPublic: true }).ToDictionary(static type => type.Name);

    static LuaReach()
    {
        CustomConvertersCollection convert = Script.GlobalOptions.CustomConverters;
        convert.SetScriptToClrCustomConversion(DataType.Function, typeof(Action), static listener =>
            (Action)(() => Lua.Call(listener.Function, "listener")));
        convert.SetScriptToClrCustomConversion(DataType.Function, typeof(Action<bool>), static listener =>
            (Action<bool>)(on => Lua.Call(listener.Function, "listener", on)));
        convert.SetScriptToClrCustomConversion(DataType.Function, typeof(Action<int>), static listener =>
            (Action<int>)(number => Lua.Call(listener.Function, "listener", number)));
        convert.SetScriptToClrCustomConversion(DataType.Function, typeof(Action<BagItem>), static listener =>
            (Action<BagItem>)(item => Lua.Call(listener.Function, "listener", item)));
        TakeLists<uint>();
        TakeLists<int>();
        TakeLists<KeyPairVal>();
        TakeLists<RewardEntry>();
        TakeLists<BagItem>();
        TakeLists<BossRankCS>();
        TakeLists<FighterState>();
        // Times are numbers, as in the save records.
        convert.SetClrToScriptCustomConversion<DateTime>(static (_, time) => DynValue.NewNumber(time.ToBinary()));
        // Scripts only have fractions, which can't hold a date to the tick.
        convert.SetScriptToClrCustomConversion(DataType.Number, typeof(DateTime), static date =>
            new DateTime(TimeSpan.TicksPerMillisecond * (long)Math.Round(date.Number / TimeSpan.TicksPerMillisecond)));
        convert.SetClrToScriptCustomConversion<TimeSpan>(static (_, span) => DynValue.NewNumber(span.Ticks));
        convert.SetClrToScriptCustomConversion<(int, int, int)>(static (_, values) => DynValue.NewTuple(
            DynValue.NewNumber(values.Item1), DynValue.NewNumber(values.Item2), DynValue.NewNumber(values.Item3)));
        // A copy, as the interpreter can't read properties that return references.
        convert.SetClrToScriptCustomConversion<HeroAttrSheet>(static (script, sheet) =>
        {
            var attributes = new Table(script);
            foreach (PropertyInfo attribute in typeof(HeroAttrSheet).GetProperties().Where(static property => property.GetIndexParameters().Length == 0))
                attributes[attribute.Name] = attribute.GetValue(sheet);
            return DynValue.NewTable(attributes);
        });
        // Of scene objects, scripts only get the views of pages.
        convert.SetClrToScriptCustomConversion<SceneObject>((_, page) => page.Get<BaseUIView>() is { } view ? UserData.Create(view) : DynValue.Nil);
        // Places on maps have no height, but that of the role is a point in space.
        convert.SetScriptToClrCustomConversion(DataType.UserData, typeof(Vector2), static place =>
            place.UserData.Object is Vector3 point ? new Vector2(point.X, point.Y) : place.UserData.Object);
        convert.SetScriptToClrCustomConversion(DataType.UserData, typeof(Vector3), static point =>
            point.UserData.Object is Vector2 place ? new Vector3(place, 0) : point.UserData.Object);
        convert.SetClrToScriptCustomConversion<Dictionary<TableIdx, TableEntry>>(static (script, tables) =>
        {
            var assets = new Table(script);
            // With `assets[0]`, scripts could neither read the first table nor go through the list.
            foreach ((TableIdx number, TableEntry table) in tables) assets.Set(DynValue.NewNumber((int)number), DynValue.NewString(table.Asset));
            return DynValue.NewTable(assets);
        });
    }

    /// <summary>Lets operations that take a list of these values take a script's table.</summary>
    static void TakeLists<T>() => Script.GlobalOptions.CustomConverters
        .SetScriptToClrCustomConversion(DataType.Table, typeof(IReadOnlyCollection<T>), static table => table.ToObject<List<T>>());

    public override bool AllowTypeAutoRegistration(Type type) =>
        type.IsSubclassOf(typeof(Component)) || Types.ContainsValue(type)
        || IsList(type) && (type.GenericTypeArguments[0].IsPrimitive || AllowTypeAutoRegistration(type.GenericTypeArguments[0]));

    static bool IsList(Type type) => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>);

    /// <summary>Finds a system, service, marked type or enumeration by its class name.</summary>
    public override DynValue Named(string name)
    {
        Component? component = name switch
        {
            nameof(GameTimeGlobal) => GameTimeGlobal.Instance,
            nameof(AudioManager) => AudioManager.Instance,
            nameof(UIManager) => UIManager.Instance,
            _ => CGameRoot.mSysDic.Values.FirstOrDefault(system => system.Object.Name == name),
        };
        if (component != null) return UserData.Create(component);
        if (Types.TryGetValue(name, out Type? type)) return UserData.CreateStatic(type);
        return Kinds.TryGetValue(name, out Type? kind) ? ValuesOf(kind) : DynValue.Nil;
    }

    static DynValue ValuesOf(Type kind)
    {
        DynValue values = DynValue.NewPrimeTable();
        foreach (string name in Enum.GetNames(kind)) values.Table[name] = Convert.ToInt32(Enum.Parse(kind, name));
        return values;
    }
}
