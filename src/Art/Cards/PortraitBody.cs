using SkiaSharp;

namespace Qelmarch.Art;

/// <summary>Draws the body of a portrait in one posture, from what is farthest from the viewer to what is nearest.</summary>
sealed class PortraitBody
{
    /// <summary>Column of the middle of the body on the sheet.</summary>
    public const float Middle = 181;
    /// <summary>Row of the collar on the sheet.</summary>
    const float Collar = 262;
    /// <summary>Width of the lines of things, however large they are drawn.</summary>
    const float ThingLine = 3.8f;
    /// <summary>Factor on the size of hands.</summary>
    const float HandSize = 1.12f;

    /// <summary>An arm's place on the sheet, and what it holds, with the factor on its size.</summary>
    readonly record struct Limb(SKPoint Shoulder, SKPoint Elbow, SKPoint Hand, Gear? Gear, float Size);

    readonly SKCanvas g;
    readonly Look look;
    readonly Mood mood;
    readonly Posture posture;
    readonly Gear tool;
    /// <summary>Factor by which the build widens the body.</summary>
    readonly float wide;
    /// <summary>Degrees by which the hair falls to the side when the head nods.</summary>
    readonly float fall;
    /// <summary>Where the upright chest and head lie in this posture.</summary>
    readonly SKMatrix chest, head;
    /// <summary>The arm that holds the tool, and the other one.</summary>
    readonly Limb main, other;
    /// <summary>1 if the arm that holds the tool is on the right of the sheet, else -1.</summary>
    readonly int side;

    public PortraitBody(SKCanvas g, Look look, Mood mood, Posture posture)
    {
        (this.g, this.look, this.mood, this.posture) = (g, look, mood, posture);
        tool = Gear.Of(look.Tool);
        wide = look.Build switch
        {
            Build.Slim => .88f,
            Build.Stout => 1.13f,
            Build.Child => .78f,
            Build.Short => .93f,
            Build.Giant => 1.24f,
            _ => 1,
        };
        bool isLeft = look.Facing == Facing.Left;
        float bows = mood switch { Mood.Sleepy => 8, Mood.Sad or Mood.Crying => 6, Mood.Angry => 3, Mood.Happy or Mood.Surprised => -4, _ => 0 };
        float nod = posture.Nod + (isLeft ? -bows : bows);
        fall = isLeft ? -nod : nod;
        chest = Chest();
        head = HeadAt(nod);
        side = posture.Main.ElbowX > posture.Other.ElbowX ? 1 : -1;
        main = Place(posture.Main, side, look.Tool, true);
        other = Place(posture.Other, -side, look.Off, false);
        // Threads between spread fingers are drawn in both hands.
        if (tool.Hold == Hold.Spread && posture.Other.Palm == Palm.Spread) other = other with { Gear = tool, Size = main.Size };
    }

    public void Draw()
    {
        g.Save();
        g.Translate(posture.At.X, posture.At.Y);
        ThingsBehind();
        OnChest(() => OuterWear.Behind(g, look));
        if (!posture.Away) OnHead(() => HairArt.Behind(g, look, fall));
        Clothes();
        if (posture.Away) OnHead(() => HairArt.Behind(g, look, fall));
        if (Holds(Hold.Yoke)) Yoke();
        if (Holds(Hold.Hug)) Thing(tool, posture.Hugged.X, posture.Hugged.Y, 0, tool.Size);
        OnHead(() =>
        {
            FaceArt.Draw(g, look.IsShared ? look with { Female = false } : look, mood);
            HairArt.Front(g, look, fall);
            HatArt.Draw(g, look);
        });
        if (look.Over == Over.Vat) Vat();
        else Front();
        g.Restore();
    }

    bool Holds(Hold hold) => look.Tool != Tool.None && tool.Hold == hold;

    // ---- places ----

    /// <summary>How the chest lies on the sheet: the farther shoulder is smaller and higher.</summary>
    SKMatrix Chest()
    {
        const float Hips = 520, Higher = 12, Far = .0007f, Bulge = .06f;
        SKMatrix upright = SKMatrix.CreateTranslation(Middle, Hips).PreConcat(SKMatrix.CreateRotationDegrees(posture.Lean))
            .PreConcat(SKMatrix.CreateScale(wide, 1)).PreConcat(SKMatrix.CreateSkew(0, MathF.Tan(posture.Shoulders * MathF.PI / 180)))
            .PreConcat(SKMatrix.CreateTranslation(-Middle, -Hips - Higher));
        if (look.Facing == Facing.Front || look.Over == Over.Vat) return upright;
        int near = look.Facing == Facing.Right ? 1 : -1;
        return upright.PreConcat(SKMatrix.CreateTranslation(Middle, 290)).PreConcat(new(1, near * Bulge, 0, 0, 1, 0, near * Far, 0, 1))
            .PreConcat(SKMatrix.CreateTranslation(-Middle, -290));
    }

