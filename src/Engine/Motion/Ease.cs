namespace Qelmarch.Engine;

/// <summary>How a value moves from start to end. In begins slowly, Out ends slowly.</summary>
public enum Ease
{
    Linear,
    InSine, OutSine, InOutSine,
    InQuad, OutQuad, InOutQuad,
    InCubic, OutCubic, InOutCubic,
    /// <summary>Goes back a little first, or beyond the end.</summary>
    InBack, OutBack, InOutBack,
    /// <summary>Swings like a spring.</summary>
    InElastic, OutElastic, InOutElastic,
    /// <summary>Goes to the end, back, and to the end again.</summary>
    InFlash, OutFlash, InOutFlash,
}

public static class Easing
{
    /// <summary>Share of the way that is done after a share of the time.</summary>
    public static float At(this Ease ease, float time)
    {
        if (time <= 0 || time >= 1) return time <= 0 ? 0 : 1;
        if (ease == Ease.Linear) return time;
        // Every shape stands in the enumeration three times: as it is, turned round, and both halves joined.
        int shape = ((int)ease - 1) / 3;
        return (((int)ease - 1) % 3) switch
        {
            0 => Begin(shape, time),
            1 => 1 - Begin(shape, 1 - time),
            _ => time < .5f ? Begin(shape, time * 2) / 2 : 1 - Begin(shape, 2 - time * 2) / 2,
        };
    }

    /// <summary>The way of an ease that begins slowly. Shapes are numbered as they stand in the enumeration.</summary>
    static float Begin(int shape, float t) => shape switch
    {
        0 => 1 - MathF.Cos(t * MathF.PI / 2),   // Sine
        1 => t * t,   // Quad
        2 => t * t * t,   // Cubic
        3 => t * t * (2.7f * t - 1.7f),   // Back
        4 => -MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1.075f) * MathF.Tau / .3f),   // Elastic
        _ => Triangle(3 * t * t),   // Flash
    };

    /// <summary>Rises from 0 to 1, falls to 0 and so on, once for each whole number.</summary>
    static float Triangle(float way) => way % 2 <= 1 ? way % 2 : 2 - way % 2;
}
