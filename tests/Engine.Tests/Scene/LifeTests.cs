/*
 * Checks when components are called during the life of an object, how objects are copied, and how
 * routines run and end. Witness writes each call it gets to the static Calls, and the routines add
 * their own words to the same list. Said returns the calls since the last check and empties the
 * list, so a bare Said() throws away what the setup caused. World.Frame moves time on; creating,
 * enabling and the first stretch of a routine happen without it.
 */
using System.Collections;

namespace Qelmarch.Engine.Tests;

public class LifeTests : IDisposable
{
    static readonly List<string> Calls = [];

    public LifeTests()
    {
        World.Reset();
        Calls.Clear();
    }

    public void Dispose() => World.Reset();

    sealed class Witness : Component
    {
        /// <summary>
        /// Refers to a child in the copy test, to show whether a copied reference follows the copy.
        /// </summary>
        [Setting] public SceneObject? Friend;
        void Say(string what) => Calls.Add($"{Object.Name} {what}");
        /// <summary>
        /// The number of children tells whether the object was already complete when its component
        /// was created.
        /// </summary>
        protected internal override void OnCreated() => Say($"created {Object.Children.Count}");
        protected internal override void OnEnabled() => Say("enabled");
        protected internal override void OnStart() => Say("start");
        protected internal override void OnUpdate() => Say("update");
        protected internal override void OnAfterUpdate() => Say("after");
        protected internal override void OnFixedStep() => Say("fixed");
        protected internal override void OnDisabled() => Say("disabled");
        protected internal override void OnDestroyed() => Say("destroyed");
    }

    /// <summary>Calls since the last check.</summary>
    static string[] Said()
    {
        string[] said = [.. Calls];
        Calls.Clear();
        return said;
    }

    [Fact]
    public void Component_calls_come_in_the_order_of_a_frame()
    {
        var thing = new SceneObject("a");
        thing.Add<Witness>();
        // Long enough for two fixed steps, which come between the update and the call after it.
        World.Frame(.041);
        Assert.Equal(["a created 0", "a enabled", "a start", "a update", "a fixed", "a fixed", "a after"], Said());

        thing.Active = false;
        World.Frame(.02);
        thing.Active = true;
        // The frame in between brings no calls, and being enabled again brings no second start.
        Assert.Equal(["a disabled", "a enabled"], Said());

        // Lookups lose the object at once, but its component still gets the update of the next
        // frame and is disabled and destroyed at its end.
        thing.Destroy();
        Assert.False(thing.Exists());
        Assert.Null(World.Find("a"));
        World.Frame(.001);
        Assert.Equal(["a update", "a after", "a disabled", "a destroyed"], Said());
    }

    [Fact]
    public void Inactive_object_is_only_created_and_destroyed()
    {
        var parent = new SceneObject("p") { Active = false };
        new SceneObject("c", parent).Add<Witness>();
        World.Frame(.02);
        parent.Destroy();
        World.Frame(.02);
        // What was never enabled isn't disabled either. Destroying the parent takes the child
        // along.
        Assert.Equal(["c created 0", "c destroyed"], Said());
    }

    /// <summary>
    /// Reorders the siblings while the parent is still activating them. The window goes from place
    /// 0 to 1 and "next" from 1 to 0, so a plain walk by index would skip "next".
    /// </summary>
    sealed class Pushy : Component { protected internal override void OnEnabled() => Object.MoveToFront(); }

    [Fact]
    public void All_children_become_active_when_one_moves_while_appearing()
    {
        var page = new SceneObject("page") { Active = false };
        new SceneObject("window", page).Add<Pushy>();
        var next = new SceneObject("next", page);
        page.Active = true;
        Assert.True(next.IsActive);
    }

    [Fact]
    public void Copy_is_complete_when_created_and_refers_to_its_own_children()
    {
        var original = new SceneObject("window");
        var button = new SceneObject("button", original) { Active = false };
        original.Add<Witness>().Friend = button;
        Said();

        SceneObject copy = original.Clone(name: "copy");
        Assert.Equal(["copy created 1", "copy enabled"], Said());
        // The reference points to the copy's own button, not to the original's.
        Assert.Same(copy.Find("button"), copy.Get<Witness>()!.Friend);
        Assert.False(copy.Find("button")!.Active);
    }

    [Fact]
    public void Routine_waits_and_ends_when_its_object_is_hidden()
    {
        var thing = new SceneObject("a");
        var part = thing.Add<Witness>();
        Said();
        part.Run(Steps());
        // Fails in the next frame, which must not keep the other routine from going on.
        part.Run(Faulty());
        // Run carries a routine to its first wait at once, before any frame.
        Assert.Equal(["begin"], Said());
        World.Frame(.3);
        Assert.Contains("inner", Said());
        World.Frame(.3);
        // The wait of .55 begins in the frame in which Inner ends, so two more frames of .3 are
        // enough and one is not.
        World.Frame(.3);
        Assert.Contains("second", Said());
        thing.Active = false;
        // Showing the object again doesn't revive the routine that hiding it has ended.
        thing.Active = true;
        World.Frame(.1);
        Assert.DoesNotContain("never", Said());

        static IEnumerator Steps()
        {
            Calls.Add("begin");
            yield return Inner();
            yield return Wait.Seconds(.55f);
            Calls.Add("second");
            yield return null;
            Calls.Add("never");
        }

        static IEnumerator Inner() { yield return null; Calls.Add("inner"); }
        static IEnumerator Faulty() { yield return null; throw new InvalidOperationException("on purpose"); }
    }

    sealed class Waiter : Component
    {
        public IEnumerator WaitForNull()
        {
            yield return null;
            Calls.Add("went on");
            // Stops the routine from within itself: it runs on to its next wait and isn't resumed
            // after that.
            Stop(nameof(WaitForNull));
            yield return null;
            Calls.Add("never");
        }
    }

    [Fact]
    public void Routine_that_hides_its_object_keeps_its_variables_to_the_next_wait()
    {
        var thing = new SceneObject("a");
        Said();
        thing.Add<Witness>().Run(Steps([]));
        World.Frame(.1);
        World.Frame(.1);
        // The routine hides its own object but must reach its next wait with its list intact. Only
        // then is it ended, which runs the finally block. Just the last two calls count, because
        // Witness writes some too.
        Assert.Equal(["1 left", "cleaned up"], Said()[^2..]);

        IEnumerator Steps(List<int> counted)
        {
            try
            {
                yield return null;
                counted.Add(1);
                thing.Active = false;
                Calls.Add($"{counted.Count} left");
                yield return null;
                Calls.Add("never again");
            }
            finally { Calls.Add("cleaned up"); }
        }
    }

    [Fact]
    public void Routine_can_be_stopped_by_its_name()
    {
        var part = new SceneObject("a").Add<Waiter>();
        part.Run(part.WaitForNull());
        part.Stop(nameof(part.WaitForNull));
        World.Frame(.1);
        Assert.Empty(Said());
        // The earlier stop only concerned the routine running then, so the same name can be
        // started again.
        part.Run(part.WaitForNull());
        World.Frame(.1);
        World.Frame(.1);
        Assert.Equal(["went on"], Said());
    }
}