    SKMatrix HeadAt(float nod)
    {
        SKPoint neck = chest.MapPoint(Middle, Collar + 16);
        float sunk = look.Build == Build.Child ? 12 : 0;
        if (look.Bent) sunk = 20;
        return SKMatrix.CreateTranslation(neck.X + posture.Head.X, neck.Y + posture.Head.Y + sunk).PreConcat(SKMatrix.CreateRotationDegrees(nod))
            .PreConcat(SKMatrix.CreateScale(look.Facing == Facing.Left ? -posture.Near : posture.Near, posture.Near))
            .PreConcat(SKMatrix.CreateTranslation(-Middle, -Collar));
    }

    /// <param name="side">1 for the arm on the right of the sheet, -1 for the one on the left.</param>
    Limb Place(Arm arm, int side, Tool thing, bool isMain)
    {
        Gear gear = Gear.Of(thing);
        // Things behind the body or on the neck are in no hand, and the body draws what both arms hug.
        bool isHeld = thing != Tool.None && gear.Hold is not (Hold.Behind or Hold.Yoke) && (gear.Hold != Hold.Hug || !isMain);
        float size = (isHeld ? gear.Size : 1) * (isMain ? posture.Tool : 1);

        SKPoint hand = arm.AtFace ? head.MapPoint(arm.X, arm.Y) : Spread(arm.X, arm.Y);
        if (arm is { AtFace: true, Palm: Palm.Grip } && isHeld)
        {
            // The place at the face is that of the tool's far end.
            float reach = gear.Reach * .63f * size, turn = arm.Turn * MathF.PI / 180;
            hand = new(hand.X - MathF.Cos(turn) * reach, hand.Y - MathF.Sin(turn) * reach);
        }
        SKPoint shoulder = new(Middle + side * (look.Female ? 58 : 67), look.Female ? 336 : 334);
        if (posture.Away && isMain) shoulder = new(Middle + side * 44, 312);
        return new(chest.MapPoint(shoulder), Spread(arm.ElbowX, arm.ElbowY), hand, isHeld ? gear : null, size);

        // Elbows and hands of broad people are farther apart.
        SKPoint Spread(float x, float y) => new(Middle + (x - Middle) * (1 + (wide - 1) * .7f), y);
    }

    void OnChest(Action draw) => Within(chest, draw);
    void OnHead(Action draw) => Within(head, draw);

    void Within(SKMatrix place, Action draw)
    {
        g.Save();
        g.Concat(place);
        draw();
        g.Restore();
    }

    // ---- things ----

    void Thing(Gear gear, float x, float y, float turn, float size) =>
        g.At(x, y, () => gear.Draw(new(g, ThingLine / size, turn)), size, turn);

    /// <summary>The thing on the back and a tool that towers behind the body.</summary>
    void ThingsBehind()
    {
        if (look.Back != Tool.None)
        {
            Gear burden = Gear.Of(look.Back);
            if (burden.Hold == Hold.Behind) Towering(burden, 0);
            else if (side > 0) Thing(burden, 82, 282, -8, burden.Size);   // looks over the shoulder that the tool leaves free
            else Thing(burden, 276, 282, 8, burden.Size);
        }
        if (Holds(Hold.Behind)) Towering(tool, posture.Main.Y < Collar ? 74 : 0);
    }

    /// <param name="up">Pixels by which raised hands lift the thing.</param>
    void Towering(Gear gear, float up) => Thing(gear, 184, 196 - up + gear.Middle * gear.Size, -90, gear.Size);

    /// <summary>The two ends of a yoke. Its middle passes behind the neck.</summary>
    void Yoke()
    {
        foreach (int x in (int[])[-40, 246])
        {
            g.Save();
            g.ClipRect(new(x, 0, x + 156, 600));
            Thing(tool, Middle, 286, 0, tool.Size);
            g.Restore();
        }
    }

    // ---- body ----

    void Clothes()
    {
        using SKPath robe = Robe.Outline(look);
        OnChest(() => Robe.Body(g, look, robe));
        if (look.Over != Over.Vat)
        {
            ArmArt.Upper(g, look, main.Shoulder, main.Elbow);
            ArmArt.Upper(g, look, other.Shoulder, other.Elbow);
        }
        OnChest(() =>
        {
            if (posture.Away) Robe.Nape(g, look, robe, posture.Head.X * .8f);
            else Robe.Collar(g, look, robe, posture.Head.X * .8f);
            if (look.Back != Tool.None) g.Inside(robe, Strap);
            if (!posture.Away) OuterWear.Front(g, look, robe);
        });
    }

    /// <summary>The strap of the thing on the back.</summary>
    void Strap()
    {
        g.Band("M262 282Q240 372 126 456", Pencil.Hemp.Dark(.15f), 11, false);
        g.Line("M262 286Q240 372 128 453", Pencil.Dark.Alpha(.6f), 1.8f);
    }

