namespace Qelmarch.Engine;

/// <summary>Where something stands in its rectangle.</summary>
public enum Align { UpperLeft, Upper, UpperRight, Left, Centre, Right, LowerLeft, Lower, LowerRight }

internal static class Aligned
{
    /// <summary>0 left, 0.5 centre, 1 right.</summary>
    public static float Across(this Align align) => (int)align % 3 * .5f;
    /// <summary>0 top, 0.5 middle, 1 bottom.</summary>
    public static float Down(this Align align) => (int)align / 3 * .5f;
}

/// <summary>Which sides of a rectangle follow its contents.</summary>
[Flags]
public enum Fit { None, Width, Height, Both }
