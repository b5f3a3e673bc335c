/*
 * Picks a Temper from a Look and turns a temper plus a guard pose into keyframed clips for idling
 * and for winning. Bearing.Of takes the temper set in the Look, or else the first pattern that
 * matches, so the order of its arms is a ranking: someone both old and stout becomes Old, not
 * Round. Clown, Graceful and Spry never come from looks and have to be set. Stand and Win build a
 * new Clip from the guard on each call and keep no state. Both start at that guard, so a fighter
 * who is already in it does not jump when the clip begins.
 */
namespace Qelmarch.Art;

/// <summary>Temperament of a person. It decides how the person stands, takes a blow, falls and wins.</summary>
enum Temper { Plain, Merry, Old, Weary, Proud, Clown, Round, Bookish, Rock, Tough, Graceful, Fierce, Timid, Spry }

/// <summary>Movements for standing and winning, by temper and weapon.</summary>
static class Bearing
{
    /// <summary>The temper set for a person, or the one that the looks suggest.</summary>
    public static Temper Of(Look k) => k.Temper ?? k switch
    {
        { Old: true } or { Bent: true } => Temper.Old,
        { Build: Build.Giant } => Temper.Rock,
        { Build: Build.Stout } => Temper.Round,
        { Rest: Mood.Sleepy or Mood.Sad } or { Mark: Mark.Weary } => Temper.Weary,
        { Rest: Mood.Happy } or { Build: Build.Child } => Temper.Merry,
        { Brow: Brow.Worried } or { Rest: Mood.Surprised } => Temper.Timid,
        { Rest: Mood.Angry } => Temper.Fierce,
        { Mark: Mark.Scar or Mark.Bandage } => Temper.Tough,
        { Wear: Wear.ScholarCap or Wear.WingedCap or Wear.SkullCap } or { Glass: Glass.Spectacles } => Temper.Bookish,
        { Wear: Wear.Crown or Wear.TallHat } => Temper.Proud,
        _ => Temper.Plain,
    };

    /// <summary>
    /// Moves from the guard to one deepest pose at half time and back. The first and last keys are
    /// the same pose, so the loop has no visible seam; a change to one needs the same change to the
    /// other.
    /// </summary>
    public static Clip Stand(Pose guard, Temper temper)
    {
        // Offsets are small and relative, so the idle suits whatever guard is passed in. The front
        // thigh swings 11 degrees forward while the knee bends by 22, which leaves the shin 11
        // degrees further back: the knee gives and the foot stays roughly in place. Tempers below
        // that start from this pose still count from the guard, so Merry leans by 1 in all, not by
        // 5 + 1.
        Pose breathing = guard with
        {
            Lean = guard.Lean + 5,
            ArmF = guard.ArmF - 7,
            ElbowF = guard.ElbowF + 9,
            ArmB = guard.ArmB + 6,
            HipF = guard.HipF + 11,
            KneeF = guard.KneeF - 22,
            HipB = guard.HipB - 4,
            KneeB = guard.KneeB - 14,
            Blade = guard.Blade + 6,
        };
        (float seconds, Pose deep) = temper switch
        {
            // bounces on the toes
            Temper.Merry => (1f,
                breathing with
                {
                    Lean = guard.Lean + 1,
                    Rise = 5,
                    HipF = guard.HipF + 5,
                    KneeF = guard.KneeF - 8,
                    ArmB = guard.ArmB + 22,
                    Blade = guard.Blade + 12
                }),
            Temper.Old => (1.7f, guard with { Lean = guard.Lean + 4, ElbowF = guard.ElbowF + 5, ArmB = guard.ArmB - 5, Blade = guard.Blade + 2 }),
            // nods off and wakes again
            Temper.Weary => (1.8f, breathing with { Lean = guard.Lean + 15, ArmF = guard.ArmF - 14, ArmB = guard.ArmB - 10, Blade = guard.Blade - 12 }),
            Temper.Proud => (2, guard with { Lean = guard.Lean - 3, ArmF = guard.ArmF - 3, Blade = guard.Blade + 3 }),
            Temper.Rock => (2.2f, guard with { Lean = guard.Lean + 3, ArmB = guard.ArmB + 5, ElbowF = guard.ElbowF + 4 }),
            Temper.Spry => (1.1f, breathing with { Lean = guard.Lean + 2, Rise = 3, ArmB = guard.ArmB + 14, Blade = guard.Blade + 16 }),
            Temper.Fierce => (.9f, breathing with { Lean = guard.Lean + 10, Blade = guard.Blade - 6 }),
            // leans away, ready to run
            Temper.Timid => (.8f, guard with
            {
                Lean = guard.Lean - 9,
                HipF = guard.HipF + 6,
                KneeF = guard.KneeF - 16,
                KneeB = guard.KneeB - 16,
                ElbowB = guard.ElbowB + 14
            }),
            Temper.Graceful => (1.8f, guard with { Lean = guard.Lean - 5, ArmB = guard.ArmB + 16, ElbowB = guard.ElbowB - 10, Blade = guard.Blade + 8 }),
            _ => (1.3f, breathing),
        };
        return new(seconds, Mood.Calm, new(0, guard), new(.5f, deep), new(1, guard)) { Loops = true };
    }