    /// <summary>The vat that hides the body, with fingers on its rim.</summary>
    void Vat()
    {
        OuterWear.Vat(g);
        foreach (int x in (int[])[72, 290]) g.At(x, 338, () => HandArt.Fingers(g, look.Skin), 1.15f);
    }

    /// <summary>Knees, forearms and hands, and what is in the air before the person.</summary>
    void Front()
    {
        if (posture.Squats) Knees();
        if (posture.Away) ArmArt.Upper(g, look, main.Shoulder, main.Elbow, isNear: true);   // in front of the chin
        Hand(posture.Other, other);
        Hand(posture.Main, main);
        if (posture.Air == null) return;
        g.Save();
        g.Scale(look.Facing == Facing.Left ? -1 : 1, 1, Middle, 0);
        posture.Air(g);
        g.Restore();
    }

    void Knees()
    {
        SKColor cloth = look.Robe.Dark(.12f);
        foreach (int e in (int[])[-1, 1])
        {
            using var knee = ((PathData)($"M{Middle + e * 14} 560Q{Middle + e * 26} 410 {Middle + e * 78} 368Q{Middle + e * 132} 350 {Middle + e * 150} 420"
                + $"Q{Middle + e * 156} 480 {Middle + e * 140} 560Z")).ToPath();
            g.Shape(knee, cloth, 4.4f, 8);
            g.Brush($"M{Middle + e * 56} 400Q{Middle + e * 48} 440 {Middle + e * 58} 490M{Middle + e * 112} 384Q{Middle + e * 126} 420 {Middle + e * 122} 470",
                6, cloth.Dark(.4f).Alpha(.7f), .2f, 0);
        }
    }

    /// <summary>Draws a forearm, its hand and the thing in it.</summary>
    void Hand(Arm arm, Limb limb)
    {
        ArmArt.Lower(g, look, limb.Shoulder, limb.Elbow, limb.Hand);
        if (arm.Palm == Palm.Hidden) return;
        bool isForThings = arm.Palm is Palm.Grip or Palm.Tip or Palm.Tray;
        if (limb.Gear is not { } gear) Empty(arm.Palm, HandSize * limb.Size, isForThings ? 0 : arm.Turn);
        else if (arm.Palm == Palm.Spread)
        {
            Empty(Palm.Spread, HandSize, arm.Turn);
            Thing(gear, limb.Hand.X - 4, limb.Hand.Y - 26, -84, limb.Size);
        }
        else if (!isForThings) Empty(arm.Palm, HandSize, arm.Turn);
        else if (arm.Palm != Palm.Tip && gear.Hold is Hold.Palm or Hold.Hug)
        {
            Thing(gear, limb.Hand.X - 6, limb.Hand.Y - 8, 0, limb.Size);
            Empty(Palm.Tray, HandSize, 0);
        }
        else Grip(arm, limb, gear);

        void Empty(Palm palm, float size, float turn) => g.At(limb.Hand.X, limb.Hand.Y, () => HandArt.Empty(g, palm, look.Skin), size, turn);
    }

    /// <summary>Draws a hand that is closed around a thing: the palm lies behind the thing, the fingers in front.</summary>
    void Grip(Arm arm, Limb limb, Gear gear)
    {
        var (x, y) = (limb.Hand.X, limb.Hand.Y);
        float turn = arm.Turn * MathF.PI / 180, right = MathF.Cos(turn), down = MathF.Sin(turn);   // the direction of the thing
        // The wrist is on that side of the thing from which the arm comes.
        int wrist = -down * (limb.Elbow.X - x) + right * (limb.Elbow.Y - y) < 0 ? -1 : 1;

        Part(HandArt.Behind);
        if (arm.Palm == Palm.Tip)
            g.At(x, y, () => gear.Draw(new(g, ThingLine / limb.Size)), limb.Size, arm.Turn, mirror: look.Facing == Facing.Left);
        else if (right < -.5f)   // things that point to the left aren't drawn upside down
            g.At(x, y, () => gear.Draw(new(g, ThingLine / limb.Size, arm.Turn)), limb.Size, arm.Turn + 180, mirror: true);
        else Thing(gear, x, y, arm.Turn, limb.Size);
        if (look.Tool == Tool.BurningGlass && arm.AtFace)   // the face behind the glass looks large
        {
            float middle = 52 * limb.Size;
            g.At(x + middle * right, y + middle * down, () => EyeArt.Draw(g, look, look.Rest, 0, 4, 1, 1), 1.9f, mirror: look.Facing == Facing.Left);
        }
        Part(HandArt.Fingers);

        void Part(Action<SKCanvas, SKColor> draw)
        {
            g.Save();
            g.Translate(x, y);
            g.RotateDegrees(arm.Turn);
            g.Scale(HandSize, wrist * HandSize);
            draw(g, look.Skin);
            g.Restore();
        }
    }
}
