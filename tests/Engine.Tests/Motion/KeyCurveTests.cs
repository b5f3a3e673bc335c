/*
 * Checks that KeyCurve.At keeps the end values outside its points and eases between them.
 */
namespace Qelmarch.Engine.Tests;

public class KeyCurveTests
{
    [Fact]
    public void Curve_is_constant_outside_its_points()
    {
        // The ease belongs to the point it leads to: at 1.5, InQuad gives .25, so 3 - 3 * .25 =
        // 2.25.
        var curve = new KeyCurve(new(.5f, 1), new(1, 3), new(2, 0, Ease.InQuad));
        Assert.Equal([1, 1, 2, 2.25f, 0], new[] { 0, .5f, .75f, 1.5f, 9 }.Select(curve.At));
    }
}
