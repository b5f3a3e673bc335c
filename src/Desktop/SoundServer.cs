using System.Runtime.InteropServices;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>
/// Plays sound through PulseAudio or PipeWire directly. The window library crashes when the server has no device, and doesn't find a server that was
/// restarted.
/// </summary>
static unsafe class SoundServer
{
    const string Library = "libpulse-simple.so.0";
    // Numbers of the server's library: a direction, a format of samples, and the fault when the server has no device.
    const int Playback = 1, Floats = 5, NothingToPlayOn = 5;
    /// <summary>How long the sound thread waits before it looks for a server again.</summary>
    const int RestMilliseconds = 3000;
    /// <summary>Pairs of samples that are written at once: a fiftieth of a second.</summary>
    const int PairsAtOnce = 882;
    /// <summary>Pairs of samples that the server holds ready: a fifteenth of a second.</summary>
    const int PairsReady = 2940;
    /// <summary>How long the start of the game waits for the server's answer. Sound from a slower server begins later.</summary>
    const int AnswerMilliseconds = 500;

    struct Spec { public int Format, Rate; public byte Channels; }
    /// <summary>How many bytes the sound server buffers; -1 leaves it to the server.</summary>
    struct BufferSizes { public int Most, Wanted, First, Least, Recorded; }

    /// <summary>Starts the sound thread, which reconnects by itself. False without a sound server.</summary>
    /// <param name="isAwaited">Starts the thread even when the server isn't running yet.</param>
    public static bool Play(bool isAwaited)
    {
        if (!NativeLibrary.TryLoad(Library, out _)) return false;
        // A server that hangs must not hang the game: only the sound thread waits for it.
        var isServed = new TaskCompletionSource<bool>();
        new Thread(() =>
        {
            nint line = Open(out int fault);
            isServed.TrySetResult(line != 0 || fault == NothingToPlayOn || isAwaited);
            if (isServed.Task.Result) Serve(line);
        })
        { IsBackground = true, Priority = ThreadPriority.Highest, Name = "Sound" }.Start();
        if (!isServed.Task.Wait(AnswerMilliseconds)) isServed.TrySetResult(true);
        return isServed.Task.Result;
    }

    static nint Open(out int fault)
    {
        var spec = new Spec { Format = Floats, Rate = SoundDevice.Rate, Channels = 2 };
        var sizes = new BufferSizes { Most = -1, Wanted = PairsReady * 2 * sizeof(float), First = -1, Least = -1, Recorded = -1 };
        return Connect(null, "Qelmarch", Playback, null, "Qelmarch", spec, 0, sizes, out fault);
    }

    static void Serve(nint line)
    {
        var mixed = new float[PairsAtOnce * 2];
        while (true)
        {
            if (line != 0)
            {
                do Mixer.Fill(mixed, SoundDevice.Rate);
                while (Write(line, mixed, mixed.Length * sizeof(float), out _) >= 0);
                Close(line);
            }
            Thread.Sleep(RestMilliseconds);
            line = Open(out _);
        }
    }

    [DllImport(Library, EntryPoint = "pa_simple_new")]
    static extern nint Connect(
        string? server, string name, int direction, string? device, string stream, in Spec spec, nint map, in BufferSizes sizes, out int fault);
    [DllImport(Library, EntryPoint = "pa_simple_write")]
    static extern int Write(nint line, float[] samples, nint bytes, out int fault);
    [DllImport(Library, EntryPoint = "pa_simple_free")]
    static extern void Close(nint line);
}
