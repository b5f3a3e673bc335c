using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Finds pictures whose names say how to make them: first what they show, then which one and in what colour.</summary>
static class Pictures
{
    public static Picture? Find(string name)
    {
        var part = name.ToLowerInvariant().Split('/');
        return part switch
        {
            ["icon", var outline, var color] when IsThing(outline, color, out var c) => Square(g => g.Icon(outline, Cell / 2, Cell / 2, Cell * .64f, c)),
            ["round", var outline, var color] when IsThing(outline, color, out var c) => Kit.Round(outline, c),
            ["chart", var outline, var color] when IsThing(outline, color, out var c) => MeridianChart.Picture(outline, c),
            ["frame", var digit] when IsQuality(digit, out int quality) => Square(g => Cells.Ground(g, quality)),
            ["head", var digit] when IsQuality(digit, out int quality) => Square(g => Cells.HeadGround(g, quality)),
            ["card", var digit] when IsQuality(digit, out int quality) => Cards.Ground(quality),
            ["card", var digit, var id] when IsQuality(digit, out int quality) => Cards.Person(366, 488, id, quality),
            ["banner", var digit, var id] when IsQuality(digit, out int quality) => Cards.Person(366, 640, id, quality),
            ["keeper", var digit, var id] when IsQuality(digit, out int quality) => Cards.Person(212, 642, id, quality),
            ["vat", var id] when Catalogue.Figure(id)?.Look is { } look => new(438, 642, g => Vat.Draw(g, look)) { Border = Cards.Sky(642, .06f) },
            ["bar", var color] when SKColor.TryParse(color, out var c) => Pieces.Liquid(c).Picture,
            ["light", var wide] when int.TryParse(wide, out int size) && size is > 0 and <= 640 => new(size, size, g => LampLight(g, size / 2f)),
            ["seal", { Length: 1 } sign] => new(48, 48, g => Seals.Seal(g, sign[0], 48)),
            ["seal", { Length: 1 } sign, "large"] => new(84, 84, g => Seals.Seal(g, sign[0], 84)),
            ["stamp", { Length: > 0 and < 9 } words] => Seals.Stamp(words),
            ["bubble", { Length: 1 } sign, var color] when SKColor.TryParse(color, out var c) => Seals.Bubble(sign, c),
            ["uis", "headicon", var id] when Catalogue.Figure(id) is { } who => Square(g => who.Head(g, Cell)),
            ["uis", "halficon", var id, .. var manner] when Catalogue.Figure(id) is { } who => Standing(who, manner),
            ["uis", "loading", var map] when MapPlan.Exists(map) => new(480, 480, g => Glimpse(g, map)),
            ["maps", var map, var tile] when tile.Split(Map.Changed) is var told && int.TryParse(told[0], out int number) =>
                Map.Find(map)?.Ground(number, told.Length == 2 && int.TryParse(told[1], out int change) ? change : -1),
            ["land", var map] => KnownLands.Land(map),
            ["sprites", "battle", "joinedbridge"] => new(1334, 750, g => Backdrop.Battle(g, BanQiaoZhen.Joined)),
            ["sprites", "battle", var place] when RegionOf(place) is { } region => new(1334, 750, g => Backdrop.Battle(g, region)),
            ["sprites", "quiet", var place] when RegionOf(place) is { } region => new(1334, 750, g => Backdrop.Quiet(g, region)),
            _ => Sprites.All.GetValueOrDefault(name),
        };
    }

    const int Cell = Cells.Size;

    static void LampLight(SKCanvas g, float r)
    {
        g.Glow(r, r, r, Ink.Hex("#FFB45A").Alpha(.62f));
        g.Glow(r, r, r * .34f, Ink.Hex("#FFF0B8").Alpha(.8f));
    }

    static Picture Square(Action<SKCanvas> paint) => new(Cell, Cell, paint);
    static bool IsThing(string outline, string color, out SKColor c) => SKColor.TryParse(color, out c) && Icons.Has(outline);
    static bool IsQuality(string digit, out int quality) => int.TryParse(digit, out quality) && quality is >= 1 and <= 6;
    static Region? RegionOf(string id) =>
        Regions.All.Concat(SpecialPlaces.All).FirstOrDefault(r => r.Id.Equals(id, StringComparison.OrdinalIgnoreCase));

    /// <param name="manner">
    /// A mood, "left" to look that way, or both. "near" and "band" are the large figure and the slash behind it that announce an ultimate.
    /// </param>
    static Picture? Standing(Figure who, string[] manner)
    {
        bool left = manner is [.., "left"];
        return (left ? manner[..^1] : manner) switch
        {
            [] => who.Standing(null, left),
            ["band"] => Splash.Band(who),
            ["near", var mood] when Enum.TryParse(mood, true, out Mood face) => Splash.Near(who.Standing(face, left, onBand: true)),
            [var mood] when Enum.TryParse(mood, true, out Mood face) => who.Standing(face, left),
            _ => null,
        };
    }

    /// <summary>Draws the landmark of a region as it stands on a map, for the loading screen.</summary>
    static void Glimpse(SKCanvas g, string map)
    {
        using var painter = new MapPainter(MapPlan.Load(map));
        var plan = painter.Plan;
        int side = Math.Min(900, Math.Min(plan.Width, plan.Height));
        Scenery emblem = plan.Region.Thing(plan.Region.Horizon[2]);
        SKPoint middle = plan.Things.FirstOrDefault(thing => ReferenceEquals(thing.What, emblem)) is { } it
            ? new(it.At.X, it.At.Y + emblem.Box.MidY * it.Scale) : new(plan.Width / 2f, plan.Height / 4f + side / 4f);
        int Begin(float at, int length) => Math.Clamp((int)at - side / 2, 0, length - side);
        using var view = painter.Paint(SKRectI.Create(Begin(middle.X, plan.Width), Begin(middle.Y, plan.Height), side, side));
        g.DrawBitmap(view, new SKRect(0, 0, 480, 480), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
    }
}
