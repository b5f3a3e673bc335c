using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Arms of a portrait, each of two bones. Where bones meet there is no line, only cloth that folds.</summary>
static class ArmArt
{
    /// <summary>Width of the outline.</summary>
    const float Line = 4.2f;

    /// <summary>Factor on the width of a person's arms.</summary>
    static float Bulk(Look k) => (k.Female ? .86f : 1) * k.Build switch
    {
        Build.Slim => .86f,
        Build.Child => .74f,
        Build.Short => .92f,
        Build.Stout => 1.18f,
        Build.Giant => 1.34f,
        _ => 1,
    };

    /// <summary>The upper arm, from the shoulder on the chest to the elbow.</summary>
    /// <param name="isNear">True when the arm lies in front of the chest: its round end at the shoulder then shows.</param>
    public static void Upper(SKCanvas g, Look k, SKPoint shoulder, SKPoint elbow, bool isNear = false)
    {
        float bulk = Bulk(k);
        var bone = new Bone(shoulder, elbow);
        if (k.BareArms)
        {
            using SKPath arm = bone.Tube(0, 1, 28 * bulk, 21 * bulk, isRound: true);
            Part(g, arm, k.Skin, shoulder, 32 * bulk);
        }
        float end = k.BareArms ? .46f : 1, wide = k.BareArms ? 33 : 27;
        using (var sleeve = bone.Tube(0, end, 31 * bulk, wide * bulk, isRound: !k.BareArms))
        {
            Part(g, sleeve, k.Robe, bone.At(-8, 0), isNear ? 0 : 34 * bulk);
            Cloth(g, k, sleeve, bone);
        }
        if (k.BareArms) Ring(g, bone, bone.Length * end - 3, wide * bulk, wide * bulk, k.Trim, 9);
        else Fold(g, bone, (.12f, 10 * bulk), (.5f, 18 * bulk), (.8f, 12 * bulk), 5, k.Robe.Dark(.45f).Alpha(.6f));   // cloth that hangs from the shoulder
    }

    /// <summary>The forearm from the elbow to the hand, which covers its end.</summary>
    public static void Lower(SKCanvas g, Look k, SKPoint shoulder, SKPoint elbow, SKPoint hand)
    {
        float bulk = Bulk(k);
        var bone = new Bone(elbow, hand);
        if (bone.Length < 40) return;   // the arm is behind the back
        if (k.BareArms)
        {
            using var arm = bone.Tube(0, 1, 21 * bulk, 12.5f * bulk, 5 * bulk);
            Part(g, arm, k.Skin, elbow, 21 * bulk + 5);
            Fold(g, bone, (.02f, -4), (.3f, 6 * bulk), (.6f, 5 * bulk), 3.4f, k.Skin.Dark(.35f).Alpha(.6f));
            Ring(g, bone, bone.Length - 34, 15 * bulk, 15 * bulk, k.Trim, 11);
            return;
        }
        bool isGuarded = k.Over is Over.Sleeves or Over.Armour or Over.Padding, isWide = !isGuarded && k.Cut != Cut.Jacket;
        // Pixels of the wrist that show, pixels by which the sleeve's end hangs down, and half its width without that.
        float bare = 27, hang = 0, half = 20;
        if (isWide)
        {
            // A raised sleeve slides back from the wrist; a level one hangs down.
            float lifted = Math.Clamp(-bone.Down, 0, 1);
            bare = 30 + 26 * lifted;
            hang = 32 * MathF.Abs(bone.Across) * Math.Clamp((bone.Length - 66) / 60, 0, 1);
            half = 23 + 5 * lifted;
        }
        float end = Math.Max(.3f, 1 - bare / bone.Length);   // share of the forearm that the sleeve covers
        float up = half * bulk, low = up + hang * bulk;
        using (SKPath wrist = bone.Tube(end - .1f, 1, 13 * bulk, 11 * bulk)) Part(g, wrist, k.Skin, hand, 0);
        using (var sleeve = bone.Tube(0, end, 27 * bulk, up, 0, low))
        {
            Part(g, sleeve, k.Robe, elbow, 27 * bulk + 5);
            Cloth(g, k, sleeve, bone);
            if (!isGuarded) g.Inside(sleeve, () => Ring(g, bone, bone.Length * end - 7, up + 9, low + 9, k.Trim, 13));
        }
        float at = bone.Length * end;
        if (isGuarded)
        {
            var c = k.ForearmGuards;
            using var guard = bone.Tube(.28f, end, 24 * bulk, 19 * bulk);
            g.Shape(guard, c, Line, 5);
            Ring(g, bone, at - 6, 18 * bulk, 18 * bulk, c.Light(.25f), 5);
            Ring(g, bone, bone.Length * .34f, 22 * bulk, 22 * bulk, c.Light(.25f), 5);
        }
        else
        {
            using var mouth = bone.Mouth(at + 1, up, low, 6);   // the inside of the sleeve
            g.Shape(mouth, k.Robe.Dark(.62f), 3, 0);
            using SKPath wrist = bone.Tube(end - .02f, 1, 13 * bulk, 11 * bulk);
            Part(g, wrist, k.Skin, bone.At(at, 0), 14 * bulk);
        }
        Crook(g, k, shoulder, elbow, hand, bulk);
    }

