using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Draws the body of a fighter in one pose, with all that it wears and holds, from the farthest part to the nearest. The near side is
/// that of the weapon, F in names; the far side is B.
/// </summary>
sealed class BattleBody
{
    /// <summary>Width of the lines of held things.</summary>
    const float ThingLine = 2.8f;

    readonly SKCanvas g;
    readonly Look look;
    readonly Stature build;
    readonly Gear weapon;
    readonly Skeleton body;
    readonly Pose pose;
    readonly Mood mood;
    /// <summary>Offset by which hair, sash and hem trail behind.</summary>
    readonly SKPoint drag;
    /// <summary>What the hand of the weapon holds; null for nothing, as after a throw.</summary>
    readonly Action<Pencil>? held;
    /// <summary>How far the body lies on the ground, from 0 to 1.</summary>
    readonly float lying;
    /// <summary>How far the body has sunk into its vat, from 0 to 1.</summary>
    readonly float sunk;
    /// <summary>True when the far hand holds the weapon too.</summary>
    readonly bool isTwoHanded;

    public BattleBody(SKCanvas g, Look look, Pose pose, SKPoint drag, Mood mood, Flight? thrown)
    {
        (this.g, this.look, this.mood) = (g, look, mood);
        build = Stature.Of(look.Build);
        weapon = Gear.Of(look.Tool);
        held = thrown == null ? weapon.Draw : thrown.Missile.InHand;
        lying = MathF.Abs(pose.Tilt);
        isTwoHanded = weapon.Second != 0 && lying < .3f;
        // A person in a vat doesn't bend forward but sinks into it, except while striking.
        sunk = look.Over == Over.Vat && mood != Mood.Angry ? Math.Clamp((pose.Lean - 14) / 30, 0, 1) : 0;
        body = new(pose with { Lean = pose.Lean * (1 - sunk) }, look, isTwoHanded ? weapon.Second : 0);
        this.pose = body.Pose;
        // Lying on the ground, cloth and hair don't hang down.
        this.drag = new(drag.X + (20 - drag.X) * lying, drag.Y * (1 - lying));
    }

    public void Draw()
    {
        // A weapon that points backwards rests on the shoulder: large ones are drawn behind the whole body, others behind the head.
        float backwards = -MathF.Cos(pose.Blade * MathF.PI / 180) - .1f;
        bool isShouldered = backwards > 0 && look.Tool != Tool.None, isBehindBody = isShouldered && weapon.Hold == Hold.Behind;
        bool hasSkirt = look.Over != Over.Vat;

        g.Save();
        Place();
        if (look.Back != Tool.None) Burden();
        Head(() => ChibiHair.Long(g, look, BattleActor.Sight, drag));
        BattleDress.Behind(g, look, body.Neck, drag);
        // upright, so that it rises above the body
        if (isBehindBody) Thing(weapon.Draw, body.HandF, 50 * MathF.Min(1, backwards / .8f) - pose.Blade);
        if (look.Off != Tool.None) Thing(Gear.Of(look.Off).Draw, body.HandB, -pose.Blade * .3f);
        if (sunk == 0) Arm(body.ElbowB, body.HandB, .3f, !isTwoHanded);

        Leg(body.KneeB, body.FootB, pose.HipB + pose.KneeB, .25f, true);
        if (hasSkirt) Skirt(body.KneeB, -8 + drag.X * .5f, .22f);
        Leg(body.KneeF, body.FootF, pose.HipF + pose.KneeF, 0, false);
        if (hasSkirt) Skirt(body.KneeF, -3 + drag.X * .35f, 0);

        if (sunk > 0) Face();   // behind the wall of the vat, which Torso draws
        g.At(body.Hip.X, body.Hip.Y, () => BattleDress.Torso(g, look, drag), turn: pose.Lean);
        if (isShouldered && !isBehindBody && held != null) Thing(held, body.HandF, -pose.Blade);
        if (sunk == 0)
        {
            bool isRaised = pose.ArmF > 120;   // a raised arm passes behind the head
            if (!isRaised) Face();
            WeaponArm(!isShouldered);
            if (isRaised) Face();
        }
        g.Restore();
    }

