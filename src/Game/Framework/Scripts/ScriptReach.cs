using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Interop.RegistrationPolicies;

namespace Qelmarch.Game;

/// <summary>What scripts can reach beside each other: whoever puts the game together says so. Everything else stays closed.</summary>
abstract class ScriptReach : DefaultRegistrationPolicy
{
    /// <summary>A global that no script has set.</summary>
    public abstract DynValue Named(string name);
}
