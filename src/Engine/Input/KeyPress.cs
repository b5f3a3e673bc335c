namespace Qelmarch.Engine;

/// <summary>Keys for editing, and some that press buttons. A button with Either is pressed by Enter and by Escape.</summary>
public enum Key { Other, Either, Backspace, Delete, Left, Right, Up, Down, Home, End, Enter, Escape, Tab, A, C, V, X, One, Two, Three, Four, Five }

/// <param name="Repeated">True for the repeats of a held key.</param>
public readonly record struct KeyPress(Key Key, bool Control = false, bool Shift = false, bool Repeated = false);
