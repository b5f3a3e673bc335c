using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>
/// Draws the body of a person on the map, seen from any side, from what is farthest from the viewer to what is nearest. An arm or
/// leg is -1 for the one on the left of the picture, and 1 for the one on the right.
/// </summary>
sealed class FieldBody
{
    /// <summary>How far bent people lean: pixels forward for each pixel of height.</summary>
    const float Stoop = .42f;
    /// <summary>Factor on the height of bent people.</summary>
    const float Sunk = .86f;
    /// <summary>Degrees by which people lean forward while they walk.</summary>
    const float Haste = 6;
    /// <summary>Pixels by which a sitting body is lower than a standing one.</summary>
    const float Seat = 8;

    readonly SKCanvas g;
    readonly Look look;
    readonly FieldTask task;
    /// <summary>Swing of legs and arms from -1 to 1; see `FieldActor.Draw`.</summary>
    readonly float step;
    readonly bool blinks;
    readonly View view;
    readonly Manner manner;
    readonly Stature build;
    readonly Gear tool;
    /// <summary>Where the person looks: side is 1 for right and -1 for left, front is 1 for towards the viewer and -1 for away.</summary>
    readonly float side, front;
    /// <summary>How much of the body's breadth and of its depth is seen, from 0 to 1.</summary>
    readonly float broad, thin;
    /// <summary>True when the face is seen.</summary>
    readonly bool seesFace;
    /// <summary>True when the body is seen rather from the side.</summary>
    readonly bool isSideways;
    /// <summary>True when the hands are busy with plants or stones, so that they hold nothing else.</summary>
    readonly bool isAtWork;
    /// <summary>Pixels by which the body is lower than a standing one.</summary>
    readonly float low;
    /// <summary>How far the legs are apart, from -1 to 1.</summary>
    readonly float stride;
    /// <summary>The arm and leg that are farther from the viewer, -1 or 1. The near arm holds the tool.</summary>
    readonly int far;

    public FieldBody(SKCanvas g, Look look, float yaw, float step, FieldTask task, bool blinks)
    {
        (this.g, this.look, this.task, this.step, this.blinks) = (g, look, task, step, blinks);
        view = new(yaw);
        manner = Manner.Of(Bearing.Of(look));
        build = Stature.Of(look.Build);
        tool = Gear.Of(look.Tool);
        (side, front) = (view.Side, view.Front);
        (broad, thin) = (MathF.Abs(front), MathF.Abs(side));
        seesFace = front >= -.01f;
        isSideways = thin > .3f;
        isAtWork = task is FieldTask.Collect or FieldTask.Mine;
        low = task switch
        {
            FieldTask.Walk => -(3.5f + 3.5f * manner.Spring) * MathF.Abs(step),
            FieldTask.Stand => step * 1.5f,
            FieldTask.Sit => Seat + step * 1.2f,
            FieldTask.Jump => 0,
            FieldTask.Collect => 9 - step * 4,
            _ => 2,
        };
        stride = task switch { FieldTask.Walk => step, FieldTask.Jump => .8f, _ => 0 };
        far = side >= 0 ? -1 : 1;
    }

    int[] FarFirst => [far, -far];

    public void Draw()
    {
        g.Save();
        g.Scale(build.Wide, build.Tall);
        if (seesFace)
        {
            g.Save();
            Bow();
            ThingsOnBack();
            g.Restore();
        }
        if (task != FieldTask.Sit) foreach (int leg in FarFirst) WalkingLeg(leg);

        g.Translate(0, low);
        float forward = task == FieldTask.Walk ? side * (Haste + manner.Stoop * .4f) : 0;
        g.RotateDegrees(stride * (4 * broad + 1.5f) + forward);
        Bow();
        if (seesFace) LongHair();
        if (isSideways) Arm(far);
        if (task == FieldTask.Sit) Seated();
        else FieldDress.Draw(g, look, view, stride);
        if (!isSideways) Arm(far);
        if (!isAtWork && tool.Carry == Carry.Across) Unstretched(0, -50, () => g.At(0, 0, () => tool.Draw(new(g)), .8f), MathF.Max(.75f, broad));

        bool isOverhead = task == FieldTask.Mine && front > -.5f;   // otherwise the head would hide the tool
        if (!isOverhead) Arm(-far);
        if (!seesFace) ThingsOnBack();
        Head(() => ChibiHead.Draw(g, look, view.Degrees, drag: Drag, blinks: blinks));
        if (isOverhead) Arm(-far);
        if (!seesFace) LongHair();
        g.Restore();
    }

    // ---- places ----

    /// <summary>Bent people lean from the hips in the direction they face, and are shorter.</summary>
    void Bow()
    {
        if (!look.Bent) return;
        g.Translate(0, -20);
        g.Skew(-side * Stoop, 0);
        g.Scale(1, Sunk);
        g.Translate(0, 20);
    }

