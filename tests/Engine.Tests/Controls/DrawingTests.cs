/*
 * Draws whole frames onto a surface in memory and reads single pixels back, so the tests judge
 * what a player would see. Drawn turns the pixels at given points into letters, which are compared
 * with an expected string. Each call of Draw or Drawn also runs a frame, so time passes and
 * changes made before it take effect. The scenes are built with the helpers of PageFixture.
 */
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public class DrawingTests : PageFixture
{
    /// <summary>Colours drawn at points counted from the lower left corner: R red, B blue, - neither.</summary>
    static string Drawn(params (int X, int Y)[] points)
    {
        using SKBitmap screen = Draw();
        // Skia counts rows from the top: of 750 rows, y = 0 is row 749.
        return string.Concat(points.Select(point => Letter(screen.GetPixel(point.X, 749 - point.Y))));

        // Red is looked at first, so white counts as R. A colour faded to half is too dark for
        // either letter.
        static char Letter(SKColor colour) => colour.Red > 200 ? 'R' : colour.Blue > 200 ? 'B' : '-';
    }

    static SKBitmap Draw()
    {
        using var surface = SKSurface.Create(new SKImageInfo(1334, 750));
        World.Frame(Step, surface.Canvas);
        using SKImage seen = surface.Snapshot();
        return SKBitmap.FromImage(seen);
    }

    [Fact]
    public void Camera_draws_its_canvases_by_order_and_fades_groups_as_one()
    {
        Sheet("front", 5, SKColors.Red).Add<Group>().Alpha = .5f;
        Sheet("back", 1, SKColors.Blue);
        Sheet("elsewhere", 9, SKColors.Lime).Layer = "Battled";
        using SKBitmap screen = Draw();
        SKColor middle = screen.GetPixel(667, 375);
        // Red at half strength over blue leaves about 127 of each. Green stays 0 because the
        // camera doesn't draw the layer of the lime sheet, although its order is the highest. A
        // box is 100 wide, so 60 beside its middle nothing is drawn.
        Assert.InRange(middle.Red, 126, 129);
        Assert.InRange(middle.Blue, 126, 129);
        Assert.Equal((0, SKColors.Black), (middle.Green, screen.GetPixel(667 + 60, 375)));

        static SceneObject Sheet(string name, int order, SKColor colour)
        {
            SceneObject sheet = Surface(name, order);
            Box(sheet, "box", 667, 375).Get<Image>()!.Colour = colour;
            return sheet;
        }
    }

    /// <summary>
    /// The side points are about 40 from the centre, and the corner, at about 57, lies beyond the
    /// radius. A ring 20 thick covers 30 to 50 and misses the middle. Half a share fills what is
    /// above y = 200, which is why the middle is probed at 195 and the sides at 205.
    /// </summary>
    [Theory]
    // Points: middle, right, top, left, bottom, corner; the radius is 50
    [InlineData(1, 0, "RRRRR-")]
    [InlineData(1, 20, "-RRRR-")]
    [InlineData(.5f, 0, "-RRR--")]
    [InlineData(.5f, 20, "-RRR--")]
    public void Disc_and_ring_are_hit_exactly_where_they_are_drawn(float share, float thickness, string seen)
    {
        (int X, int Y)[] points = [(200, 195), (240, 205), (200, 240), (160, 205), (200, 160), (240, 240)];
        Box(Root, "back", 200, 200, 0, 0);
        var ring = new SceneObject("ring", Root);
        ring.Add(new CircleImage { Share = share, Thickness = thickness, Colour = SKColors.Red });
        ring.Rect!.SizeDelta = new(100, 100);
        ring.WorldPosition = new(200 - 667, 200 - 375, 0);
        Assert.Equal(seen, Drawn(points));
        // Half a pixel is added so that the tap hits the centre of the pixel whose colour was
        // read.
        Assert.Equal(seen.Select(c => c == 'R'), points.Select(p => Pointer.FirstAt(new(p.X + .5f, p.Y + .5f)) == ring));
    }

    [Fact]
    public void Picture_is_cut_to_a_polygon_that_may_turn()
    {
        SceneObject hole = Box(Root, "hole", 200, 200, 0, 0);
        var mask = hole.Add(new MeshMask { Vertices = [new(0, 40), new(40, -40), new(-40, -40)] });
        SceneObject picture = new("picture", Root);
        picture.Add(new MeshImage { MeshMask = mask, Colour = SKColors.Red });
        picture.Rect!.SizeDelta = new(200, 200);
        picture.WorldPosition = new(200 - 667, 200 - 375, 0);
        // The triangle points up. The place 30 left and 35 below its centre lies in the wide base;
        // 30 left and 30 above it lies outside, where the triangle reaches only 5 to each side.
        // Turning the mask by 180 degrees swaps the two, though the picture itself stays.
        Assert.Equal("RR-", Drawn((200, 200), (170, 165), (170, 230)));
        hole.LocalAngle = 180;
        Assert.Equal("R-R", Drawn((200, 200), (170, 165), (170, 230)));
    }

    [Fact]
    public void Blurred_background_shows_the_screen_from_when_it_opened()
    {
        SceneObject behind = Box(Root, "behind", 667, 375, 1334, 750);
        behind.Get<Image>()!.Colour = SKColors.Blue;
        SceneObject page = Surface("blur", 5);
        page.Add<UIGaussianBlurLayer>();
        Assert.Equal("B", Drawn((667, 375)));
        behind.Get<Image>()!.Colour = SKColors.Red;
        // The box behind is red by now, so the blue can only come from what was taken when the
        // page opened. Closing the page for a frame and opening it again takes a new picture.
        Assert.Equal("B", Drawn((667, 375)));
        page.Active = false;
        World.Frame(Step);
        page.Active = true;
        Assert.Equal("R", Drawn((667, 375)));
    }

    [Fact]
    public void Cached_large_picture_follows_every_change()
    {
        // The wall spans 467 to 867 with its halves meeting at 667, so of the points 500, 800 and
        // 1100 the first is red and the second blue. Moved 300 to the right it spans 767 to 1167,
        // which gives "-RB".
        SceneObject wall = Box(Root, "wall", 667, 375, 400, 300);
        Image image = wall.Get<Image>()!;
        image.Sprite = Halves(SKColors.Red, SKColors.Blue);
        wall.LocalPosition -= new System.Numerics.Vector3(600, 0, 0);   // half of it beyond the edge
        Rests("---");
        wall.LocalPosition += new System.Numerics.Vector3(600, 0, 0);
        Rests("RB-");
        wall.LocalPosition += new System.Numerics.Vector3(300, 0, 0);
        Rests("-RB");
        image.Sprite = Halves(SKColors.Blue, SKColors.Red);
        Rests("-BR");
        image.Colour = SKColors.White.WithAlpha(100);
        Rests("---");

        // Draws until the picture has been copied, and checks each frame.
        static void Rests(string seen)
        {
            for (int i = 0; i < 15; i++)
            {
                Assert.Equal(seen, Drawn((500, 375), (800, 375), (1100, 375)));
                // Lets pending work end between frames, so that later rounds can draw its result;
                // the picture must look the same before and after.
                BackgroundWork.Finish();
            }
        }

        static Sprite Halves(SKColor left, SKColor right)
        {
            using var pixels = new SKBitmap(20, 10);
            pixels.Erase(left);
            pixels.Erase(right, new SKRectI(10, 0, 20, 10));
            // FromBitmap copies the pixels of a bitmap that can still change, so the bitmap may be
            // disposed of afterwards.
            return new(new Picture(20, 10) { Image = SKImage.FromBitmap(pixels) });
        }
    }

    /// <summary>Text that needs no font: red squares for names in square brackets.</summary>
    sealed class Bricks : Label
    {
        protected override Func<string, Sprite?> Pictures => static _ =>
        {
            using var pixel = new SKBitmap(1, 1);
            pixel.Erase(SKColors.Red);
            return new(new Picture(1, 1) { Image = SKImage.FromBitmap(pixel) });
        };
    }

    [Theory]
    [InlineData(0, "RR")]
    [InlineData(10, "R-")]
    public void Text_too_wide_for_its_rectangle_shrinks_if_it_may(float smallest, string seen)
    {
        SceneObject words = new("words", Root);
        words.Add(new Bricks { Text = "[a][a][a][a]", Size = 50, SmallestSize = smallest, Wrap = false });
        words.Rect!.SizeDelta = new(100, 60);
        // The rectangle ends at 717, so the second point, 727, is red only if the text sticks out.
        // A SmallestSize of 0 means that the text may not shrink.
        Assert.Equal(seen, Drawn((667 - 40, 375), (667 + 60, 375)));
    }

    sealed class Broken : Graphic { protected internal override void Draw(Pen pen) => throw new InvalidOperationException("on purpose"); }

    [Fact]
    public void Failing_graphic_does_not_stop_the_others()
    {
        // The failure happens inside a mask and a half-faded group. If either stayed in force on
        // the canvas, the red box at the middle would be cut away or come out too dark to count as
        // R.
        SceneObject window = Box(Root, "window", 200, 200);
        window.Add<Mask>();
        window.Add(new Group { Alpha = .5f });
        new SceneObject("broken", window).Add<Broken>();
        Box(Surface("next", 5), "beside", 667, 375).Get<Image>()!.Colour = SKColors.Red;
        Assert.Equal("R", Drawn((667, 375)));
    }
}