    /// <summary>Creases at the inside of a bent elbow.</summary>
    static void Crook(SKCanvas g, Look k, SKPoint shoulder, SKPoint elbow, SKPoint hand, float bulk)
    {
        SKPoint up = shoulder - elbow, down = hand - elbow, inner = new((up.X + down.X) / 2, (up.Y + down.Y) / 2);
        float bent = (up.X * down.X + up.Y * down.Y) / (up.Length * down.Length);
        if (bent is < -.8f or > .75f) return;   // no creases when the arm is straight or folded up
        float r = 25 * bulk / inner.Length;
        SKPoint crook = new(elbow.X + inner.X * r, elbow.Y + inner.Y * r);
        foreach (SKPoint end in (SKPoint[])[up, down])
        {
            float far = 42 * bulk / end.Length, x = end.X * far, y = end.Y * far;
            g.Brush($"M{crook}Q{crook.X + x * .5f} {crook.Y + y * .5f} {elbow.X + x - inner.X * r * .3f} {elbow.Y + y - inner.Y * r * .3f}",
                5, k.Robe.Dark(.42f).Alpha(.7f), .9f, 0);
        }
    }

    /// <summary>A stroke along a bone, bent by three points beside it. Along is a share of the bone, Aside a number of pixels.</summary>
    static void Fold(SKCanvas g, Bone bone, (float Along, float Aside) a, (float Along, float Aside) b, (float Along, float Aside) c, float width, SKColor ink)
    {
        SKPoint At((float Along, float Aside) point) => bone.At(point.Along * bone.Length, point.Aside);
        g.Brush($"M{At(a)}Q{At(b)} {At(c)}", width, ink, .1f, 0);
    }

    /// <summary>A part of the arm without an outline around the joint that connects it.</summary>
    /// <param name="open">Pixels around the joint without an outline.</param>
    static void Part(SKCanvas g, SKPath part, SKColor c, SKPoint joint, float open)
    {
        using (var hole = Brushwork.OvalPath(joint.X, joint.Y, open, open))
        {
            g.Save();
            g.ClipPath(hole, SKClipOperation.Difference, true);
            using var ink = Brushwork.Pen(Ink.Mix(Ink.Black, c.Dark(.7f), .35f), Line);
            g.DrawPath(part, ink);
            g.Restore();
        }
        g.Shape(part, c, 0, 5);
    }

    /// <summary>The pattern of the robe, turned so that it runs along the sleeve.</summary>
    static void Cloth(SKCanvas g, Look k, SKPath sleeve, Bone bone) => g.Inside(sleeve, () =>
    {
        g.Translate(bone.From.X, bone.From.Y);
        g.RotateDegrees(bone.Turn - 90);
        g.Translate(-181, -330);
        Robe.Weave(g, k, new(120, 290, 245, 500));
    });

