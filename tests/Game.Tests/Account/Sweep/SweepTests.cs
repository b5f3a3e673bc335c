/*
 * Plays random operations from Sweep on one account, frame by frame, and ends at the first fault
 * that is logged. Remember takes a serialized baseline of the components before the operations of
 * a frame, and Compare checks single operations against it and moves it on. At the end a second
 * game loads the same in-memory disk and must yield the last baseline.
 */
using ProtoBuf;

namespace Qelmarch.Game.Tests.Account;

/// <summary>
/// Plays random operations on a rich account. After every frame all laws must hold. Refused operations must change nothing, changes
/// must be saved, and the next start must find the account as it was left.
/// </summary>
public sealed class SweepTests
{
    /// <summary>
    /// Compare serializes the whole baseline again, so just the first 4 of the 100 operations in a
    /// frame are watched; the laws cover the rest.
    /// </summary>
    const int Frames = 450, StepsAFrame = 100, WatchedAFrame = 4, FullBag = 400;

    readonly Dictionary<SaveRequestId, byte[]> before = [];
    readonly HashSet<SaveRequestId> saved = [];

    [Fact]
    public void Random_operations_keep_the_account_valid()
    {
        var disk = new MemoryDisk();
        using var game = new TestGame().Load(disk);
        game.Begin();
        Exception? fault = null;
        Log.Faulted += Note;
        foreach (SaveRequestId id in Enum.GetValues<SaveRequestId>()) Notify.Event.Register(id, this, () => saved.Add(id));

        CNetSys account = game.Account;
        (account.accountCS.coin, account.accountCS.diamond) = (10_000_000_000, 10_000_000);
        (Operation[] operations, Law[] laws) = (Sweep.All<Operation>(), Sweep.All<Law>());
        try
        {
            for (int frame = 0; frame < Frames; frame++)
            {
                // The frame and the trimming of the bag come before Remember, so their changes
                // belong to the baseline and aren't blamed on the first operation.
                game.Run(1 / 60.0);
                while (account.bagCS.array.Count > FullBag) account.ReduceEquips([Chance.Of(account.bagCS.array).guid]);

                Remember(account);
                List<string> played = [];
                while (played.Count < StepsAFrame && fault == null)
                {
                    Operation operation = Chance.Of(operations);
                    played.Add(operation.Name);
                    bool done = operation.Run(account);
                    if (played.Count <= WatchedAFrame) Compare(account, done, operation.Name);
                }
                Assert.True(fault == null, $"{played[^1]}: {fault}");
                foreach (Law law in laws)
                    if (!law.Holds(account)) Assert.Fail($"Not any more {law.Name}\nafter {string.Join("\n", played)}");
            }
        }
        finally { Log.Faulted -= Note; }

        Device.TellQuitting();
        Remember(account);
        using var again = new TestGame();
        again.Account.Disk = disk;
        CGameRoot.LoadFileData();
        Assert.All(before, component => Assert.Equal(component.Value, Print(again.Account.Component(component.Key)!)));

        void Note(Exception e) => fault ??= e;
    }

    void Remember(CNetSys account)
    {
        // Delivers waiting requests to save before they are cleared, or they could vouch for a
        // change that a later operation doesn't save.
        Notify.Event.Update();
        saved.Clear();
        foreach (SaveRequestId id in Enum.GetValues<SaveRequestId>())
            if (account.Component(id) is { } record) before[id] = Print(record);
    }

    void Compare(CNetSys account, bool done, string name)
    {
        Notify.Event.Update();
        foreach ((SaveRequestId id, byte[] old) in before)
        {
            byte[] now = Print(account.Component(id)!);
            if (now.AsSpan().SequenceEqual(old)) continue;
            // The baseline moves on, so that the next operation answers for its own changes alone.
            before[id] = now;
            Assert.True(done, $"{name} was refused and changed {id}.");
            Assert.True(saved.Contains(id) || saved.Contains(SaveRequestId.E_All), $"{name} changed {id} and doesn't save it.");
        }
        saved.Clear();
    }

    static byte[] Print(ISaveRecord record)
    {
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, record);
        return bytes.ToArray();
    }
}