    /// <summary>Moves the canvas to where the body is, and turns and stretches it.</summary>
    void Place()
    {
        g.Translate(pose.Advance, -pose.Rise);
        if (pose.Turn != 0)
        {
            g.Translate(0, -27 * lying - 118 * build.Tall * pose.Over);
            g.RotateDegrees(pose.Turn);
            g.Translate(0, 8 * lying);
        }
        g.Scale(build.Wide, build.Tall);
        g.Translate(0, body.Ground);
        // The vat stays on the ground when its owner crouches.
        if (look.Over == Over.Vat) g.Translate(0, -MathF.Max(0, 34 + body.Hip.Y + body.Ground));
    }

    /// <summary>Draws something that the build doesn't stretch, as heads and things.</summary>
    void Unstretched(SKPoint at, Action draw, float scale, float turn)
    {
        g.Save();
        g.Translate(at.X, at.Y);
        g.Scale(1 / build.Wide, 1 / build.Tall);
        g.RotateDegrees(turn);
        g.Scale(scale, scale);
        draw();
        g.Restore();
    }

    /// <summary>Draws something at the place of the head.</summary>
    void Head(Action draw) =>
        Unstretched(new(body.Neck.X + 3, body.Neck.Y + 2), () => g.At(0, -22 * build.Head + 54 * sunk, draw), .92f * build.Head, pose.Lean * .35f);

    void Face() => Head(() => ChibiHead.Draw(g, look, BattleActor.Sight, mood, drag));

    void Thing(Action<Pencil> draw, SKPoint hand, float turn) =>
        Unstretched(hand, () => draw(new(g, ThingLine, turn)), MathF.Max(.8f, build.Tall), turn);

    /// <summary>Draws what is carried on the back.</summary>
    void Burden()
    {
        SKPoint back = Skeleton.Joint(body.Hip, 180 - pose.Lean, 24);
        Unstretched(back, () => g.At(-19, 0, () => Gear.Of(look.Back).Draw(new(g, ThingLine, -6)), 1, -6), 1, pose.Lean);
    }

    /// <summary>Draws the near arm, over the weapon that it holds.</summary>
    void WeaponArm(bool withWeapon)
    {
        if (withWeapon && held != null) Thing(held, body.HandF, -pose.Blade);
        if (isTwoHanded) g.Oval(body.HandB.X, body.HandB.Y, 5, 5, look.Skin, 3, 1.5f);
        Arm(body.ElbowF, body.HandF, 0, true);
    }

    /// <param name="angle">Degrees by which the lower leg swings forward.</param>
    /// <param name="dim">How much darker the leg is, from 0 to 1.</param>
    void Leg(SKPoint knee, SKPoint foot, float angle, float dim, bool isLeft)
    {
        Limb(body.Hip, knee, foot, 9, 7.6f, 5.8f, BattleDress.Trousers(look).Dark(dim));
        g.At(foot.X, foot.Y, () => g.Shape("M-6 -11H6L7 -4L15 0Q16 4 13 4H-6Z", BattleDress.Shoes(look, isLeft), 3, 2), turn: -angle * .35f);
    }

