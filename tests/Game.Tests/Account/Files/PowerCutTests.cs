/*
 * Plays a session of saves on a MemoryDisk and copies the disk, with each kind of damage, before
 * every step. Each copy is then opened like a next start, cut off again and checked. What loads
 * must hash to one of States, which are put together from Saves without going through the disk.
 */
using System.Security.Cryptography;
using ProtoBuf;

namespace Qelmarch.Game.Tests.Account;

/// <summary>
/// Cuts the power after every single step of a session with several saves. The next start must find the account as it was after one of
/// the saves, at least the last one that was flushed.
/// </summary>
public sealed class PowerCutTests
{
    static readonly DateTime Day = new(2024, 2, 3);

    static readonly ISaveRecord[][] Saves =
    [
        Sample.Account(1),
        Sample.Account(2),
        [Sample.Of(typeof(ItemCs), 3), Sample.Of(typeof(HeroDataCS), 3)],
        [Sample.Of(typeof(ItemCs), 4)],
        [Sample.Of(typeof(DailyCS), 5), Sample.Of(typeof(ItemCs), 5)],
    ];

    /// <summary>The account after each save.</summary>
    static readonly string[] States = [.. Enumerable.Range(1, Saves.Length).Select(StateAfter)];

    static string StateAfter(int count)
    {
        // The lookup keeps the order of the saves, so Last is the newest record of a type. The
        // first save must therefore hold every component, or Last would throw.
        ILookup<Type, ISaveRecord> saved = Saves.Take(count).SelectMany(set => set).ToLookup(record => record.GetType());
        return Print(SaveFiles.Components.Select(type => saved[type].Last()));
    }

    [Fact]
    public async Task Power_cut_leaves_one_of_the_saved_states()
    {
        var disk = new MemoryDisk();
        var files = new SaveFiles(disk, Sample.EntryKey);
        files.Save(Saves[0]);
        Assert.True(files.Flush());

        int safe = 1;
        List<(MemoryDisk left, int safe)> cuts = [];
        // The lambda reads safe at each step, so a copy made during a save carries only the number
        // of saves flushed before it.
        disk.Stepping = () => cuts.AddRange(Enum.GetValues<Damage>().Select(damage => (disk.After(damage), safe)));
        for (; safe < Saves.Length; safe++)
        {
            files.Save(Saves[safe]);
            Assert.True(files.Flush());
            if (safe == 1) Assert.True(await files.BackUp("1", Day));
            // After the third save the files are closed and opened again, so the later saves also
            // build on what a start has read.
            if (safe != 2) continue;
            files.Close();
            files = new(disk, Sample.EntryKey);
        }
        files.Close();

        Parallel.For(0, cuts.Count, i =>
        {
            // the next start can be cut off, too
            MemoryDisk left = cuts[i].left;
            // Allows 0 to 99 steps, so the second cut falls at different points of the start.
            left.StepsLeft = i % 100;
            new SaveFiles(left, "").Close();
            // Copies come in threes, one for each damage, so i / 3 % 3 pairs each first damage
            // with each second one.
            Check(left.After((Damage)(i / 3 % 3)), cuts[i].safe, $"cut {i}");
        });
    }

    static void Check(MemoryDisk disk, int safe, string when)
    {
        var files = new SaveFiles(disk, "");
        string state = Print(Load(files));
        int found = Array.IndexOf(States, state);
        // Index 0 is the state after one save. An unknown state gives -1 and fails, as safe is at
        // least 1, while a newer state than the flushed one is fine.
        Assert.True(found >= safe - 1, $"State {found} {when}, {safe} were saved.");
        Assert.Empty(files.Faults);

        if (safe > 1) return;   // the backup was done before
        foreach (Backup backup in files.Backups())
        {
            Assert.True(files.Restore(backup));
            // The backup was made after the second save, so restoring it must give that state.
            Assert.Equal(States[1], Print(Load(new(disk, ""))));
        }
        files.Close();
    }

    static IEnumerable<ISaveRecord> Load(SaveFiles files) => SaveFiles.Components.Select(files.Load);

    static string Print(IEnumerable<ISaveRecord> account)
    {
        var bytes = new MemoryStream();
        foreach (ISaveRecord record in account)
        {
            // The checksum is emptied so that only the data is compared.
            record.baseCS.md5 = "";
            Serializer.NonGeneric.Serialize(bytes, record);
        }
        // The stream's buffer can be longer than what was written, so only the written part is
        // hashed.
        return Convert.ToHexString(SHA256.HashData(bytes.GetBuffer().AsSpan(0, (int)bytes.Length)));
    }
}
