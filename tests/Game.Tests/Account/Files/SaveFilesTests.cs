/*
 * Puts SaveFiles through damaged, missing, unreadable and full storage, mostly on a MemoryDisk.
 * Account prepares the usual start: seed 1 is saved and perhaps backed up, then seed 2 is saved. A
 * test then harms a file with Break or sets a fault on the disk, and creates another SaveFiles on
 * the same disk to play the next start of the program. Seed translates a loaded bag back into the
 * seed that it was made from, so the expected numbers tell which save was found: 1 is the backup,
 * 2 the later save, 0 neither.
 */
using System.Security.Cryptography;
using System.Text;

namespace Qelmarch.Game.Tests.Account;

public sealed class SaveFilesTests
{
    static readonly DateTime Day = new(2024, 2, 3);
    static readonly string BagFile = SavePaths.Component(typeof(ItemCs), Sample.EntryKey), MainKeyFile = SavePaths.Component(typeof(MainDBKeyCS), "");

    /// <summary>An account after its second save, if wanted with a backup of the first.</summary>
    static async Task<MemoryDisk> Account(bool withBackup)
    {
        var disk = new MemoryDisk();
        var files = new SaveFiles(disk, Sample.EntryKey);
        files.Save(Sample.Account(1));
        // Awaited before the next save, so that the backup holds seed 1 and the current files seed
        // 2. Tests tell the two apart by that.
        if (withBackup) Assert.True(await files.BackUp("1", Day));
        files.Save(Sample.Account(2));
        files.Close();
        return disk;
    }

    /// <summary>
    /// The file must exist, since "cut" needs its length. "exchanged" writes a sound file of
    /// another component, which is wrong only in this place. "foreign" has no case of its own and
    /// gets the text of the last arm.
    /// </summary>
    static void Break(MemoryDisk disk, string file, string how)
    {
        byte[] bytes = disk.Read(file)!;
        if (how == "gone") disk.Delete(file);
        else disk.Write(file, how switch
        {
            "cut" => bytes.AsSpan(0, bytes.Length / 2),
            "empty" => [],
            "exchanged" => disk.Read(SavePaths.Component(typeof(HeroDataCS), Sample.EntryKey)),
            _ => Encoding.UTF8.GetBytes("not a save at all"),
        });
    }

    /// <summary>
    /// Compares the account text with that of samples 1 to 9, so tests must stay within these
    /// seeds. An empty bag, or one from elsewhere, gives 0.
    /// </summary>
    static int Seed(ItemCs bag) => Enumerable.Range(1, 9).FirstOrDefault(seed => ((ItemCs)Sample.Of(typeof(ItemCs), seed)).account == bag.account);

    [Theory]
    [InlineData("cut"), InlineData("empty"), InlineData("exchanged"), InlineData("foreign"), InlineData("gone")]
    public async Task Damaged_file_is_kept_and_replaced_by_its_newest_backup(string how)
    {
        MemoryDisk disk = await Account(withBackup: true);
        Break(disk, BagFile, how);
        // Read before loading, because loading puts the backup in its place. It is null for
        // "gone".
        byte[]? broken = disk.Read(BagFile);

        var files = new SaveFiles(disk, Sample.EntryKey);
        files.Load<MainDBKeyCS>();
        ItemCs bag = files.Load<ItemCs>();
        Assert.Equal(1, Seed(bag));
        // The fault is reported although a backup made up for it, but saving stays allowed.
        Assert.Equal(typeof(ItemCs), Assert.Single(files.Faults).component);
        Assert.False(files.IsLocked);
        // The broken bytes must be kept unchanged under "damaged". A missing file leaves nothing
        // to keep.
        Assert.Equal(how == "gone" ? [] : [broken], disk.List("damaged").Select(disk.Read));

        files.Save(bag);
        files.Close();
        // A further start finds no fault, so the repaired bag has really reached the disk.
        files = new(disk, Sample.EntryKey);
        files.Load<ItemCs>();
        Assert.Empty(files.Faults);
    }

