using System.Runtime.CompilerServices;
using MoonSharp.Interpreter;
using MoonSharp.Interpreter.Debugging;

namespace Qelmarch.Game;

/// <summary>Stops scripts that run too long. It is a debugger, because the interpreter calls that before every step.</summary>
sealed class StepLimit : IDebugger
{
    const int Steps = 5_000_000;
    /// <summary>Longest time of a script in milliseconds. A step can call a library function, which can't be interrupted.</summary>
    const long MostMilliseconds = 5000;
    /// <summary>Most bytes that a single step can use.</summary>
    const long MostBytesAStep = 64 << 20;

    /// <summary>Steps that the script may still do.</summary>
    int left;
    /// <summary>Number of scripts that run within each other.</summary>
    int depth;
    /// <summary>Tick count at which the script is stopped.</summary>
    long end;
    /// <summary>Bytes that this thread had used at the last step.</summary>
    long usedBytes;

    /// <summary>Runs a script under these limits. Scripts that it calls share them.</summary>
    public T Watch<T>(Func<T> run)
    {
        if (depth == 0)
        {
            left = Steps;
            end = Environment.TickCount64 + MostMilliseconds;
            usedBytes = GC.GetAllocatedBytesForCurrentThread();
        }
        depth++;
        try { return run(); }
        finally { depth--; }
    }

    public bool IsPauseRequested()
    {
        // Some scripts fill the program's own stack, for example a comparison that sorts again. Sorting also ignores exceptions of its comparison: with
        // no steps left, the next step fails as well.
        if (!RuntimeHelpers.TryEnsureSufficientExecutionStack() || Environment.TickCount64 > end) left = 0;
        long before = usedBytes;
        usedBytes = GC.GetAllocatedBytesForCurrentThread();
        if (usedBytes - before > MostBytesAStep) left = 0;
        left--;
        if (left <= 0) throw new TimeoutException("The script doesn't come to an end.");
        return false;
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
