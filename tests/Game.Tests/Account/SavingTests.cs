/*
 * Checks that an account outlives quitting, lost or damaged files, failed writes, deletion and the
 * restoring of backups. Most tests play a session on a MemoryDisk, harm the disk or the
 * preferences, and load a second TestGame from the same disk. Play makes the usual first session
 * and Quit ends a game and returns its records as text, so two sessions can be compared.
 * AccountMag, Preferences and Device are static, so one game is disposed before the next one is
 * made.
 */
using ProtoBuf;

namespace Qelmarch.Game.Tests.Account;

public sealed class SavingTests
{
    const uint Hood = 45050;

    [Fact]
    public void Next_start_loads_the_account_as_it_was_saved()
    {
        var disk = new MemoryDisk();
        Dictionary<SaveRequestId, string> left = Play(disk);
        using TestGame next = new TestGame().Load(disk);
        // The second session changes nothing before it quits, so each record must print exactly as
        // it did at the end of the first.
        Assert.Equal(left, Quit(next));
    }

    [Fact]
    public void Broken_record_doesnt_keep_others_from_being_saved()
    {
        var disk = new MemoryDisk();
        using (var game = new TestGame().Load(disk))
        {
            // The serializer can't write a null entry in a list, so saving this record fails.
            game.Account.storeReceiptCS.list.Add(null!);
            CNetSys.LocalSave(SaveRequestId.E_StoreReceiptCS);
            game.Account.AddMoney(ECoinType.Gold, 5);
            Device.TellQuitting();
        }
        using var next = new TestGame().Load(disk);
        // The gold belongs to another record, which must be written in spite of the failure.
        Assert.Equal(5ul, next.Account.accountCS.coin);
    }

    /// <summary>
    /// Title 45 is shown for a missing file and 7 for one that can't be read. The row without a
    /// type loses all files but the main key.
    /// </summary>
    [Theory]
    [InlineData(typeof(ItemCs), true, "45")]
    [InlineData(typeof(AccountDataCS), true, "45")]
    [InlineData(typeof(ItemCs), false, "7")]
    [InlineData(null, true, "45")]
    public void Lost_file_stops_the_game_until_the_player_decides(Type? component, bool gone, string title)
    {
        var disk = new MemoryDisk();
        Play(disk);
        // With a backup left, lost files would be replaced from it and no question asked.
        disk.Clear(SavePaths.Backups);
        string key = AccountMag.EntryKey, file = SavePaths.Component(component ?? typeof(HeroDataCS), key);
        if (component == null) KeepOnlyMainKey(disk);
        else if (gone) disk.Delete(file);
        else disk.Write(file, disk.Read(file).AsSpan(0, 20));

        using (var game = new TestGame().Load(disk))
        {
            Assert.Equal((title, false), (ConfirmWinSys.Instance.Title, game.Account.IsSound));
            // While the question is open even a full save must not write, or an empty record would
            // take the place of the lost one. The file is looked for after the next second.
            CNetSys.LocalSave(SaveRequestId.E_All);
            game.Run(1);
            Assert.Equal(gone, disk.Read(file) == null);
            // Yes ends the game and leaves the disk as it is, so the next start asks again.
            ConfirmWinSys.Instance.Answer(true);
            Assert.Equal(1, game.Device.Quits);
        }
        using (var game = new TestGame().Load(disk))
        {
            // No accepts the loss: the account counts as sound, is saved, and the third start has
            // nothing to ask.
            ConfirmWinSys.Instance.Answer(false);
            Assert.True(game.Account.IsSound);
            game.Account.OninitData();
            game.Run(1);
        }
        using (var game = new TestGame().Load(disk))
        {
            Assert.True(game.Account.IsSound);
            // Coins are in the account record, so the 999 survive only where the bag alone was
            // lost.
            Assert.Equal(component == typeof(ItemCs) ? 999ul : 0, game.Account.accountCS.coin);
        }
    }

    [Fact]
    public void Lost_files_are_replaced_by_the_backup_of_the_last_run()
    {
        var disk = new MemoryDisk();
        Play(disk);
        KeepOnlyMainKey(disk);
        using var game = new TestGame().Load(disk);
        // Coins and hoods come from two different records, and neither of their files was left in
        // the data folder.
        Assert.Equal((true, 999ul, 2u), (game.Account.IsSound, game.Account.accountCS.coin, game.Account.GetItemCount(Hood)));
    }

    [Fact]
    public void Lost_main_key_is_found_in_the_preferences()
    {
        var disk = new MemoryDisk();
        Play(disk);
        disk.Delete(SavePaths.Component(typeof(MainDBKeyCS), ""));
        (string id, string key) = (AccountMag.PlayerID, AccountMag.EntryKey);
        // Id and key are read before this line and put back after it, so they are there whatever a
        // new TestGame does to the preferences. This must happen before Load, which looks for
        // them.
        using var game = new TestGame();
        (AccountMag.PlayerID, AccountMag.EntryKey) = (id, key);
        game.Load(disk);
        Assert.True(game.Account.IsSound);
        Assert.Equal((999ul, id, key), (game.Account.accountCS.coin, game.Account.mainDbKeyCS.baseCS.playerID, game.Account.mainDbKeyCS.main_key));
    }