    [Fact]
    public async Task Damaged_file_is_not_replaced_by_that_of_another_player()
    {
        MemoryDisk disk = await Account(withBackup: true);
        ISaveRecord[] other = Sample.Account(3);
        foreach (ISaveRecord record in other) record.baseCS.playerID = "2";
        // The files now belong to player 2, while the backup made by Account holds a readable bag
        // of player 1. Taking it would mix two accounts, so the bag counts as lost: seed 0, and
        // saving is locked.
        Assert.True(new SaveFiles(disk, Sample.EntryKey).Replace(other, "1", Day));
        Break(disk, BagFile, "cut");

        var files = new SaveFiles(disk, Sample.EntryKey);
        files.Load<MainDBKeyCS>();
        Assert.Equal(0, Seed(files.Load<ItemCs>()));
        Assert.True(files.IsLocked);
    }

    [Fact]
    public async Task Lost_record_blocks_saving_until_the_player_agrees()
    {
        MemoryDisk disk = await Account(withBackup: false);
        Break(disk, BagFile, "cut");
        byte[] broken = disk.Read(BagFile)!;

        var files = new SaveFiles(disk, Sample.EntryKey);
        // The game gets an empty bag to go on with, but neither a save nor a backup may be made
        // from it.
        Assert.Empty(files.Load<ItemCs>().array);
        Assert.False(files.Save(Sample.Account(3)));
        Assert.False(await files.BackUp("1", Day));
        // Same compares the array itself and not its content, so the damaged file may not even be
        // rewritten.
        Assert.Same(broken, disk.Read(BagFile));

        // This alone lifts the lock: the save that was refused above is now accepted by the same
        // instance.
        files.AcceptLoss();
        Assert.True(files.Save(Sample.Account(3)));
        Assert.True(files.Flush());
        Assert.Equal(3, Seed(files.Load<ItemCs>()));
    }

    /// <summary>
    /// The columns are the damage, whether there is a backup, whether the constructor gets the
    /// right key, and whether the account is found. Either help is enough. With neither, the bag
    /// comes back empty and saving is locked, so that no new account is written over the old one.
    /// </summary>
    [Theory]
    [InlineData("cut", true, false, true)]
    [InlineData("gone", true, false, true)]
    [InlineData("gone", false, true, true)]
    [InlineData("foreign", false, true, true)]
    [InlineData("cut", false, false, false)]
    [InlineData("gone", false, false, false)]
    public async Task Account_without_its_main_key_is_found_or_left_alone(string how, bool backup, bool preferences, bool found)
    {
        MemoryDisk disk = await Account(backup);
        Break(disk, MainKeyFile, how);

        var files = new SaveFiles(disk, preferences ? Sample.EntryKey : "newlyMad");
        files.Load<MainDBKeyCS>();
        // Seed 2 and not 1, even where the main key comes from the backup: the bag file is sound
        // and must not be taken back to the older state along with it.
        Assert.Equal(found ? 2 : 0, Seed(files.Load<ItemCs>()));
        Assert.Equal(!found, files.IsLocked);
    }

    /// <summary>
    /// The numbers are the seeds loaded today, with the bad spot, and tomorrow, without it. An
    /// unreadable bag gives the backup today and seed 2 tomorrow; an unreadable journal hides seed
    /// 3 for a day. In the last row the bag is cut and can't be set aside, so the backup is what
    /// both days get.
    /// </summary>
    [Theory]
    [InlineData("file", 1, 2)]
    [InlineData("journal", 2, 3)]
    [InlineData("room for the damaged one", 1, 1)]
    public async Task Unreadable_file_blocks_saving_and_is_tried_again_at_the_next_start(string what, int today, int tomorrow)
    {
        MemoryDisk disk = await Account(withBackup: true);
        if (what == "journal")
        {
            // the program is killed before the files are written
            var killed = new SaveFiles(disk, Sample.EntryKey);
            killed.Save(Sample.Account(3));
            Assert.True(killed.Flush());
            // The bag file still holds seed 2 now, and seed 3 is in the journal alone.
            disk = disk.After(Damage.Lost);
        }
        if (what.StartsWith("room")) Break(disk, BagFile, "cut");
        disk.BadSpot = what switch { "file" => BagFile, "journal" => SavePaths.Journal, _ => "damaged" };

        var files = new SaveFiles(disk, Sample.EntryKey);
        // Trimming comes before the load on purpose: the backup that the load falls back on must
        // still be there.
        files.TrimBackups(1);
        Assert.Equal(today, Seed(files.Load<ItemCs>()));
        // Seed 4 would replace data that may be readable again tomorrow, so it is refused.
        Assert.False(files.Save(Sample.Account(4)));
        files.Close();
        disk.BadSpot = null;
        files = new(disk, Sample.EntryKey);
        Assert.Equal((tomorrow, false), (Seed(files.Load<ItemCs>()), files.IsLocked));
    }

