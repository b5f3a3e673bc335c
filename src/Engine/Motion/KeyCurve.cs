namespace Qelmarch.Engine;

/// <summary>A point of a curve, and how the curve gets there from the point before.</summary>
public readonly record struct CurvePoint(float Time, float Value, Ease Ease = Ease.Linear);

/// <summary>A value that changes with time. Before the first point and after the last one it stays the same.</summary>
public sealed class KeyCurve(params CurvePoint[] points)
{
    public float At(float time)
    {
        if (points.Length == 0) return 0;
        int next = 0;
        while (next < points.Length && points[next].Time <= time) next++;
        if (next == 0) return points[0].Value;
        if (next == points.Length) return points[^1].Value;
        (CurvePoint from, CurvePoint to) = (points[next - 1], points[next]);
        return float.Lerp(from.Value, to.Value, to.Ease.At((time - from.Time) / (to.Time - from.Time)));
    }
}