    [Fact]
    public void Sum_of_recharges_survives_lost_preferences()
    {
        var disk = new MemoryDisk();
        using (var game = new TestGame().Load(disk))
        {
            AccountMag.TotalRecharge = 500;
            Device.TellQuitting();
        }
        using var next = new TestGame().Load(disk);
        // Adding reads the old sum first. The preferences of the new game don't have it, so the
        // 500 must come from the account record; otherwise the result would be 6.
        AccountMag.TotalRecharge += 6;
        Assert.Equal(506ul, next.Account.accountCS.totalRecharge);
    }

    [Fact]
    public void Deleted_account_begins_anew_and_keeps_its_backups()
    {
        var disk = new MemoryDisk();
        Play(disk);
        using (var old = new TestGame().Load(disk))
        {
            old.Account.AddMoney(ECoinType.Gold, 1);
            Preferences.Secrets.Set("FtpPassword", "operators");
            Utility.ClearGameDataAndQuit();
            Assert.Equal("operators", RemoteSetControl.Secret("FtpPassword"));   // their file doesn't have it any more
            // Quitting normally saves, but after the deletion it must not write the old account
            // back.
            Device.TellQuitting();
        }
        using var game = new TestGame().Load(disk);
        Assert.Equal((true, 0ul, 1), (game.Account.IsSound, game.Account.accountCS.coin, game.Account.Backups.Count));
    }

    [Fact]
    public void Account_is_complete_again_after_its_files_couldnt_all_be_deleted()
    {
        var disk = new MemoryDisk();
        Play(disk);
        using (var game = new TestGame().Load(disk))
        {
            game.Run(1);
            // Throws as soon as fewer than half of the files are left, so the deletion breaks off
            // midway.
            disk.Stepping = () =>
            {
                if (disk.List(SavePaths.Data).Count < SaveFiles.Components.Count / 2) throw new IOException("No power.");
            };
            Utility.ClearGameDataAndQuit();
            disk.Stepping = null;
            // Makes sure that some files are really gone; otherwise the rest would prove nothing.
            Assert.NotEqual(SaveFiles.Components.Count, disk.List(SavePaths.Data).Count);
            Assert.Equal(0, game.Device.Quits);
            // The game hasn't quit and the disk works again, so the missing files are to be
            // written now from the records in memory.
            game.Run(1);
            Device.TellQuitting();
        }
        // Without backups the next start can only use the data files themselves.
        disk.Clear(SavePaths.Backups);
        using TestGame next = new TestGame().Load(disk);
        Assert.Equal((true, 999ul), (next.Account.IsSound, next.Account.accountCS.coin));
    }

    [Fact]
    public void Backup_of_a_day_can_be_restored()
    {
        var disk = new MemoryDisk();
        using (var game = new TestGame().Load(disk))
        {
            game.Account.AddMoney(ECoinType.Gold, 70);
            CNetSys.BackupAll();
            // The backup is finished while the game runs, and its time stays 0 until then.
            Assert.True(game.RunUntil(() => game.Account.accountCS.file_copy_time != 0));
            Assert.Equal(PlatformTime.Now.Date, game.Account.GetLastFileCopyTime().Date);

            // Account and backup now differ, 0 against 70, so the last line can tell which one was
            // loaded.
            game.Account.ReduceMoney(ECoinType.Gold, 70);
            game.Run(1);
            Assert.True(game.Account.RestoreAll(Assert.Single(game.Account.Backups)));
            // Gold that comes in after the restoring must not be saved over the restored files.
            // The next start finds 70, not 71 or 1.
            game.Account.AddMoney(ECoinType.Gold, 1);
            game.Run(9);
            // The game ends by itself so that the restored files are loaded by a new start.
            Assert.Equal(1, game.Device.Quits);
        }
        using var next = new TestGame().Load(disk);
        Assert.Equal(70ul, next.Account.accountCS.coin);
    }

    [Fact]
    public void Cards_pay_a_restored_account_on_a_day_on_which_they_paid_the_replaced_one()
    {
        var disk = new MemoryDisk();
        Preferences settings;
        using (var game = new TestGame("2030-04-30").Load(disk))
        {
            // The preferences are kept for the second game, as on a device, where restoring an
            // account doesn't turn them back.
            settings = Preferences.Player;
            game.Begin();
            game.Account.SetCard(1, held: true);
            CNetSys.BackupAll();
            Assert.True(game.RunUntil(() => game.Account.accountCS.file_copy_time != 0));
            PlatformTime.Set(PlatformTime.Now.AddDays(1));
            game.Account.NewDay();
            // The card pays 120 on the day after the backup, so the backup knows nothing of this
            // payment.
            Assert.Equal(120ul, game.Account.accountCS.diamond);
            Assert.True(game.Account.RestoreAll(Assert.Single(game.Account.Backups)));
        }
        using var next = new TestGame();
        Preferences.Player = settings;
        next.Load(disk).Begin();
        next.Run(1);
        // Whatever the preferences remember of the payment to the replaced account, the restored
        // one must get its own 120.
        Assert.Equal(120ul, next.Account.accountCS.diamond);
    }

