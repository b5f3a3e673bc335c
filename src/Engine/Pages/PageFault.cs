namespace Qelmarch.Engine;

/// <summary>Something in a page file that doesn't fit, with the place where a person can mend it.</summary>
public readonly record struct PageFault(string File, int Line, string What)
{
    public override string ToString() => $"{File}({Line}): {What}";
}