    /// <summary>
    /// The first six rows name a place where no save belongs. The last two name a possible save but
    /// claim a length that doesn't match the single byte that follows.
    /// </summary>
    [Theory]
    [InlineData("../A.db"), InlineData("/A.db"), InlineData("gameData/../../A.db"), InlineData("gameData/A\0.db")]
    [InlineData(@"gameData\..\..\A.db"), InlineData("backup/1/letter.txt")]
    [InlineData("gameData/A.db", -1), InlineData("gameData/A.db", int.MaxValue)]
    public void Foreign_journal_writes_only_saves(string file, int length = 1)
    {
        using var entry = new MemoryStream();
        using var writer = new BinaryWriter(entry);
        writer.Write(file);
        writer.Write(length);
        writer.Write((byte)1);
        byte[] bytes = entry.ToArray();
        var disk = new MemoryDisk();
        // The digest in front matches the entry, so the entry isn't dropped for a wrong digest and
        // its path and length have to be judged by themselves.
        disk.Write(SavePaths.Journal + "/00000000", [.. SHA256.HashData(bytes), .. bytes]);

        // Start and close must also get through without an exception.
        new SaveFiles(disk, Sample.EntryKey).Close();
        Assert.Null(disk.Read(file));
    }

    [Fact]
    public async Task Damaged_journal_is_reported_unless_its_last_entry_was_cut_off()
    {
        MemoryDisk disk = await Account(withBackup: false);
        for (int seed = 3; seed < 6; seed++)
        {
            // each run is killed before the files are written, the first one during its last save
            var files = new SaveFiles(disk, Sample.EntryKey);
            // For seed 4 this is the real check: the journal then ends with the entry that was cut
            // in the round before, which must pass as an interrupted save.
            Assert.Empty(files.Faults);
            files.Save(Sample.Account(seed));
            Assert.True(files.Flush());
            disk = disk.After(Damage.Lost);
            if (seed == 3) Break(disk, disk.List(SavePaths.Journal)[^1], "cut");
        }
        // The oldest entry has later ones behind it, so an interrupted save can't explain the
        // damage. Data may be missing in the middle, and the start must be locked.
        Break(disk, disk.List(SavePaths.Journal)[0], "cut");
        Assert.True(new SaveFiles(disk, Sample.EntryKey).IsLocked);
    }

    [Fact]
    public void Full_disk_is_reported_once_and_loses_nothing()
    {
        var disk = new MemoryDisk();
        var files = new SaveFiles(disk, Sample.EntryKey);
        files.Save(Sample.Account(1));
        Assert.True(files.Flush());

        // The disk refuses further steps from here on, while seed 1 is already stored.
        disk.StepsLeft = 0;
        files.Save(Sample.Account(2));
        Assert.False(files.Flush());
        // Replaces the waiting bag of seed 2, so 3 is what must come out in the end.
        files.Save(Sample.Of(typeof(ItemCs), 3));
        Assert.False(files.Flush());
        // Taking the failure also clears it, so that the player hears of it once and not for each
        // failed try.
        Assert.NotNull(files.TakeFailure());
        // The other thread may just have failed, too.
        Assert.True(SpinWait.SpinUntil(() => files.TakeFailure() == null, 20_000));
        // The disk still holds seed 1. The load has to prefer the save that is waiting in memory.
        Assert.Equal(3, Seed(files.Load<ItemCs>()));

        disk.StepsLeft = int.MaxValue;
        // Flushing again is enough: what was refused is still waiting and needs no new Save.
        Assert.True(files.Flush());
        files.Close();
        Assert.Equal(3, Seed(new SaveFiles(disk, Sample.EntryKey).Load<ItemCs>()));
    }

