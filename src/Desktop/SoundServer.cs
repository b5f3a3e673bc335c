using System.Runtime.InteropServices;
using Qelmarch.Engine;

namespace Qelmarch.Desktop;

/// <summary>
/// The loudspeakers where PulseAudio or PipeWire has them, asked for directly: the window library crashes over a server that has
/// none, and finds no server again that was started anew.
/// </summary>
static unsafe class SoundServer
{
    const string Library = "libpulse-simple.so.0";
    const int Playback = 1, Floats = 5, NothingToPlayOn = 5;
    const int RestMilliseconds = 3000;
    /// <summary>How long the start of the game waits for the server's answer. Sound from a slower server begins later.</summary>
    const int AnswerMilliseconds = 500;
    /// <summary>Pairs of samples handed over at once, and as many as lie ready: a fiftieth and a fifteenth of a second.</summary>
    const int Part = 882, Ready = 2940;

    struct Spec { public int Format, Rate; public byte Channels; }
    struct Room { public int Most, Wanted, First, Least, Recorded; }

    /// <summary>From now on, whatever comes and goes. False where there is no such server.</summary>
    /// <param name="isAwaited">It may come later.</param>
    public static bool Play(bool isAwaited)
    {
        // A server that hangs must not hang the game: only the sound thread waits for it.
        var isServed = new TaskCompletionSource<bool>();
        new Thread(() =>
        {
            nint line = 0;
            try
            {
                line = Open(out int fault);
                isServed.TrySetResult(line != 0 || fault == NothingToPlayOn || isAwaited);
            }
            catch (DllNotFoundException) { isServed.TrySetResult(false); }
            if (isServed.Task.Result) Serve(line);
        }) { IsBackground = true, Priority = ThreadPriority.Highest, Name = "Sound" }.Start();
        if (!isServed.Task.Wait(AnswerMilliseconds)) isServed.TrySetResult(true);
        return isServed.Task.Result;
    }

    static nint Open(out int fault)
    {
        var spec = new Spec { Format = Floats, Rate = SoundDevice.Rate, Channels = 2 };
        var room = new Room { Most = -1, Wanted = Ready * 2 * sizeof(float), First = -1, Least = -1, Recorded = -1 };
        return Connect(null, "Qelmarch", Playback, null, "Qelmarch", spec, 0, room, out fault);
    }

    static void Serve(nint line)
    {
        var mixed = new float[Part * 2];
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
    static extern nint Connect(string? server, string name, int direction, string? device, string stream, in Spec spec, nint map, in Room room, out int fault);
    [DllImport(Library, EntryPoint = "pa_simple_write")]
    static extern int Write(nint line, float[] samples, nint bytes, out int fault);
    [DllImport(Library, EntryPoint = "pa_simple_free")]
    static extern void Close(nint line);
}
