using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Qelmarch.Engine;
using SDL;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>Plays the mixed sound. Without a sound device the game is silent and otherwise the same.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    public const int Rate = 44100;

    static readonly float[] Mixed = new float[4096];
    SDL_AudioStream* stream;

    public SoundDevice()
    {
        if (OperatingSystem.IsLinux() && SoundServer.Play(isAwaited: false)) return;
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO)) Open();
        if (stream != null) return;
        Log.Info($"No sound: {SDL_GetError()}");
        if (!OperatingSystem.IsLinux() || !SoundServer.Play(isAwaited: true)) return;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);   // the sound server is enough
    }

    /// <summary>Tried again with each sound device that is plugged in, until one works. From then on the system itself follows the player's devices.</summary>
    public void Open()
    {
        if (stream != null) return;
        SDL_AudioFormat floats = BitConverter.IsLittleEndian ? SDL_AudioFormat.SDL_AUDIO_F32LE : SDL_AudioFormat.SDL_AUDIO_F32BE;
        var wanted = new SDL_AudioSpec { format = floats, channels = 2, freq = Rate };
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &wanted, &Fill, 0);
        if (stream != null) SDL_ResumeAudioStreamDevice(stream);
    }

    /// <summary>Called on the device's own thread whenever it needs samples.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(nint unused, SDL_AudioStream* stream, int wantedBytes, int totalBytes)
    {
        for (int left = wantedBytes / sizeof(float); left > 0; left -= Mixed.Length)
        {
            Span<float> part = Mixed.AsSpan(0, Math.Min(left, Mixed.Length));
            Mixer.Fill(part, Rate);
            fixed (float* samples = part) SDL_PutAudioStreamData(stream, (nint)samples, part.Length * sizeof(float));
        }
    }

    public void Dispose() { if (stream != null) SDL_DestroyAudioStream(stream); }
}