    [Fact]
    public async Task New_account_leaves_one_alone_whose_disk_comes_back()
    {
        var disk = new MemoryDisk();
        var files = new SaveFiles(disk, "otherKey");
        files.Load<MainDBKeyCS>();
        MemoryDisk old = await Account(withBackup: false);
        // The old files turn up under a running instance that started on an empty disk and took
        // the account for a new one. Flush must fail rather than write over them.
        foreach (string file in old.List(SavePaths.Data)) disk.Write(file, old.Read(file));
        files.Save(Sample.Account(3));
        Assert.False(files.Flush());
    }

    [Fact]
    public async Task Save_survives_a_power_cut_after_its_file_couldnt_be_flushed()
    {
        MemoryDisk disk = await Account(withBackup: false);
        var files = new SaveFiles(disk, Sample.EntryKey);
        // The bag can be written but not flushed, so its content may be gone after a power cut.
        // The journal has to keep its entry until the flush succeeds, and seed 3 is read from
        // there.
        disk.Unflushable = BagFile;
        files.Save(Sample.Of(typeof(ItemCs), 3));
        files.Close();
        Assert.Equal(3, Seed(new SaveFiles(disk.After(Damage.Zeros), Sample.EntryKey).Load<ItemCs>()));
    }

    [Fact]
    public void Save_that_comes_during_a_refused_one_stays_the_newest()
    {
        var disk = new MemoryDisk();
        var files = new SaveFiles(disk, Sample.EntryKey);
        // Runs inside the write of seed 3: seed 4 arrives first, then that write fails. When the
        // refused bag is put back in the queue, it must not displace the newer one, or the last
        // line would load 3.
        disk.Stepping = () =>
        {
            files.Save(Sample.Of(typeof(ItemCs), 4));
            throw new IOException("No power.");
        };
        files.Save(Sample.Of(typeof(ItemCs), 3));
        Assert.False(files.Flush());
        disk.Stepping = null;
        Assert.True(files.Flush());
        Assert.Equal(4, Seed(files.Load<ItemCs>()));
    }

    [Fact]
    public async Task Saving_goes_on_when_others_fill_the_disk()
    {
        MemoryDisk disk = await Account(withBackup: false);
        var files = new SaveFiles(disk, Sample.EntryKey);
        // No byte is free beyond what the files take up now, so growth has to be paid for out of
        // that room.
        disk.Size = disk.Used;
        for (int i = 0; i < 200; i++)
        {
            var growing = new GameRecordCS { baseCS = { key = "abcdefgh" }, account = new('x', i * 100) };
            files.Save(Sample.Of(typeof(ItemCs), 3), growing);
            // The record grows by 100 characters a round, and no round may fail, also after the
            // attempted backup. The last one has 199 * 100 = 19900 characters, which is checked
            // below.
            Assert.True(files.Flush());
            if (i == 100) await files.BackUp("1", Day);   // there may be no room for that
        }
        files = new(disk.After(Damage.Lost), Sample.EntryKey);
        Assert.Equal((3, 19900), (Seed(files.Load<ItemCs>()), files.Load<GameRecordCS>().account.Length));
    }

