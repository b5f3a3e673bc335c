namespace Qelmarch.Engine;

/// <summary>Takes taps and shows nothing.</summary>
public sealed class TapArea : Graphic
{
    protected internal override void Draw(Pen pen) { }
}
