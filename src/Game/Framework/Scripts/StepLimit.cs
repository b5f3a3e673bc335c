using System.Runtime.CompilerServices;
using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Debugging;

namespace Qelmarch.Game;

/// <summary>The interpreter asks its debugger before every step: the one place from which any script can be stopped.</summary>
sealed class StepLimit : IDebugger
{
    const int Steps = 5_000_000;
    /// <summary>A step may be a call of the library, which itself can't be stopped: so many milliseconds in all, so many bytes in one.</summary>
    const long Longest = 5000, Largest = 64 << 20;

    int left, depth;
    long end, taken;

    /// <summary>Scripts that are called by a script share its steps.</summary>
    public T Watch<T>(Func<T> run)
    {
        if (depth++ == 0) (left, end, taken) = (Steps, Environment.TickCount64 + Longest, GC.GetAllocatedBytesForCurrentThread());
        try { return run(); }
        finally { depth--; }
    }

    public bool IsPauseRequested()
    {
        // A sort that sorts in its comparison, an event that triggers itself: such steps lie on the program's own stack. A sort also
        // swallows what its comparison throws, so there is no step left for anybody.
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack() || Environment.TickCount64 > end) left = 0;
        long before = taken;
        taken = GC.GetAllocatedBytesForCurrentThread();
        if (taken - before > Largest) left = 0;
        return --left <= 0 ? throw new TimeoutException("The script doesn't come to an end.") : false;
    }

    DebuggerCaps IDebugger.GetDebuggerCaps() => 0;
    DebuggerAction IDebugger.GetAction(int ip, SourceRef source) => new() { Action = DebuggerAction.ActionType.Run };
    List<DynamicExpression> IDebugger.GetWatchItems() => [];
    bool IDebugger.SignalRuntimeException(ScriptRuntimeException fault) => false;
    void IDebugger.SetDebugService(DebugService service) { }
    void IDebugger.SetSourceCode(SourceCode source) { }
    void IDebugger.SetByteCode(string[] code) { }
    void IDebugger.SignalExecutionEnded() { }
    void IDebugger.Update(WatchType kind, IEnumerable<WatchItem> items) { }
    void IDebugger.RefreshBreakpoints(IEnumerable<SourceRef> points) { }
}
