/*
 * Checks the size and position WindowPlace finds for a window on a display, given the display's
 * bounds and density. Keep stores a place together with its density; Find converts it to another
 * density and fits it into the bounds, starting from 1334 by 750 when nothing was kept.
 */
using SkiaSharp;

namespace Qelmarch.Engine.Tests;

public class WindowPlaceTests
{
    static readonly SKRectI Plain = new(0, 0, 1920, 1040), Dense = new(0, 0, 3840, 2080), Small = new(1920, 30, 1920 + 1000, 630);

    [Fact]
    public void Window_keeps_its_visible_size_on_a_display_of_another_density()
    {
        var place = new WindowPlace(new(""));
        Assert.Equal(new SKSizeI(1334, 750), place.Find(Plain, 1).Size);
        place.Keep(SKRectI.Create(100, 50, 1000, 600), 1);
        Assert.Equal(SKRectI.Create(100, 50, 1000, 600), place.Find(Plain, 1));
        Assert.Equal(new SKSizeI(2000, 1200), place.Find(Dense, 2).Size);
        // 1800 by 1000 at density 2 looks as large as 900 by 500 at density 1.
        place.Keep(SKRectI.Create(100, 50, 1800, 1000), 2);
        Assert.Equal(new SKSizeI(900, 500), place.Find(Plain, 1).Size);
    }

    [Fact]
    public void Window_never_exceeds_or_leaves_its_display()
    {
        var place = new WindowPlace(new(""));
        Assert.Null(place.Middle);
        // Twice the default size doesn't fit, so it shrinks in proportion: 1000 * 750 / 1334 gives
        // 562.
        Assert.Equal(SKRectI.Create(1920, 30 + (600 - 562) / 2, 1000, 562), place.Find(Small, 2));
        // Keeping a place that was only shrunk to fit must not replace the wanted size.
        place.Keep(place.Find(Small, 2), 2);
        Assert.Equal(new SKSizeI(1334, 750), place.Find(Plain, 1).Size);
        place.Keep(SKRectI.Create(5000, 900, 500, 300), 1);   // a display that was unplugged
        Assert.Equal(SKRectI.Create(1920 + 500, 330, 500, 300), place.Find(Small, 1));
    }
}