    /// <summary>Draws something that neither the bow nor the build distorts, as heads and things.</summary>
    /// <param name="narrow">Factor on its width, for things that are seen from the side.</param>
    void Unstretched(float x, float y, Action draw, float narrow = 1)
    {
        g.Save();
        g.Translate(x, y);
        if (look.Bent)
        {
            g.Scale(1, 1 / Sunk);
            g.Skew(side * Stoop, 0);
        }
        g.Scale(narrow / build.Wide, 1 / build.Tall);
        draw();
        g.Restore();
    }

    // ---- head and back ----

    /// <summary>Offset by which the hair trails behind.</summary>
    SKPoint Drag => new(-stride * 5 * broad - side * 4 * MathF.Abs(stride), -4 * MathF.Abs(stride));

    void LongHair() => Head(() => ChibiHair.Long(g, look, view.Degrees, Drag));

    /// <summary>Draws something at the place of the head.</summary>
    void Head(Action draw) => Unstretched(side * (isAtWork ? 7 : 2) + (look.Bent ? side * 3 : 0), (isAtWork ? -52 : -55) + (look.Bent ? 3 : 0),
        () => g.At(0, -22 * build.Head, draw, build.Head));

    void ThingsOnBack()
    {
        if (look.Back != Tool.None) Unstretched(-side * 19, -38, () => Gear.Of(look.Back).Draw(new(g, 2.8f)), .72f + .28f * broad);
        if (tool.Carry != Carry.Back || look.Tool == Tool.None || isAtWork) return;
        float turn = front >= 0 ? 118 - side * 18 : 62 - side * 18;
        Unstretched(-side * 13, -42 + low, () => g.At(0, 0, () =>
        {
            g.Translate(-tool.Middle, 0);
            tool.Draw(new(g, 3, turn));
        }, .82f, turn));
    }

    // ---- legs ----

    /// <summary>A leg while walking. The heel of the hind foot comes up.</summary>
    void WalkingLeg(int leg)
    {
        float ahead = leg * stride;
        float x = leg * 7.5f * (broad * .8f + .2f) + leg * stride * 15 * side, y = -MathF.Max(0, ahead) * (5 + 7 * broad);
        g.Save();
        g.RotateDegrees(-ahead * side * 20, x, y - 20);
        g.Shape($"M{x - 5} {y - 22}H{x + 5}L{x + 5.5f} {y - 4}H{x - 5.5f}Z", BattleDress.Trousers(look).Dark(.15f), 2.8f, 1.5f);
        g.Shape($"M{x - 5.6f} {y - 9}H{x + 5.6f}L{x + 6 + MathF.Max(0, side) * 3.5f} {y}Q{x} {y + 2.6f} {x - 6 + MathF.Min(0, side) * 3.5f} {y}Z",
            BattleDress.Shoes(look, leg < 0), 2.8f, 1.5f);
        g.Restore();
    }

    /// <summary>The clothes of a sitting person, the stool and the legs before it.</summary>
    void Seated()
    {
        g.Save();
        g.ClipRect(new(-60, -90, 60, -16));   // the hem lies on the stool
        FieldDress.Draw(g, look, view, stride);
        g.Restore();
        Stool();
        if (front <= -.5f) return;
        foreach (int leg in FarFirst) SittingLeg(leg);
    }

    void Stool()
    {
        foreach (int x in (int[])[-12, 12]) g.Line($"M{x * .8f} -14L{x} {-Seat}", Ink.Black, 7.6f);
        foreach (int x in (int[])[-12, 12]) g.Line($"M{x * .8f} -14L{x} {-Seat}", Ink.Hex("#8A5A3A"), 3.6f);
        g.Shape("M-20 -19Q0 -24 20 -19V-14Q0 -9 -20 -14Z", look.Robe.Dark(.12f), 2.8f, 2);
    }

    /// <summary>Leg of a sitting figure: thigh forward, shin down, foot on the ground.</summary>
    void SittingLeg(int leg)
    {
        float knee = leg * 10 * broad + side * 17, foot = -Seat + 2 + front * 4;
        g.Shape($"M{knee - 5.4f} {foot - 7}H{knee + 5.4f}L{knee + 6 + MathF.Max(0, side) * 5} {foot}"
            + $"Q{knee} {foot + 2.6f} {knee - 6 + MathF.Min(0, side) * 5} {foot}Z",
            BattleDress.Shoes(look, leg < 0), 2.8f, 1.5f);
        SKColor cloth = look.Cut is Cut.Jacket or Cut.Open ? BattleDress.Trousers(look).Dark(.1f) : look.Robe.Dark(leg == far ? .14f : 0);
        g.Limb($"M{leg * 6 * broad + side * 2} -25Q{knee} -30 {knee} {foot - 8}", 14, 10, cloth, 2);
    }

    // ---- arms ----