    /// <summary>Draws the part of the robe that covers a thigh.</summary>
    /// <param name="back">Offset of the hem's rear corner.</param>
    /// <param name="dim">How much darker the cloth is, from 0 to 1.</param>
    void Skirt(SKPoint knee, float back, float dim)
    {
        SKPoint hip = body.Hip;
        // Working clothes end above the knee.
        float length = look.Cut is Cut.Jacket or Cut.Open ? .42f : 1;
        var hem = new SKPoint(hip.X + (knee.X - hip.X) * length, hip.Y + (knee.Y - hip.Y) * length);
        using var cloth = ((PathData)($"M{hip.X - 11} {hip.Y - 6}H{hip.X + 11}"
            + $"Q{(hip.X + hem.X) / 2 + 16} {(hip.Y + hem.Y) / 2} {hem.X + 12} {hem.Y + 11}"
            + $"Q{hem.X} {hem.Y + 17} {hem.X - 13 + back} {hem.Y + 12 + drag.Y * .3f}"
            + $"Q{hip.X - 14 + back} {hip.Y + 14} {hip.X - 11} {hip.Y - 6}Z")).ToPath();
        g.Shape(cloth, look.Robe.Dark(dim), 3.4f, 4);
        g.Inside(cloth, () =>
        {
            if (look.Over is Over.Apron or Over.Waiter && dim == 0)
                g.Fill($"M{hip.X} {hip.Y - 8}H{hip.X + 26}L{hem.X + 26} {hem.Y + 6}L{hem.X - 2} {hem.Y + 9}Z", BattleDress.Apron(look));
            g.Line($"M{hem.X + 14} {hem.Y + 8}Q{hem.X} {hem.Y + 14} {hem.X - 15 + back} {hem.Y + 9 + drag.Y * .3f}", look.Trim.Dark(dim), 4.6f);
        });
    }

    /// <param name="dim">How much darker the arm is, from 0 to 1.</param>
    /// <param name="withHand">False for a hand that is drawn later, over the weapon.</param>
    void Arm(SKPoint elbow, SKPoint hand, float dim, bool withHand)
    {
        float length = MathF.Max(1, SKPoint.Distance(elbow, hand)), dx = (hand.X - elbow.X) / length, dy = (hand.Y - elbow.Y) / length;
        SKColor trim = look.Trim.Dark(dim);
        if (withHand) g.Oval(hand.X, hand.Y, 5.4f, 5.4f, look.Skin, 3, 1.5f);
        if (look.BareArms)
        {
            Limb(body.Shoulder, elbow, FromElbow(14), 7.6f, 7, 5.6f, look.Skin.Dark(dim * .6f));
            Cuff(9, 5.4f, 4.6f);
            return;
        }
        bool isGuarded = look.Over is Over.Sleeves or Over.Armour or Over.Padding;
        Limb(body.Shoulder, elbow, FromElbow(13), 7.5f, 7.5f, isGuarded ? 7 : 9.4f, look.Robe.Dark(dim));
        if (isGuarded) Limb(FromElbow(2), FromElbow(7), FromElbow(14), 7.4f, 7, 6.4f, look.ForearmGuards.Dark(dim));
        else Cuff(15, 7.6f, 3.4f);

        SKPoint FromElbow(float distance) => new(elbow.X + dx * distance, elbow.Y + dy * distance);

        // A line across the forearm, `half` to either side.
        void Cuff(float distance, float half, float width)
        {
            SKPoint at = FromElbow(distance);
            g.Line($"M{at.X - dy * half} {at.Y + dx * half}L{at.X + dy * half} {at.Y - dx * half}", trim, width);
        }
    }

    /// <summary>
    /// Draws a limb as two tapering tubes. All parts run the same way round and are filled after their lines, so that no line crosses
    /// the joint.
    /// </summary>
    /// <param name="top">Half the width at the start; middle and end are those at the joint and at the end.</param>
    void Limb(SKPoint from, SKPoint joint, SKPoint to, float top, float middle, float end, SKColor color)
    {
        using var parts = new SKPathBuilder();
        Tube(from, joint, top, middle);
        Tube(joint, to, middle, end);
        using var limb = parts.Detach();
        g.Shape(limb, color, 3.4f, 2.6f);

        void Tube(SKPoint a, SKPoint b, float halfA, float halfB)
        {
            float dx = b.X - a.X, dy = b.Y - a.Y, length = MathF.Max(.1f, MathF.Sqrt(dx * dx + dy * dy));
            dx /= length;
            dy /= length;
            parts.AddPoly(
                [
                    new(a.X + dy * halfA, a.Y - dx * halfA), new(b.X + dy * halfB, b.Y - dx * halfB),
                    new(b.X - dy * halfB, b.Y + dx * halfB), new(a.X - dy * halfA, a.Y + dx * halfA),
                ], true);
            parts.AddCircle(a.X, a.Y, halfA);
            parts.AddCircle(b.X, b.Y, halfB * .96f);
        }
    }
}
