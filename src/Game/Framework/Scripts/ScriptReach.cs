using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Interop.RegistrationPolicies;

namespace Qelmarch.Game;

/// <summary>Decides which objects of the game scripts can use.</summary>
abstract class ScriptReach : DefaultRegistrationPolicy
{
    /// <summary>Value of a global name that no script has set.</summary>
    public abstract DynValue Named(string name);
}
