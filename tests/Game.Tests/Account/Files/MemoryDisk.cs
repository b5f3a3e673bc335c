namespace Qelmarch.Game.Tests.Account;

/// <summary>What a power cut does to bytes that weren't flushed.</summary>
public enum Damage { Lost, Half, Zeros }

/// <summary>
/// A disk in memory that knows what would survive a power cut: flushed bytes, and names that were given before a flush.
/// </summary>
sealed class MemoryDisk : IFiles
{
    sealed class Content
    {
        public byte[] Now = [];
        public byte[]? Flushed;
    }

    readonly Lock busy = new();   // saves are written beside the game
    readonly Dictionary<string, Content> names = [];
    Dictionary<string, Content> flushedNames = [];

    /// <summary>Number of steps after which all others fail.</summary>
    public int StepsLeft { get; set; } = int.MaxValue;
    /// <summary>Called before every step.</summary>
    public Action? Stepping { get; set; }

    public long Used { get { lock (busy) return names.Values.Sum(content => (long)content.Now.Length); } }
    /// <summary>Bytes that fit on the disk. A write that needs more is cut off.</summary>
    public long Size { get; set; } = long.MaxValue;

    /// <summary>Files with this in their path can be neither read nor written.</summary>
    public string? BadSpot { get; set; }
    /// <summary>File that can be written, but not flushed.</summary>
    public string? Unflushable { get; set; }

    /// <summary>The disk as the next start finds it.</summary>
    public MemoryDisk After(Damage damage)
    {
        var left = new MemoryDisk();
        lock (busy)
            foreach ((string name, Content content) in damage == Damage.Lost ? flushedNames : names)
            {
                bool isSafe = content.Flushed != null && (damage == Damage.Lost || content.Flushed == content.Now);
                byte[] bytes = isSafe ? content.Flushed! : damage switch
                {
                    Damage.Half => content.Now[..(content.Now.Length / 2)],
                    Damage.Zeros => new byte[content.Now.Length],
                    _ => [],
                };
                left.names[name] = new() { Now = bytes, Flushed = bytes };
            }
        left.flushedNames = new(left.names);
        return left;
    }

    public byte[]? Read(string file)
    {
        Touch(file);
        lock (busy) return names.GetValueOrDefault(file)?.Now;
    }

    public IReadOnlyList<string> List(string folder)
    {
        lock (busy) return [.. names.Keys.Where(name => name.StartsWith(folder + "/")).Order(StringComparer.Ordinal)];
    }

    public void Write(string file, ReadOnlySpan<byte> bytes)
    {
        lock (busy)
        {
            Step();
            Touch(file);
            if (!names.TryGetValue(file, out Content? content)) names[file] = content = new();
            long room = Size - Used + content.Now.Length;
            content.Now = bytes[..(int)Math.Min(room, bytes.Length)].ToArray();
            if (room < bytes.Length) throw new IOException("No room.");
        }
    }

    public void Flush(string file)
    {
        lock (busy)
        {
            Step();
            if (file == Unflushable) throw new IOException("Not flushed.");
            names[file].Flushed = names[file].Now;
            flushedNames = new(names);
        }
    }

    public void Delete(string file)
    {
        lock (busy)
        {
            Step();
            names.Remove(file);
        }
    }

    public void Clear(string folder)
    {
        foreach (string file in List(folder)) Delete(file);
    }

    void Touch(string file)
    {
        if (BadSpot != null && file.Contains(BadSpot)) throw new IOException("Bad spot.");
    }

    void Step()
    {
        if (StepsLeft-- <= 0) throw new IOException("No power.");
        Stepping?.Invoke();
    }
}