    [Fact]
    public async Task Deleted_account_leaves_no_file_on_a_full_disk()
    {
        MemoryDisk disk = await Account(withBackup: false);
        var files = new SaveFiles(disk, Sample.EntryKey);
        disk.Size = disk.Used;
        // Fits into the journal, but not a second time into its own file.
        files.Save(new GameRecordCS { baseCS = { key = "abcdefgh" }, account = new('x', 600_000) });
        Assert.True(files.Flush());
        // A save is still waiting in the journal for its own file. It must neither stop the
        // deletion nor bring a file back.
        Assert.True(files.Clear());
        Assert.Empty(disk.List(SavePaths.Data));
    }

    [Fact]
    public async Task Backup_is_restored_whole_or_not_at_all()
    {
        MemoryDisk disk = await Account(withBackup: true);
        var files = new SaveFiles(disk, Sample.EntryKey);
        Backup backup = Assert.Single(files.Backups());
        Assert.Equal(("1", Day), (backup.playerId, backup.day));

        string copy = SavePaths.BackupCopy(backup.folder, typeof(ItemCs), Sample.EntryKey);
        byte[] sound = disk.Read(copy)!;
        Break(disk, copy, "cut");
        // The copies are checked before anything is replaced: one bad bag refuses the whole
        // backup, and the current account stays at seed 2.
        Assert.False(files.Restore(backup));
        Assert.Equal(2, Seed(files.Load<ItemCs>()));

        disk.Write(copy, sound);
        // Sound but unreadable counts like damaged here.
        disk.BadSpot = copy;
        Assert.False(files.Restore(backup));
        disk.BadSpot = BagFile;
        // A backup without the unreadable bag would be incomplete, so none is made.
        Assert.False(await files.BackUp("1", Day));
        disk.BadSpot = null;
        Assert.True(files.Restore(backup, "1"));
        Assert.False(files.Save(Sample.Account(3)));   // the game still holds the other account
        Assert.Equal(1, Seed(new SaveFiles(disk, Sample.EntryKey).Load<ItemCs>()));
        // The replaced account was kept as well and is the more recent one, but it holds seed 2.
        // The repair has to pick the bag that belongs to the restored account.
        Break(disk, BagFile, "cut");
        Assert.Equal(1, Seed(new SaveFiles(disk, Sample.EntryKey).Load<ItemCs>()));   // not from the replaced account
    }

    [Fact]
    public async Task Account_is_only_replaced_when_the_disk_has_room_to_keep_it()
    {
        HashSet<bool> answers = [];
        // Tries 0 to 39,500 bytes of room in steps of 500, and then plenty, to meet the points at
        // which space runs out during the exchange.
        foreach (int room in Enumerable.Range(0, 80).Select(static step => step * 500).Append(1_000_000))
        {
            MemoryDisk disk = await Account(withBackup: true);
            var files = new SaveFiles(disk, Sample.EntryKey);
            // Without this the reserve could supply room that the test doesn't count.
            disk.Delete(SavePaths.Reserve);   // was given up earlier
            disk.Size = disk.Used + room;
            bool isRestored = files.Restore(files.Backups()[0], "1");
            answers.Add(isRestored);
            files.Close();
            files = new(disk, Sample.EntryKey);
            Assert.Equal(isRestored ? 1 : 2, Seed(files.Load<ItemCs>()));
            Backup? old = files.Backups().FirstOrDefault(static backup => backup.GaveWay);
            // If the exchange took place, the old account must be among the backups and restorable
            // itself. If not, no such backup may be left behind.
            Assert.Equal(isRestored, old != null && files.Restore(old));
        }
        // Both outcomes must have occurred, otherwise the sizes tried would no longer show the
        // boundary.
        Assert.Equal(2, answers.Count);
    }

