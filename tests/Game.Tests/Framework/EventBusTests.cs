/*
 * Checks in which order and how often EventBus calls its listeners, which write their names into
 * the list heard. Fire delivers at once, as does Firedelay with arguments; Firedelay without them
 * waits for Update.
 */
namespace Qelmarch.Game.Tests;

public class EventBusTests
{
    sealed class Words(string text) : Notify.Args { public override string ToString() => text; }

    /// <summary>
    /// Events with an id of 100 or more are tried again in later updates when a listener throws.
    /// </summary>
    readonly EventBus<int, Notify.Args> bus = new(mustSucceed: id => id >= 100);
    readonly List<string> heard = [];

    /// <summary>
    /// Null arguments add nothing to the name, so the text shows whether an event carried any.
    /// </summary>
    void Listen(int id, object owner, string name) => bus.Register(id, owner, args => heard.Add(name + args));

    [Fact]
    public void Delayed_events_come_once_in_the_order_of_their_last_requests()
    {
        Listen(1, "a", "one");
        Listen(2, "a", "two");
        Listen(3, "a", "three");
        bus.Firedelay(1);
        bus.Firedelay(2);
        // The repeated request moves event 1 behind event 2 instead of doubling it.
        bus.Firedelay(1);
        // Nobody listens to 9 yet, so the request is dropped and the listener added next hears
        // nothing.
        bus.Firedelay(9);
        Listen(9, "a", "too late");
        bus.Firedelay(3, new Words(" at once"));
        Assert.Equal(["three at once"], heard);

        bus.Update();
        bus.Update();
        Assert.Equal(["three at once", "two", "one"], heard);
    }

    [Fact]
    public void Newest_owner_is_told_first_and_its_listeners_in_order()
    {
        Listen(1, "old", "old 1");
        Listen(1, "new", "new 1");
        Listen(1, "old", "old 2");
        Listen(1, "new", "new 2");
        bus.Fire(1);
        Assert.Equal(["new 1", "new 2", "old 1", "old 2"], heard);
    }

    [Fact]
    public void Store_bus_tells_delayed_events_to_the_oldest_owner_first()
    {
        var store = new EventBus<int, Notify.Args>(oldestFirst: true);
        store.Register(1, "old", () => heard.Add("old"));
        store.Register(1, "new", () => heard.Add("new"));
        store.Firedelay(1);
        store.Update();
        // The setting changes the order of Update alone; Fire still begins with the newest owner.
        store.Fire(1);
        Assert.Equal(["old", "new", "new", "old"], heard);
    }

    [Fact]
    public void Owner_can_unregister_during_its_own_event()
    {
        Listen(1, "first", "first");
        Listen(1, "closed", "closed");
        Listen(2, "closed", "closed");
        // As the newest owner it runs first, and so removes "closed" before its turn in the same
        // event.
        bus.Register(1, "closer", () => { heard.Add("closer"); bus.Unregister("closed"); bus.Unregister("closer"); });
        bus.Fire(1);
        bus.Fire(1);
        bus.Fire(2);
        Assert.Equal(["closer", "first", "first"], heard);
    }

    [Fact]
    public void Bus_goes_on_after_faults_and_repeats_failed_saves()
    {
        int faults = 0, failures = 3;
        void Count(Exception _) => faults++;
        Log.Faulted += Count;
        Listen(1, "a", "event");
        Listen(101, "a", "save");
        bus.Register(1, "b", () => throw new IOException());
        // Fails in three updates and succeeds in the fourth, which is why "written" comes last
        // although it was requested first.
        bus.Register(100, "b", () => { if (failures-- > 0) throw new IOException(); heard.Add("written"); });
        bus.Firedelay(100);
        bus.Firedelay(1);
        bus.Firedelay(101);
        for (int frame = 0; frame < 9; frame++) bus.Update();
        Log.Faulted -= Count;

        Assert.Equal(["event", "save", "written"], heard);
        Assert.Equal(2, faults);   // a save that fails again and again is told once
    }
}
