/*
 * Maps icon names to delegates that paint hand tools with a Pencil at the origin. A caller looks a
 * name up in the dictionary and invokes the delegate with a pencil and a colour. Entries made by
 * Laid ignore that colour and borrow the drawing that Gear holds for the tool, tilted by a given
 * angle. The remaining entries draw their own stouter shapes in the colour, mostly along the x
 * axis, and Aslant then turns them.
 */
using SkiaSharp;
using static Qelmarch.Art.Materials;

namespace Qelmarch.Art;

/// <summary>Tools of people, laid down.</summary>
static class Carried
{
    /// <summary>
    /// Entries are set through the indexer, so a repeated key silently replaces the earlier one
    /// instead of throwing. Only the delegates are built here; Gear.Of runs when an icon is
    /// painted, not when this table is initialised.
    /// </summary>
    public static readonly Dictionary<string, Action<Pencil, SKColor>> All = new()
    {
        // kitchen
        ["wok"] = Laid(Tool.Wok, -40),
        ["spatula"] = Laid(Tool.Spatula, -45),
        ["salt-shaker"] = Laid(Tool.SaltJar),
        ["bowl-of-rice"] = Laid(Tool.Bowls),
        ["cooking-pot"] = Laid(Tool.ClayPot),
        ["teapot"] = Laid(Tool.Teapot),
        ["covered-jar"] = Laid(Tool.Jar),
        ["sake-bottle"] = Laid(Tool.WineJar),
        ["cloth-jar"] = Laid(Tool.SealedJar),
        ["root-tip"] = Laid(Tool.Ginger, -30),
        ["stirring-pole"] = Laid(Tool.StirPole, -45),

        // study
        ["handheld-fan"] = Laid(Tool.SilkFan, -60),
        ["palm-fan"] = Laid(Tool.PalmFan, -60),
        ["paint-brush"] = Laid(Tool.WhiteBrush, 135),
        ["large-paint-brush"] = Laid(Tool.GiantBrush, 135),
        ["bar-stool"] = Laid(Tool.Stool, -90),
        ["stamper"] = Laid(Tool.Stamp, 90),
        ["quill"] = Laid(Tool.Brush, 135),

        // workshop and watch
        ["flat-hammer"] = Laid(Tool.Hammer, -50),
        ["planks"] = Laid(Tool.Plane, -14),
        ["wooden-door"] = Laid(Tool.Door),
        ["chisel"] = Laid(Tool.Chisel, 130),
        ["sewing-string"] = Laid(Tool.InkLine, -24),
        ["measure-tape"] = Laid(Tool.LongRule, -45),
        ["pincers"] = Laid(Tool.Pliers, -50),
        ["ice-pick"] = Laid(Tool.IcePick, -50),
        ["gong"] = Laid(Tool.Gong),
        ["gavel"] = Laid(Tool.Mallet, -45),
        ["asian-lantern"] = Laid(Tool.Lantern, -30),
        ["rattle-drum"] = Laid(Tool.Rattle, -60),
        ["pillow"] = Laid(Tool.Pillow),
        ["kite"] = Laid(Tool.Kite, -30),
        ["paper-windmill"] = Laid(Tool.Pinwheel, -60),

        // river and temple
        ["machete"] = Laid(Tool.RustySabre, -45),
        ["ring-sabre"] = Laid(Tool.RingSabre, -45),
        ["plain-dagger"] = Laid(Tool.Dagger, -45),
        ["meat-cleaver"] = Laid(Tool.Cleaver, -40),
        ["anchor"] = Laid(Tool.Anchor, 60),
        ["paddles"] = Laid(Tool.Oar, -50),
        ["harpoon-trident"] = Laid(Tool.Harpoon, -45),
        ["long-hook"] = Laid(Tool.Hook, -45),
        ["scissors"] = Laid(Tool.Scissors, -60),
        ["shears"] = Laid(Tool.LampScissors, -60),
        ["magnifying-glass"] = Laid(Tool.BurningGlass, -60),
        ["mirror-mirror"] = Laid(Tool.SmallMirror, -60),

        // things that are too thin in a hand to be seen as icons, drawn stouter
        ["ladle"] = Aslant((p, c) =>
        {
            // The handle runs on to x = 18 while the bowl, centred at 36 with radius 24, begins at
            // 12, so the scoop drawn last hides the handle's end.
            p.Part("M-62 -5H18V6H-62Q-67 0 -62 -5Z", c, 3);
            p.Part("M-63 -7H-50V8H-63Z", Red, 1.5f);
            Scoop(p, c, 36);
        }),
        ["spoon"] = Aslant((p, c) =>
        {
            p.Part("M-46 -5H14V6H-46Q-51 0 -46 -5Z", c, 3);
            Scoop(p, c, 30);
        }),
        ["wooden-ruler"] = Aslant((p, c) =>
        {
            p.Part("M-58 -10H58V10H-58Z", c, 4);
            // Eight ticks stand at x = -38 to 46 in steps of 12, long ones of 10 alternating with
            // short ones of 6. The conditional needs its parentheses, as a bare colon inside an
            // interpolation would start a format string.
            for (int i = 0; i < 8; i++) p.Mark($"M{-38 + i * 12} -8v{(i % 2 == 0 ? 10 : 6)}", Ink.GoldHigh, 3);
            p.Spot(-50, 0, 3, 3, Ink.Black);
            p.Cord("M-52 2Q-66 10 -60 26", Red, 4);
        }),
        ["abacus"] = (p, c) => p.Turned(0, 0, -14, () =>
        {
            p.Part("M-64 -44H64V44H-64Z", c, 5);
            p.Part("M-52 -32H52V32H-52Z", Ink.Paper, 0);
            p.Mark("M-52 -9H52", c, 7);
            // Four rods stand at x = -36, -12, 12 and 36.
            for (int x = -36; x <= 36; x += 24)
            {
                p.Mark($"M{x} -32V32", c.Dark(.35f), 4);
                // One bead sits above the beam at y = -9 and two sit below it. They come after the
                // rod so that they cover it.
                foreach (int y in (int[])[-21, 4, 18]) p.Spot(x, y, 9.5f, 6, Ink.Black);
            }
        }),
        ["katana"] = Aslant((p, c) => Sabre(p, c, "M14 -8Q44 -13 74 -28Q74 2 46 10Q28 12 14 9Z", Ink.Hex("#3A2E52"))),
        ["blunt-sabre"] = Aslant((p, c) => Sabre(p, c, "M14 -10H66Q76 0 66 10H14Z", Ink.White)),
    };