    [Fact]
    public async Task Unwritable_backup_doesnt_keep_saves_from_being_written()
    {
        MemoryDisk disk = await Account(withBackup: false);
        var files = new SaveFiles(disk, Sample.EntryKey);
        disk.BadSpot = SavePaths.Backups;
        // Succeeds although the folder can't be written. The promise is checked at the end, where
        // the backup is listed and can be restored after a new start.
        Assert.True(await files.BackUp("1", Day));
        for (int seed = 3; seed < 9; seed++)
            for (int i = 0; i < 40; i++)
            {
                files.Save(Sample.Of(typeof(ItemCs), seed));
                Assert.True(files.Flush());
            }
        // There were 6 * 40 = 240 saves. The journal must shrink in between, although the backup
        // never reaches its folder.
        Assert.InRange(disk.List(SavePaths.Journal).Count, 1, 70);
        files.Close();
        // Reads the file past SaveFiles, so that the journal can't stand in for it.
        Assert.Equal(8, Seed(SaveCodec.Decode<ItemCs>(disk.Read(BagFile)!)!));

        files = new(disk, Sample.EntryKey);
        Assert.True(files.Restore(Assert.Single(files.Backups())));
    }

    [Fact]
    public async Task Backups_dated_in_the_future_are_deleted_first()
    {
        var files = new SaveFiles(new MemoryDisk(), Sample.EntryKey) { Now = () => Day.AddDays(2) };
        files.Save(Sample.Account(1));
        // Today is day 2 here, so 900 and 901 lie in the future. By date alone they would count as
        // the newest and push out real backups.
        foreach (int days in (int[])[900, 0, 901, 2, 1]) Assert.True(await files.BackUp("1", Day.AddDays(days)));
        Assert.True(await files.BackUp("2", Day.AddDays(-1)));
        files.TrimBackups(3);
        // The limit of 3 holds per player: player 1 keeps days 2, 1 and 0, and the single backup
        // of player 2 stays too.
        Assert.Equal([("1", 2), ("1", 1), ("1", 0), ("2", -1)], files.Backups().Select(backup => (backup.playerId, (backup.day - Day).Days)));
    }

    [Fact]
    public void Links_are_replaced_by_files_and_never_followed_for_ever()
    {
        if (OperatingSystem.IsWindows()) return;   // where only administrators make links
        string root = Directory.CreateTempSubdirectory().FullName, precious = Path.Combine(root, "precious");
        try
        {
            File.WriteAllText(precious, "precious");
            File.CreateSymbolicLink(Path.Combine(root, SavePaths.Reserve), precious);
            string backups = Directory.CreateDirectory(Path.Combine(root, SavePaths.Backups)).FullName;
            // Both links lead back to the folder that they are in, so a search that follows them
            // doubles its paths at each level.
            foreach (string link in new[] { "a", "b" }) Directory.CreateSymbolicLink(Path.Combine(backups, link), backups);

            var files = new SaveFiles(new DiskFiles(root), Sample.EntryKey);
            Assert.Empty(files.Backups());
            files.Close();
            Assert.Equal("precious", File.ReadAllText(precious));
        }
        finally { Directory.Delete(root, recursive: true); }
    }

    /// <summary>Uses a real folder. Most other tests keep their files in memory.</summary>
    [Fact]
    public async Task Account_is_found_on_a_real_disk_after_its_folder_moved()
    {
        string root = Directory.CreateTempSubdirectory().FullName, moved = root + "-moved";
        try
        {
            var files = new SaveFiles(new DiskFiles(root), Sample.EntryKey);
            files.Save(Sample.Account(1));
            Assert.True(files.Flush());
            files.Save(Sample.Account(2));
            Assert.True(await files.BackUp("1", Day));   // and then the program is killed
            // The first instance isn't closed, so the second save may be in the journal only. It
            // must be found there without depending on the old path of the folder.
            Directory.Move(root, moved);

            files = new(new DiskFiles(moved), "otherKey");
            // The key on the disk wins over the one that was passed in.
            Assert.Equal(Sample.EntryKey, files.Load<MainDBKeyCS>().main_key);
            Assert.Equal(2, Seed(files.Load<ItemCs>()));
            Assert.Single(files.Backups());
            Assert.Empty(files.Faults);
            files.Close();
            // After closing there is one file per component, with no temporary file left beside
            // them.
            Assert.Equal(SaveFiles.Components.Count, Directory.GetFiles(Path.Combine(moved, SavePaths.Data)).Length);
        }
        finally { if (Directory.Exists(moved)) Directory.Delete(moved, recursive: true); }
    }
}
