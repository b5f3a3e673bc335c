using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Interop.RegistrationPolicies;
using ProtoBuf;

namespace Qelmarch.Game;

/// <summary>
/// What scripts can reach: the systems, the account's records, the rows of the tables, and the helpers named here. The
/// interpreter asks for each type once; everything else, files and code above all, stays closed.
/// </summary>
sealed class LuaReach : DefaultRegistrationPolicy
{
    static readonly Dictionary<string, Type> helpers = new Type[]
    {
        typeof(CGameRoot), typeof(PlatformTime), typeof(RemoteSetControl), typeof(LuaEventHandler), typeof(Utility), typeof(AppHelper), typeof(GameUtil),
    }.ToDictionary(t => t.Name);

    public override bool AllowTypeAutoRegistration(Type type) =>
        typeof(CGameSystem).IsAssignableFrom(type)
        || type.Assembly == typeof(LuaReach).Assembly && (typeof(Extensible).IsAssignableFrom(type) || type.Namespace == typeof(TableIdx).Namespace && !type.IsAbstract)
        || helpers.ContainsValue(type);

    /// <summary>A global that no script has set: a system by its class name, or a helper.</summary>
    public static DynValue Named(string name) =>
        CGameRoot.mSysDic.Values.FirstOrDefault(s => s.Object.Name == name) is { } system ? UserData.Create(system)
        : helpers.TryGetValue(name, out Type? helper) ? UserData.CreateStatic(helper)
        : DynValue.Nil;
}
