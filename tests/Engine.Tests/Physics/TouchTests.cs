/*
 * Checks which colliders touch, who is told about it and when. Put makes an object with a collider
 * and an Ear, which writes "a+b" to the static Notes when a is told that b entered, and "a-b" when
 * b left. Heard runs one frame and returns the notes since its last call, so each test alternates
 * between changing the scene and listening. The last test calls Touches.Report directly and counts
 * contacts instead of writing notes.
 */
using System.Numerics;

namespace Qelmarch.Engine.Tests;

public class TouchTests : IDisposable
{
    static readonly List<string> Notes = [];

    public TouchTests()
    {
        World.Reset();
        Notes.Clear();
    }

    public void Dispose() => World.Reset();

    sealed class Ear : Component, ITouch
    {
        /// <summary>
        /// Runs within the report, after the note is written, so a test can change the scene
        /// between two contacts.
        /// </summary>
        public Action? Entered;
        public void OnLeft(Collider other) => Notes.Add($"{Object.Name}-{other.Object.Name}");

        public void OnEntered(Collider other)
        {
            Notes.Add($"{Object.Name}+{other.Object.Name}");
            Entered?.Invoke();
        }
    }

    static SceneObject Put(string name, float x, float y, Collider shape)
    {
        var thing = new SceneObject(name) { LocalPosition = new(x, y, 0) };
        thing.Add(shape);
        thing.Add<Ear>();
        return thing;
    }

    /// <summary>
    /// The notes are sorted, so tests don't depend on which side is told first. A frame without
    /// reports gives an empty string.
    /// </summary>
    static string Heard()
    {
        World.Frame(.02);
        string all = string.Join(' ', Notes.Order());
        Notes.Clear();
        return all;
    }

    // An L-shape, open at the upper right.
    static readonly List<Vector2> Corner = [new(0, 0), new(4, 0), new(4, 1), new(1, 1), new(1, 4), new(0, 4)];

    /// <summary>
    /// Each shape is placed at x, y and meets a circle of radius .5 at the origin. Circles at 1.2,
    /// 1.2 are 1.70 apart, more than 1 + .5, though their bounding boxes overlap. The box at 1.3
    /// has its corner .42 from the centre and touches; at 1.4 it is .57 and doesn't. With the L at
    /// -2, -2 the circle lies in the open notch, 1 away from both arms, which a test against the
    /// convex hull would get wrong.
    /// </summary>
    public static TheoryData<Collider, float, float, bool> Meetings => new()
    {
        { new CircleCollider { Radius = 1 }, 1.4f, 0, true },
        { new CircleCollider { Radius = 1 }, 1.2f, 1.2f, false },
        { new CircleCollider { Radius = 9 }, 1, 1, true },
        { new BoxCollider { Size = new(2, 2) }, 1.3f, 1.3f, true },
        { new BoxCollider { Size = new(2, 2) }, 1.4f, 1.4f, false },
        { new BoxCollider { Size = new(9, 9) }, 1, 1, true },
        { new BoxCollider { Size = new(1, 1), Offset = new(3, 0) }, -3, 0, true },
        { new PolygonCollider { Points = Corner }, -2, -2, false },
        { new PolygonCollider { Points = Corner }, -2, -.4f, true },
        { new PolygonCollider { Points = [] }, 0, 0, false },
    };

    [Theory, MemberData(nameof(Meetings))]
    public void Shapes_collide_only_where_they_touch(Collider other, float x, float y, bool expected)
    {
        Put("a", 0, 0, new CircleCollider { Radius = .5f });
        Put("b", x, y, other);
        Assert.Equal(expected ? "a+b b+a" : "", Heard());
    }

    [Fact]
    public void Colliders_report_entering_and_leaving()
    {
        SceneObject role = Put("role", 0, 0, new CircleCollider());
        SceneObject zone = Put("zone", 5, 0, new BoxCollider { Size = new(2, 2) });
        Assert.Equal("", Heard());
        role.LocalPosition = new(4.5f, 0, 0);
        Assert.Equal("role+zone zone+role", Heard());
        // The zone reaches from 4 to 6, so the role is still inside, and a lasting contact isn't
        // reported again.
        role.LocalPosition = new(5.5f, 0, 0);
        Assert.Equal("", Heard());

        role.Get<CircleCollider>()!.Enabled = false;
        Assert.Equal("role-zone zone-role", Heard());
        role.Get<CircleCollider>()!.Enabled = true;
        Assert.Equal("role+zone zone+role", Heard());
        // At 6.2 the centre is .2 outside the zone, so the contact ends only if the scale also
        // shrinks the radius to less than that.
        role.LocalScale = new(.1f);
        role.LocalPosition = new(6.2f, 0, 0);
        Assert.Equal("role-zone zone-role", Heard());
        role.LocalPosition = new(5, 0, 0);
        Heard();
        // Destroyed between frames, the zone still takes part in the next report, so both sides
        // are told.
        zone.Destroy();
        Assert.Equal("role-zone zone-role", Heard());
        Assert.Equal("", Heard());
    }

