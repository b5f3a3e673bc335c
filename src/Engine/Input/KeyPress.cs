namespace Qelmarch.Engine;

/// <summary>The keys that editing needs.</summary>
public enum Key { Other, Backspace, Delete, Left, Right, Home, End, Enter, Escape, Tab, A, C, V, X }

public readonly record struct KeyPress(Key Key, bool Control = false, bool Shift = false);
