using ProtoBuf;

namespace Qelmarch.Game;

// Sending the account to another machine, and taking it over there.
public sealed partial class CNetSys
{
    /// <summary>Record whose message also carries the records without a message of their own.</summary>
    static readonly Type Carrier = typeof(AccountRecordCS);

    /// <summary>Records that are sent. The others belong to this machine.</summary>
    static IEnumerable<Type> SentRecords => SaveFiles.Components.Where(static type => type != typeof(MainDBKeyCS) && type != typeof(EquipBackUpCs));
    /// <summary>Records that are sent without a message of their own.</summary>
    static IEnumerable<Type> CarriedRecords => SentRecords.Except(SaveCmdCode.All.Select(static part => part.record));

    /// <summary>Bodies of all messages. All records get the same time, so that parts of two uploads can't be mixed.</summary>
    public byte[][] Pack()
    {
        foreach (Type type in SentRecords) Stamp(RecordOf(type).baseCS);
        return [.. SaveCmdCode.All.Select(Pack)];
    }

    /// <summary>Body of one message.</summary>
    byte[] Pack(SaveCmdCode part)
    {
        ISaveRecord own = RecordOf(part.record);
        part.record.GetField(nameof(AccountDataCS.account))!.SetValue(own, AccountMag.AccountNum);
        byte[] record = SaveCodec.Encode(own);
        if (part.record != Carrier) return record;
        var extra = new ExtraRecords
        {
            pieces = [.. CarriedRecords.Select(type => new ExtraRecords.ExtraRecord { name = type.Name, record = SaveCodec.Encode(RecordOf(type)) })],
        };
        return [.. record, .. Bytes(extra)];
    }

    /// <summary>Records in the bodies of messages; null when one is missing, damaged or from another upload. Can take longer than a frame.</summary>
    internal static IReadOnlyList<ISaveRecord>? Unpack(IReadOnlyDictionary<SaveCmdCode, byte[]> parts)
    {
        List<ISaveRecord> account = [];
        foreach (SaveCmdCode part in SaveCmdCode.All)
        {
            if (!parts.TryGetValue(part, out byte[]? bytes)) return null;
            if (part.record == Carrier) bytes = TakeExtraRecords(bytes, account);
            if (SaveCodec.Read(part.record, bytes) is not { } record) return null;
            account.Add(record);
        }
        return account.DistinctBy(static record => record.baseCS.cache_time).Count() == 1 && IsPlayed(account) ? account : null;
    }

    /// <summary>True when the records belong to an account that was played, with a valid player id and date.</summary>
    static bool IsPlayed(List<ISaveRecord> account)
    {
        const int LongestId = 20;
        AccountDataCS own = account.OfType<AccountDataCS>().Single();
        return own.level > 0 && account.OfType<HeroDataCS>().Single().heros.Count > 0
            && own.baseCS.playerID.Length <= LongestId && own.baseCS.playerID.All(char.IsAsciiDigit)
            && own.baseCS.cache_time >= 0 && own.baseCS.cache_time <= DateTime.MaxValue.Ticks;
    }

    /// <summary>Replaces this account, which stays among the backups. False when the disk refuses; otherwise the game must end.</summary>
    internal bool TakeOver(IReadOnlyList<ISaveRecord> account)
    {
        var own = account.OfType<AccountDataCS>().Single();
        string playerId = own.baseCS.playerID.Length > 0 ? own.baseCS.playerID : AccountMag.PlayerID;
        own.file_num = SaveFiles.Components.Count;
        own.backupflag = 0;
        account.OfType<ShopRefreshCs>().Single().island_reset = 1;
        account.OfType<RoleSpawnCS>().Single().checkF = new();
        account.OfType<GameCfgCS>().Single().last_record = Now;

        // records that weren't sent start empty; the keys belong to this machine
        List<ISaveRecord> all = [mainDbKeyCS, .. account];
        all.AddRange(SaveFiles.Components.Except(all.Select(static record => record.GetType()))
            .Select(static type => (ISaveRecord)Activator.CreateInstance(type)!));
        string before = AccountMag.PlayerID;
        foreach (ISaveRecord record in all)
        {
            if (record.baseCS.key.Length == 0) InitGameBaseCS(record.baseCS);
            record.baseCS.playerID = playerId;
        }
        if (!Files.Replace(all, before, PlatformTime.Now.Date))
        {
            mainDbKeyCS.baseCS.playerID = before;
            return false;
        }
        ForgetPaidCards();
        AccountMag.PlayerID = playerId;
        AccountMag.IsRestoreFile = "yes";
        AccountMag.TotalRecharge = own.totalRecharge;
        return true;
    }

    /// <summary>Files of a backup of this moment, for another player id.</summary>
    public IReadOnlyDictionary<string, byte[]> CopyFor(string playerId)
    {
        string before = AccountMag.PlayerID;
        Dictionary<string, byte[]> files = [];
        foreach (ISaveRecord record in All().Append(equipCS_backup))
        {
            record.baseCS.playerID = playerId;
            Stamp(record.baseCS);
            files[Path.GetFileName(SavePaths.BackupCopy("", record.GetType(), AccountMag.EntryKey))] = SaveCodec.Encode(record);
            record.baseCS.playerID = before;
        }
        return files;
    }

    /// <summary>Adds the files of a backup. Null when the disk refuses.</summary>
    public Backup? KeepCopy(string playerId, IReadOnlyDictionary<string, byte[]> files) => Files.Keep(playerId, PlatformTime.Now.Date, files);

    public void SetBackupFlag(uint flag)
    {
        accountCS.backupflag = flag;
        LocalSave(SaveRequestId.E_AccountDataCS);
    }

    ISaveRecord RecordOf(Type type) => (ISaveRecord)Components.Values.First(field => field.FieldType == type).GetValue(this)!;

    /// <summary>Adds the records that the carrier's message brought, and returns the bytes of the carrier itself.</summary>
    static byte[] TakeExtraRecords(byte[] bytes, List<ISaveRecord> account)
    {
        ExtraRecords extra;
        try { extra = Serializer.Deserialize<ExtraRecords>(bytes.AsMemory()); }
        catch (Exception) { return []; }   // the serialiser throws whatever foreign bytes lead it to
        foreach (Type type in CarriedRecords)
            if (extra.pieces.Find(piece => piece.name == type.Name) is { } piece && SaveCodec.Read(type, piece.record) is { } record) account.Add(record);
        byte[] tail = Bytes(extra);
        return tail.Length > 0 && bytes.AsSpan().EndsWith(tail) ? bytes[..^tail.Length] : bytes;
    }

    static byte[] Bytes(ExtraRecords extra)
    {
        using var stream = new MemoryStream();
        Serializer.Serialize(stream, extra);
        return stream.ToArray();
    }
}