    [Fact]
    public void All_records_are_written_again_after_a_failed_backup()
    {
        var disk = new MemoryDisk();
        using TestGame game = new TestGame().Load(disk);
        using var witness = new Witness();
        game.Run(.1);
        // Drops what was told at the start, so that a full save found below comes after the
        // backup.
        witness.Told();
        // Leaves the disk no step, which makes the backup fail.
        disk.StepsLeft = 0;
        CNetSys.BackupAll();
        Assert.True(game.RunUntil(() => witness.Told().Contains("save All")));
    }

    [Fact]
    public void Closed_folder_is_asked_for_until_the_player_refuses()
    {
        using TestGame game = new TestGame().Load();
        string folder = game.Device.DataFolder;
        Directory.Delete(folder, recursive: true);
        File.WriteAllText(folder, "");   // in place of the folder, so that nothing can be written there

        Assert.True(IsAskedByBackup());
        ConfirmWinSys.Instance.Answer(false);
        // After a refusal the automatic backup doesn't ask again.
        Assert.False(IsAskedByBackup());

        // A check that isn't automatic asks in spite of the refusal; its question is answered
        // below.
        Assert.False(game.Account.CheckRW(isAuto: false));
        // Out of the way before the answer, so that the folder can be made again.
        File.Delete(folder);
        ConfirmWinSys.Instance.Answer(true);
        Assert.Equal((false, false, true), (CGameRoot.SystemIsOn(SystemEnum.ConfirmWin), game.Account.PermissionRefused, game.Account.CheckRW(isAuto: false)));

        bool IsAskedByBackup()
        {
            CNetSys.BackupAll();
            game.Run(1);
            return CGameRoot.SystemIsOn(SystemEnum.ConfirmWin);
        }
    }

    [Fact]
    public void Account_goes_on_under_another_player_id()
    {
        using var game = new TestGame().Load();
        string id = AccountMag.PlayerID;
        game.Account.CheckBackupReady();
        Assert.Equal(id, AccountMag.PlayerID);
        // Without this flag the check above kept the id. With it the account gets a new one, which
        // must reach its records too.
        game.Account.LockBackupflag();
        game.Account.CheckBackupReady();
        Assert.StartsWith("3", AccountMag.PlayerID);
        Assert.Equal((AccountMag.PlayerID, false), (game.Account.bagCS.baseCS.playerID, game.Account.GetBackUpReady()));
    }

    /// <summary>Plays a first session, which ends with 999 gold and two hoods.</summary>
    static Dictionary<SaveRequestId, string> Play(MemoryDisk disk)
    {
        using TestGame game = new TestGame().Load(disk);
        game.Begin();
        game.Run(1);
        game.Account.AddMoney(ECoinType.Gold, 1000);
        game.Account.AddItemOne(Hood, 2);
        game.Account.ReduceMoney(ECoinType.Gold, 1);
        return Quit(game);
    }

    /// <summary>The account as it was when the game ended, with a purchase of the last frame.</summary>
    static Dictionary<SaveRequestId, string> Quit(TestGame game)
    {
        Device.TellQuitting();
        game.Account.AddMoney(ECoinType.Gold, 5);   // after the last save
        // The second notice must not save again: the 5 gold are never loaded, and the tests find
        // 999, not 1004.
        Device.TellQuitting();
        // Takes them out of the record, so that the result shows what was saved.
        game.Account.accountCS.coin -= 5;
        // Ids without a record of their own are left out.
        return Enum.GetValues<SaveRequestId>().Where(id => game.Account.Component(id) != null)
            .ToDictionary(id => id, id => Print(game.Account.Component(id)!));
    }

    static string Print(ISaveRecord record)
    {
        // Works on a copy, because the live record must keep its own baseCS.
        var copy = (ISaveRecord)Serializer.NonGeneric.DeepClone(record);
        // Only player id and key are kept, so nothing else in baseCS can make two sessions differ.
        copy.baseCS = new() { playerID = record.baseCS.playerID, key = record.baseCS.key };
        var bytes = new MemoryStream();
        Serializer.NonGeneric.Serialize(bytes, copy);
        return Convert.ToHexString(bytes.ToArray());
    }

    static void KeepOnlyMainKey(MemoryDisk disk)
    {
        string file = SavePaths.Component(typeof(MainDBKeyCS), "");
        // Read before the folder is cleared, which deletes this file too.
        byte[] key = disk.Read(file)!;
        disk.Clear(SavePaths.Data);
        disk.Write(file, key);
    }
}