    /// <summary>
    /// Destroys its object after the reports of the frame, so that it is gone before the next ones.
    /// </summary>
    sealed class Late : Component { protected internal override void OnAfterUpdate() => Object.Destroy(); }

    [Fact]
    public void Destroyed_object_gets_no_more_reports()
    {
        Put("role", 0, 0, new CircleCollider());
        SceneObject zone = Put("zone", 0, 0, new CircleCollider());
        Heard();
        zone.Add<Late>();
        Assert.Equal("", Heard());
        // Only the survivor is told, since the zone no longer exists when the contact is found to
        // have ended.
        Assert.Equal("role-zone", Heard());
    }

    [Fact]
    public void Collider_switched_off_by_its_first_contact_has_no_second()
    {
        SceneObject role = Put("role", 0, 0, new CircleCollider());
        Put("wolf", .1f, 0, new CircleCollider { Radius = .1f });
        Put("bear", -.1f, 0, new CircleCollider { Radius = .05f });
        // Wolf and bear both touch the role but not each other: they are .2 apart and their radii
        // add up to .15. Once the first contact switches the role off, the second must not be
        // reported, which leaves two notes instead of four. Which animal comes first is left open.
        role.Get<Ear>()!.Entered = () => role.Get<CircleCollider>()!.Enabled = false;
        Assert.Equal(2, Heard().Split(' ').Length);
        Assert.Equal(2, Heard().Split(' ').Length);   // the only contact ends
        Assert.Equal("", Heard());
    }

    [Fact]
    public void Point_finds_the_frontmost_collider_of_the_layer()
    {
        Put("back", 0, 1, new BoxCollider { Size = new(2, 4) }).Layer = "Picked";
        Put("front", 0, 0, new BoxCollider { Size = new(2, 4) }).Layer = "Picked";
        Put("other", 0, -1, new BoxCollider { Size = new(2, 4) });
        // All three boxes cover this point. The front one wins over the back one put before it,
        // and the last one doesn't count because it isn't in the layer.
        Assert.Equal("front", Touches.At(new(0, 0), "Picked")?.Object.Name);
        Assert.Equal("back", Touches.At(new(0, 2.5f), "Picked")?.Object.Name);
        Assert.Null(Touches.At(new(2, 0), "Picked"));
    }

    [Fact]
    public void Moving_colliders_report_every_contact_and_allocate_nothing()
    {
        // A fixed seed gives the same walk on every run.
        Chance.Seed(1);
        List<SceneObject> things = [];
        for (int i = 0; i < 60; i++)
        {
            var thing = new SceneObject($"{i}") { LocalPosition = new(Chance.Fraction(0, 20), Chance.Fraction(0, 20), 0) };
            thing.Add(new CircleCollider { Radius = 1 });
            thing.Add<Counter>();
            things.Add(thing);
        }
        // Also warms up: lists reach their usual size and methods are compiled before memory is
        // measured.
        for (int step = 0; step < 100; step++) Move();
        foreach (SceneObject one in things)
        {
            // Compares with a plain count over all pairs. Two circles of radius 1 touch up to a
            // distance of 2.
            int near = things.Count(other => other != one && Vector3.Distance(other.LocalPosition, one.LocalPosition) <= 2);
            Assert.Equal(near, one.Get<Counter>()!.Now);
        }

        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int step = 0; step < 100; step++) Move();
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 4000);   // a list may still grow

        void Move()
        {
            foreach (SceneObject thing in things) thing.LocalPosition += new Vector3(Chance.Fraction(-.5f, .5f), Chance.Fraction(-.5f, .5f), 0);
            Touches.Report();
        }
    }

    /// <summary>
    /// Stands in for Ear here, whose notes would allocate strings. Now is entries minus exits, so a
    /// lost or doubled report shows as a wrong number.
    /// </summary>
    sealed class Counter : Component, ITouch
    {
        public int Now;
        public void OnEntered(Collider other) => Now++;
        public void OnLeft(Collider other) => Now--;
    }
}