    /// <summary>A tool laid down as an icon. Long ones lie aslant; parts that hang stay upright, as in a hand.</summary>
    static Action<Pencil, SKColor> Laid(Tool tool, float turn = 0) => (p, _) => p.Tilted(turn, Gear.Of(tool).Draw);

    /// <summary>
    /// The drawing is written lying flat, with its handle to the left, and the turn of -45 about
    /// the origin lifts the right end.
    /// </summary>
    static Action<Pencil, SKColor> Aslant(Action<Pencil, SKColor> draw) => (p, c) => p.Turned(0, 0, -45, () => draw(p, c));

    static void Scoop(Pencil p, SKColor c, float x)
    {
        // From back to front come rim, hollow and rice. The rice reaches down to y = 12 and the
        // hollow to 13.4, so a dark edge stays visible around the rice.
        p.Disc(x, 0, 24, 22, c.Light(.15f), 5);
        p.Spot(x + 1, -1, 17, 14.4f, c.Dark(.55f));
        p.Spot(x + 2, 3, 13.4f, 9, Rice);
    }

    /// <summary>
    /// Only the blade outline and the grip colour vary. A blade should start near x = 14, because
    /// the guard spans 8 to 16 and is painted later to cover the joint.
    /// </summary>
    static void Sabre(Pencil p, SKColor c, PathData blade, SKColor grip)
    {
        p.Part(blade, c, 5);
        p.Mark("M20 3H52", c.Dark(.35f), 2.8f);
        p.Part("M-26 -6H10V6H-26Z", grip, 3);
        p.Mark("M-20 -5L-14 5M-10 -5L-4 5", Ink.GoldHigh, 2.8f);
        p.Part("M8 -14H16V14H8Z", Ink.Gold, 2);
        p.Disc(-29, 0, 7, 7, Ink.Gold, 2);
        p.Cord("M-33 4Q-46 10 -40 24", Red, 4);
    }
}
