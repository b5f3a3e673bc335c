namespace Qelmarch.Engine;

/// <summary>A fault in a page file, with its place.</summary>
public readonly record struct PageFault(string File, int Line, string What)
{
    public override string ToString() => $"{File}({Line}): {What}";
}