    /// <summary>An arm with what it holds. It is drawn hanging down from the shoulder, and turned.</summary>
    void Arm(int arm)
    {
        bool isNear = arm == -far;
        float lifted = (step + 1) / 2, reach = arm * stride * front * 4.5f, swing = Swing(arm, lifted);
        g.At(arm * (14.5f * broad + 2 * thin), -49, () =>
        {
            if (task == FieldTask.Mine && isNear)
            {
                float turn = isSideways ? 90 - 50 * MathF.Sign(side) : (lifted > .5f ? -90 : 90) - swing;
                g.At(0, 26, () => Pickaxe(g), turn: turn);
            }
            if (task == FieldTask.Collect && isNear && lifted > .5f) g.At(0, 30, () => Sprig(g), turn: -swing);
            // Bowls and jars are drawn over the sleeve.
            bool isAtop = Gear.Of(isNear ? look.Tool : look.Off).Hold is Hold.Palm or Hold.Hug;
            if (!isAtWork && !isAtop) Held(arm, swing, reach);
            g.Oval(0, 26 + reach, 4.4f, 4.4f, look.Skin, 2.6f, 1);
            float half = look.BareArms ? 5 : 7.6f;   // half the width at the wrist
            g.Shape($"M-5 -2Q0 -7 5 -2L{half} {23 + reach}Q0 {26 + reach} {-half} {23 + reach}Z", look.BareArms ? look.Skin : look.Robe, 3, 2.4f);
            bool hasOverSleeves = look.Over == Over.Sleeves;
            g.Line($"M-6 {21.5f + reach}h12", hasOverSleeves ? Ink.Hex("#3A4656") : look.Trim, hasOverSleeves ? 8 : 3);
            if (isAtWork || !isAtop) return;
            Held(arm, swing, reach);
            g.Oval(0, 28 + reach, 4, 4, look.Skin, 2.6f, 1);
        }, turn: swing);
    }

    /// <summary>Degrees by which an arm is turned from hanging down.</summary>
    /// <param name="lifted">How far the hands are up while they work, from 0 to 1.</param>
    float Swing(int arm, float lifted)
    {
        bool holdsStaff = !isAtWork && arm == -far && tool.Carry == Carry.Staff;
        if (holdsStaff) return -side * 42 - arm * 16 * broad;
        int ahead = MathF.Sign(side);
        return task switch
        {
            FieldTask.Sit => isSideways ? -34 * ahead : -arm * 9,
            FieldTask.Walk or FieldTask.Stand => arm * stride * side * 40 - arm * (13 + 7 * MathF.Abs(stride)) * broad,
            FieldTask.Jump => isSideways ? arm * side * 70 * step : -arm * (13 + 80 * step),
            FieldTask.Collect => isSideways ? -(34 + step * 12) * ahead : arm * (18 + step * 10),
            // from the front, both hands meet over the head
            _ => isSideways ? -(40 + lifted * 78) * ahead : arm * (25 + lifted * 125),
        };
    }

    /// <summary>The thing in a hand, if it isn't carried elsewhere.</summary>
    void Held(int arm, float swing, float reach)
    {
        var (kind, thing) = arm == -far ? (look.Tool, tool) : (look.Off, Gear.Of(look.Off));
        if (kind == Tool.None || thing.Carry is Carry.Back or Carry.Across) return;
        // The thing points aside when the person faces the viewer, and forward when seen from the side.
        bool pointsLeft = side + arm * broad * .55f < 0;
        // A staff stands beside the head, so that its end is always in sight.
        bool isStaff = thing.Carry == Carry.Staff;
        float narrow = isStaff ? 1 : MathF.Max(.62f, thin + broad * .45f), turn = isStaff ? -72 : -24;
        g.Save();
        g.Translate(0, 26 + reach);
        g.RotateDegrees(-swing);
        g.Scale((pointsLeft ? -1 : 1) * .8f * narrow / build.Wide, .8f / build.Tall);
        g.RotateDegrees(turn);
        if (isStaff) g.Translate(9, 0);
        thing.Draw(new(g, 3, turn));
        g.Restore();
    }

    /// <summary>The plant that was just pulled out, with a bit of earth.</summary>
    static void Sprig(SKCanvas g)
    {
        g.Line("M0 8V-8", Ink.Moss.Dark(.3f), 3);
        g.Shape("M0 -4Q-13 -6 -12 -16Q-1 -16 0 -4ZM0 -4Q13 -6 12 -16Q1 -16 0 -4Z", Ink.Hex("#8DBB57"), 2.6f, 1.5f);
        g.Oval(0, 8, 4.6f, 3.6f, Ink.Hex("#8A6A44"), 2.4f, 1);
    }

    static void Pickaxe(SKCanvas g)
    {
        g.Shape("M-8 -2H34V2H-8Z", Ink.Hex("#A5703F"), 2.6f, 1);
        g.Shape("M29 -17Q38 0 29 17Q34 0 29 -17Z", Ink.Hex("#B9C4C8"), 4, 1);
    }
}
