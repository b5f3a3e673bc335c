/*
 * Checks where objects end up: rectangles laid out by anchors within a parent, and objects that
 * change parents. The tests set local values, then compare world positions, or the local values
 * that MoveTo worked out to keep an object in place. The world is reset around each test.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class PlaceTests : IDisposable
{
    public PlaceTests() => World.Reset();
    public void Dispose() => World.Reset();

    /// <summary>
    /// The size is the anchors' span of the parent plus the given size. The lower left corner is
    /// the point at the pivot's share of that span, plus the offset, less pivot times size. In the
    /// last row the height is 0 + 20 and the bottom 100 - 10 - .5 * 20 = 80.
    /// </summary>
    [Theory]
    // Anchors and pivot                  offset   size      lower left corner and size within a parent of 200 x 100
    [InlineData(.5f, .5f, .5f, .5f, .5f, 0, 0, 40, 20, 80, 40, 40, 20)]
    [InlineData(0, 0, 0, 0, 0, 10, 5, 40, 20, 10, 5, 40, 20)]
    [InlineData(1, 1, 1, 1, 1, -10, -5, 40, 20, 150, 75, 40, 20)]
    [InlineData(0, 0, 1, 1, .5f, 0, 0, -20, -10, 10, 5, 180, 90)]
    [InlineData(0, 1, 1, 1, .5f, 0, -10, 0, 20, 0, 80, 200, 20)]
    public void Anchors_place_a_rectangle(
        float minX, float minY, float maxX, float maxY, float pivot, float x, float y, float width, float height,
        float left, float bottom, float seenWidth, float seenHeight)
    {
        var parent = new SceneObject("parent");
        parent.UseRect().SizeDelta = new(200, 100);
        var child = new SceneObject("child", parent);
        RectPlace rect = child.UseRect();
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot) = (new(minX, minY), new(maxX, maxY), new(pivot));
        (rect.AnchoredPosition, rect.SizeDelta) = (new(x, y), new(width, height));

        // Measured from the parent's own corner, which need not lie at the origin.
        Assert.Equal(new Vector2(left, bottom), child.ToWorld(rect.Low) - parent.ToWorld(parent.Rect!.Low));
        Assert.Equal(new Vector2(seenWidth, seenHeight), rect.Size);
    }

    [Fact]
    public void Moving_to_another_parent_can_keep_the_place_on_screen()
    {
        var turned = new SceneObject("turned") { LocalPosition = new(3, 4, 0), LocalAngle = 90, LocalScale = new(-2, 2, 1) };
        var thing = new SceneObject("thing") { LocalPosition = new(1, 1, 0), LocalScale = new(.5f) };
        // By default the local values are recalculated so that nothing moves on screen, even below
        // a turned and mirrored parent.
        thing.MoveTo(turned);
        Assert.Equal(1, thing.WorldPosition.X, 4);
        Assert.Equal(1, thing.WorldPosition.Y, 4);
        Assert.Equal(.5f, thing.World2D.M11, 4);
        turned.LocalPosition = default;
        // The parent moves by -3 across and takes the thing from 1 to -2, so it really hangs below
        // it.
        Assert.Equal(-2, thing.WorldPosition.X, 4);
        thing.MoveTo(null, keepPlace: false);
        // Without keeping the place, the local values stay as they are and now count from the
        // world's origin.
        Assert.Equal(thing.LocalPosition, thing.WorldPosition);
    }

    [Fact]
    public void Mirrored_figure_stays_mirrored_below_another_parent()
    {
        var left = new SceneObject("left") { LocalScale = new(-2, 2, 1) };
        var turned = new SceneObject("turned") { LocalAngles = new(0, 180, 0) };
        var stage = new SceneObject("stage") { LocalPosition = new(3, 4, 0), LocalScale = new(.5f) };
        left.MoveTo(stage);
        turned.MoveTo(new SceneObject("bearer") { LocalPosition = new(1, 0, 0) });
        // Seen flat, a negative X scale and a half turn about Y look the same, so each figure must
        // keep the form it came with. Halving the parent's scale doubles -2, 2 to -4, 4, while Z
        // stays 1.
        Assert.Equal((new(-4, 4, 1), default), (left.LocalScale, left.LocalAngles));
        Assert.Equal((Vector3.One, new(0, 180, 0)), (turned.LocalScale, turned.LocalAngles));
    }
}