    /// <summary>
    /// These poses have fixed angles, the weapon's included, and take nothing from the guard.
    /// Crouch comes before and after each Leap, so that the jump has a push and a landing.
    /// </summary>
    static readonly Pose
        Crouch = new(20, 40, 70, 10, 80, 50, -84, -20, -60, 40),
        Leap = new(-12, 104, 30, -30, 90, 44, -60, -26, -50, 84, Rise: 30),
        Cheer = new(-8, 106, 24, 30, 104, 14, -6, -16, -8, 78);

    /// <summary>
    /// Tries the temper first and the weapon's style last; each case returns its own clip. Unlike
    /// Stand, the last key need not be the guard, since the winner ends in a closing pose.
    /// </summary>
    public static Clip Win(Style style, Pose guard, Temper temper)
    {
        // A pose with the feet together and, unless it is needed, one hand on the hip.
        static Pose Upright(float lean, float armF, float elbowF, float blade, float armB = -42, float elbowB = 92, float rise = 0) =>
            new(lean, armF, elbowF, armB, elbowB, 11, -8, -13, -6, blade, rise);

        switch (temper)
        {
            case Temper.Merry:
                return new(1.5f, Mood.Happy, new(0, guard), new(.1f, Crouch), new(.24f, Leap, Ease.Snap), new(.36f, Crouch, Ease.Fall),
                    new(.5f, Leap with { ArmF = 150, ArmB = 140, ElbowB = 10, Rise = 38 }, Ease.Snap), new(.64f, Crouch, Ease.Fall), new(.78f, Leap, Ease.Snap),
                    new(.9f, Crouch, Ease.Fall), new(1, Cheer));
            // The weapon arm keeps the guard's angles, and only the back and the free elbow move.
            // That forearm points at 62 + 112 = 174 degrees, almost straight up, which brings the
            // hand to the face.
            case Temper.Old:   // nods and strokes his beard
                Pose pleased = Upright(4, guard.ArmF, guard.ElbowF, guard.Blade, 62, 112), nods = pleased with { Lean = 16, ElbowB = 96 };
                return new(1.7f, Mood.Happy, new(0, guard), new(.25f, pleased), new(.42f, nods), new(.6f, pleased), new(.78f, nods), new(1, pleased));
            case Temper.Weary:   // stretches, then slumps
                Pose stretched = Upright(-18, 168, 8, 96, 158, 16, 3), slumped = Upright(24, 6, 12, -48, 10, 14);
                return new(1.8f, Mood.Sleepy, new(0, guard), new(.3f, stretched), new(.55f, stretched with { Lean = -22 }), new(.8f, slumped),
                    new(1, slumped with { Lean = 20 }));
        }
        // The guard relaxed: the weapon arm keeps 60 percent of its angles, so an ArmF of 50
        // becomes 30, while the weapon's own angle stays whole. Proud and Rock build on it.
        Pose stands = Upright(-9, guard.ArmF * .6f, guard.ElbowF * .6f, guard.Blade, -50, 96);
        switch (temper)
        {
            case Temper.Spry:   // twirls the ladle, then sneezes
                // Weapon angles run on past 360 instead of starting again. 430 points the same way
                // as 70 but is one turn further, which makes the ladle go round; the later keys
                // stay near 360 so that it does not spin back.
                Pose twirl = Upright(-8, 122, 16, 430), tickled = Upright(-26, 30, 40, 380, 124, 104, 2), sneeze = Upright(50, -30, 10, 340, 112, 96, 7);
                return new(1.7f, Mood.Happy, new(0, guard), new(.2f, twirl), new(.4f, tickled), new(.56f, tickled with { Lean = -32 }),
                    new(.62f, sneeze, Ease.Snap), new(.74f, sneeze with { Lean = 40, Rise = 0 }), new(1, Upright(-6, 30, 30, 350)));
            // Adding 360 in the away pose gives the weapon one full turn and brings it back to the
            // guard's direction.
            case Temper.Proud:   // smooths the hair, twice
                Pose smooths = stands with { ArmB = 74, ElbowB = 132, Lean = -4 }, flicks = stands with { ArmB = 108, ElbowB = 14, Lean = -16 },
                    away = stands with { Blade = guard.Blade + 360, Lean = -18 };
                return new(1.7f, Mood.Calm, new(0, guard), new(.16f, stands), new(.3f, smooths), new(.38f, flicks, Ease.Snap), new(.52f, smooths),
                    new(.6f, flicks, Ease.Snap), new(.82f, away), new(1, away with { Lean = -15 }));
            // The wheel is upside down at Turn 180 and complete at 360. Every later key has to
            // keep Turn at 360, or the fighter would roll back again.
            case Temper.Clown:   // a cartwheel, then spread arms
                Pose ends = Upright(-14, 118, 6, 70, 116, 6), wheel = new(0, 96, 4, 90, 4, 50, -6, -50, -6, 0, Rise: 40, Turn: 180, Advance: 10);
                return new(1.5f, Mood.Happy, new(0, guard), new(.16f, Crouch), new(.36f, wheel), new(.54f, Crouch with { Turn = 360 }),
                    new(.7f, ends with { Turn = 360, Rise = 14 }, Ease.Snap), new(.84f, ends with { Turn = 360 }, Ease.Fall),
                    new(1, ends with { Turn = 360, Lean = 8, HipF = 40, KneeF = -30 }));
            case Temper.Round:   // thrusts the belly out, twice
                Pose belly = Upright(-24, 34, 84, guard.Blade, 30, 88);
                return new(1.5f, Mood.Happy, new(0, guard), new(.2f, belly), new(.34f, belly with { Rise = 16, Lean = -30 }, Ease.Snap),
                    new(.46f, belly, Ease.Fall),
                    new(.6f, belly with { Rise = 16, Lean = -30 }, Ease.Snap), new(.72f, belly, Ease.Fall), new(1, belly with { Lean = -18 }));
            // OnSeat carries an Advance of -14 for falls; setting it to 0 lets the winner sit down
            // without sliding.
            case Temper.Rock:   // sits down
                return new(1.6f, Mood.Happy, new(0, guard), new(.3f, stands with { Lean = 4 }),
                    new(.6f, Manner.OnSeat with { Lean = -4, Advance = 0 }, Ease.Fall),
                    new(.68f, Manner.OnSeat with { Lean = -4, Advance = 0, Rise = 5 }), new(1, Manner.OnSeat with { Lean = -8, Advance = 0 }, Ease.Fall));
            // The curtsy stands in two keys, at .5 and .7, to hold it for a moment.
            case Temper.Graceful:   // a curtsy
                Pose curtsy = new(16, 74, 6, 70, 10, 56, -84, -30, -60, guard.Blade);
                return new(1.6f, Mood.Happy, new(0, guard), new(.22f, Upright(-10, 116, 10, guard.Blade, 112, 10, 3)), new(.5f, curtsy), new(.7f, curtsy),
                    new(1, Upright(-8, 40, 30, guard.Blade, 60, 110)));
            case Temper.Fierce:   // stamps the ground three times
                Pose up = Upright(-10, 150, 10, 84, -42, 92), foot = up with { HipF = 74, KneeF = -80, Rise = 4 };
                return new(1.3f, Mood.Angry, new(0, guard), new(.2f, foot), new(.3f, up with { Lean = 14 }, Ease.Fall), new(.46f, foot),
                    new(.56f, up with { Lean = 14 }, Ease.Fall), new(.72f, foot), new(.82f, up with { Lean = 14 }, Ease.Fall), new(1, up));
            // Borrows the pose for taking a hit. Its Advance would push the fighter back, and its
            // Blade is meant to be added to the guard's angle, so both are replaced.
            case Temper.Timid:   // hides, looks up, then cheers
                Pose hides = Manner.Of(temper).Struck with { Advance = 0, Blade = guard.Blade };
                return new(1.7f, Mood.Happy, new(0, guard), new(.18f, hides), new(.4f, hides with { Lean = 30, ArmF = 110, ArmB = 120 }), new(.55f, hides),
                    new(.75f, Cheer),
                    new(.86f, Cheer with { Rise = 12 }), new(1, Cheer, Ease.Fall));
        }
        Pose bow;
        // Only Plain, Bookish and Tough get this far; the other tempers have returned above,
        // whatever their weapon.
        switch (style)
        {
            case Style.Fists:   // a salute, fist in palm
                Pose wide = Upright(-6, 104, 8, 0, -70, 10), salute = Upright(0, 52, 58, 0, 54, 56);
                return Of(1.4f, wide, salute, salute with { Lean = 26 }, salute);
            // The weapon turns on from 70 through 200 to 322, which is the -38 of the bow plus a
            // full turn: tip down. With -38 itself it would swing back the way it came.
            case Style.Blade:   // turns the blade round the wrist and lowers it
                bow = Upright(-4, 24, 24, -38);
                return Of(1.3f, Upright(-8, 122, 16, 70), bow with { ArmF = 80, Blade = 200 }, bow with { Blade = 322 }, bow with { Lean = -7, Blade = 322 });
            // 448 is 360 + 88, so the tip points almost straight up and the other end down, after
            // more than half a turn from 190.
            case Style.Pole:   // sets the pole's end on the ground
                bow = Upright(-5, 66, 26, 448, 40, 60);
                return Of(1.4f, Upright(4, 60, 40, 190, 60, 40), Upright(-2, 92, 30, 400, 60, 40, 6), bow, bow with { Lean = -8 });
            // Ends with the guard's own arm and weapon angles, not the relaxed ones, so the weapon
            // returns to where the guard carries it.
            case Style.Heavy:   // lifts the weapon and lays it back onto the shoulder
                bow = Upright(-7, guard.ArmF, guard.ElbowF, guard.Blade);
                return Of(1.5f, Crouch with { Blade = 20 }, Upright(-10, 160, 12, 94, rise: 8), bow with { Lean = 8 }, bow);
            case Style.Throw:   // waves
                bow = Upright(-8, 116, 12, 60);
                return Of(1.3f, bow, bow with { ArmF = 84, ElbowF = 40, Lean = 2 }, bow with { Rise = 4 }, bow with { ArmF = 96, ElbowF = 30 });
            // The stroke is the swing from 136 down to 14 degrees, which Of plays as its snapping
            // second key.
            case Style.Brush:   // a stroke into the air, then a bow
                bow = Upright(2, 52, 62, 58, -50, 96);
                return Of(1.6f, Upright(-4, 34, 124, 136, -50, 96), Upright(-4, 98, 0, 14, -56, 90), bow with { Lean = 22 }, bow);
            default:   // two beats
                bow = Upright(-8, 128, 14, 62, 112, 20);
                return Of(1.4f, bow, Upright(10, 62, 40, 4, 66, 34), bow, bow with { Lean = -4, Blade = 50 });
        }

        // Gives the style clips one rhythm: keys at .22, .46, .72 and 1, with a snap into the
        // second. At 1.4 seconds that snap ends after about .64 seconds. Passing the same pose
        // twice holds it.
        Clip Of(float seconds, Pose first, Pose second, Pose third, Pose last) =>
            new(seconds, Mood.Happy, new(0, guard), new(.22f, first), new(.46f, second, Ease.Snap), new(.72f, third), new(1, last));
    }
}
