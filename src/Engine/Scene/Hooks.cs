using System.Reflection;

namespace Qelmarch.Engine;

/// <summary>Kinds of calls for which components are listed, so that only those that need a call get it.</summary>
[Flags]
internal enum Hooks { None = 0, Update = 1, AfterUpdate = 2, FixedStep = 4, Start = 8, Layout = 16 }

/// <summary>Which calls each type of component needs.</summary>
internal static class HookTable
{
    static readonly Dictionary<Type, Hooks> Known = [];

    public static Hooks Of(Type type)
    {
        if (Known.TryGetValue(type, out Hooks hooks)) return hooks;
        if (Overrides(nameof(Component.OnUpdate))) hooks |= Hooks.Update;
        if (Overrides(nameof(Component.OnAfterUpdate))) hooks |= Hooks.AfterUpdate;
        if (Overrides(nameof(Component.OnFixedStep))) hooks |= Hooks.FixedStep;
        if (Overrides(nameof(Component.OnLayout))) hooks |= Hooks.Layout;
        return Known[type] = hooks;

        bool Overrides(string name)
        {
            MethodInfo method = type.GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, [])!;
            return method.DeclaringType != typeof(Component);
        }
    }
}