    /// <summary>A band around the arm, from `up` pixels above the bone to `low` below it.</summary>
    /// <param name="at">Pixels from the start of the bone.</param>
    static void Ring(SKCanvas g, Bone bone, float at, float up, float low, SKColor c, float width)
    {
        SKPoint top = bone.At(at, -up), middle = bone.At(at + 7, (low - up) / 2), bottom = bone.At(at, low);
        g.Band($"M{top}Q{middle} {bottom}", c, width, false);
    }

    /// <summary>The line from joint to joint, around which cloth or skin is drawn. Positive distances lie on its lower side.</summary>
    readonly struct Bone
    {
        /// <summary>Direction of the bone, as a step of length 1.</summary>
        readonly float dx, dy;
        /// <summary>1 if the lower side is at the right, seen along the bone, else -1.</summary>
        readonly float low;

        public Bone(SKPoint from, SKPoint to)
        {
            From = from;
            Length = MathF.Max(1, SKPoint.Distance(from, to));
            dx = (to.X - from.X) / Length;
            dy = (to.Y - from.Y) / Length;
            low = dx > 0 ? 1 : -1;
        }

        public SKPoint From { get; }
        public float Length { get; }
        /// <summary>How steeply the bone leads down: 1 for straight down, -1 for straight up.</summary>
        public float Down => dy;
        /// <summary>How far the bone leads to the right: 1 for level to the right, -1 for level to the left.</summary>
        public float Across => dx;
        /// <summary>Degrees by which the bone is turned from level to the right.</summary>
        public float Turn => MathF.Atan2(dy, dx) * 180 / MathF.PI;

        /// <summary>The point so many pixels along the bone and aside from it.</summary>
        public SKPoint At(float along, float aside) => new(From.X + dx * along - dy * aside * low, From.Y + dy * along + dx * aside * low);

        /// <summary>
        /// A tube along the bone. Start and end are shares of the bone's length, first and last half the width there. The lower side
        /// may hang down at the end.
        /// </summary>
        /// <param name="muscle">Pixels by which the tube is wider in its middle.</param>
        /// <param name="hang">Pixels from the bone to the lower side's end, if more than half the width.</param>
        /// <param name="isRound">Whether the end is round. The start always is.</param>
        public SKPath Tube(float start, float end, float first, float last, float muscle = 0, float hang = 0, bool isRound = false)
        {
            float a = start * Length, b = end * Length, low = MathF.Max(last, hang);
            // Curves bulge beyond the start and the end by so many pixels.
            float beforeStart = a - first * 1.3f, beyondEnd = b + (isRound ? last * 1.3f : 4);
            SKPoint topStart = At(a, -first), topMiddle = At((a + b) / 2, -((first + last) / 2 + muscle)), topEnd = At(b, -last);
            SKPoint lowStart = At(a, first), lowMiddle = At(a + (b - a) * .6f, (first + low) / 2 + muscle - (low - last) * .12f), lowEnd = At(b, low);
            return ((PathData)($"M{topStart}Q{topMiddle} {topEnd}C{At(beyondEnd, -last)} {At(beyondEnd, low)} {lowEnd}"
                + $"Q{lowMiddle} {lowStart}C{At(beforeStart, first)} {At(beforeStart, -first)} {topStart}Z")).ToPath();
        }

        /// <summary>The opening of a sleeve: an oval across the bone, from up above it to low below it, and deep to either side.</summary>
        public SKPath Mouth(float at, float up, float low, float deep)
        {
            SKPoint a = At(at, -up), b = At(at + deep, (low - up) / 2), c = At(at, low), d = At(at - deep, (low - up) / 2);
            return ((PathData)$"M{a}Q{b} {c}Q{d} {a}Z").ToPath();
        }
    }
}
