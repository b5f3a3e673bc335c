using System.Diagnostics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Qelmarch.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

sealed class NoDisplayException(string reason) : Exception(reason);

/// <summary>The game's window. It shows a frame whenever the display wants one, until the player closes it.</summary>
sealed unsafe class Window : IDisposable
{
    /// <summary>How long a hidden window waits for events.</summary>
    const int RestMilliseconds = 250;
    /// <summary>Shortest time of a frame, in seconds, while the player works in another window.</summary>
    const double BackgroundFrameSeconds = 1 / 30.0;

    static Window? shown;

    readonly SDL_Window* window;
    readonly WindowKeeper keeper;
    readonly ISurface surface;
    readonly InputReader input;
    readonly SoundDevice sound;
    readonly Stopwatch watch = new();
    volatile bool closing, isCalled;
    bool hidden;
    double last;

    public Window(string title)
    {
        // The game shows the text that an input method composes. The system shows its list of choices.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        SDL_SetHint(SDL_HINT_APP_ID, "qelmarch"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);   // the player's choice, not ours
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException(SDL_GetError() ?? "");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        (int width, int height) = ((int)Screen.Design.X, (int)Screen.Design.Y);
        const SDL_WindowFlags Flags =
            SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY | SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        if (GlSurface.MayHaveCard) window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null) window = SDL_CreateWindow(title, width, height, Flags);   // no OpenGL at all
        if (window == null) throw new NoDisplayException(SDL_GetError() ?? "");

        SDL_SetWindowMinimumSize(window, width / 2, height / 2);
        keeper = new WindowKeeper(window);

        surface = GlSurface.Open(window) as ISurface ?? new PlainSurface(window);
        input = new InputReader(window);
        sound = new SoundDevice();
    }

    /// <summary>Sets the icon of the window, the goose. It is painted while the first frames are shown.</summary>
    public void ShowIcon() => BackgroundWork.Do("The window's icon", () =>
    {
        SKBitmap goose = Assets.Maker!.Picture("uis/headicon", "22001")!.Paint(1);
        SDL_PixelFormat order = goose.ColorType == SKColorType.Bgra8888 ? SDL_PIXELFORMAT_BGRA32 : SDL_PIXELFORMAT_RGBA32;
        return (goose.ByteCount, Show);

        void Show()
        {
            SDL_Surface* icon = SDL_CreateSurfaceFrom(goose.Width, goose.Height, order, goose.GetPixels(), goose.RowBytes);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
            goose.Dispose();
        }
    });

    /// <summary>Shows a message box, for players who start the game without a console.</summary>
    public static void Tell(string title, string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);

    /// <summary>Ends the game after this frame. Can be called from any thread.</summary>
    public void Close() => closing = true;

    /// <summary>Shows the window in front of all others, unless it is about to close. Can be called from any thread.</summary>
    public bool ComeForward() => isCalled = !closing;

    public void Run()
    {
        try { Show(); }
        finally
        {
            keeper.Remember();
            SDL_HideWindow(window);   // saving takes a moment, in which the game would seem to hang
            Hide(true);
            Device.TellQuitting();   // whatever ends the game, what was done in it is saved
        }
    }

    void Show()
    {
        Assets.Upload = surface.Upload;
        shown = this;
        watch.Start();
        SDL_AddEventWatch(&DrawWhileDragged, 0);
        while (!closing)
        {
            ReadEvents();
            if (hidden) continue;
            keeper.Follow();
            double began = watch.Elapsed.TotalSeconds;
            ShowFrame();
            WaitForNextFrame(watch.Elapsed.TotalSeconds - began);
        }
    }

    void ShowFrame()
    {
        double now = watch.Elapsed.TotalSeconds;
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Screen.Resize(width, height);
        World.Frame(FixedTimeMode.IsOn ? FixedTimeMode.Step : now - last, surface.Canvas(width, height));
        last = now;
        surface.Show();
        input.FollowTextArea();
    }

    /// <summary>Draws while the player drags the window or its border: Windows and macOS hold the main thread then, and only ask for frames.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool DrawWhileDragged(nint unused, SDL_Event* happened)
    {
        const int WhileDragged = 1;
        if (happened->Type != SDL_EventType.SDL_EVENT_WINDOW_EXPOSED || happened->window.data1 != WhileDragged) return true;
        try { shown!.ShowFrame(); }
        catch (Exception fault) { Log.Fault(fault, "A frame while the window is dragged"); }
        return true;
    }

    /// <summary>Waits when showing a frame didn't wait for the display, so that the game doesn't draw as fast as it can.</summary>
    void WaitForNextFrame(double taken)
    {
        SDL_DisplayMode* display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        double frame = 1 / (display != null && display->refresh_rate > 0 ? display->refresh_rate : 60);
        if (!Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS)) frame = Math.Max(frame, BackgroundFrameSeconds);
        if (taken < frame * .9) SDL_DelayNS((ulong)((frame - taken) * 1e9));
    }

    void ReadEvents()
    {
        SDL_Event happened;
        // A hidden window isn't drawn. Only events wake this thread then.
        if (hidden && SDL_WaitEventTimeout(&happened, RestMilliseconds)) Read(happened);
        while (SDL_PollEvent(&happened)) Read(happened);
        if (isCalled) Raise();
        // The flags are read, as systems differ in the events that they send when a window comes back.
        Hide(Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN));
        if (!FixedTimeMode.IsOn) InputReader.FollowArrows();
    }

    void Raise()
    {
        isCalled = false;
        if (Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) SDL_RestoreWindow(window);
        SDL_RaiseWindow(window);
    }

    bool Has(SDL_WindowFlags any) => (SDL_GetWindowFlags(window) & any) != 0;

    void Read(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED: closing = true; break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForFullscreen(happened.key):
                if (!happened.key.repeat) keeper.ToggleFullScreen();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_LEAVE_FULLSCREEN: keeper.LeaveFullScreen(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                Pointer.Cancel();   // a button released outside isn't reported
                input.EndComposition();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: sound.Open(); break;
            default: if (!FixedTimeMode.IsOn) input.Read(happened); break;
        }
    }

    /// <summary>True for F11, and for Alt with Enter.</summary>
    static bool IsForFullscreen(in SDL_KeyboardEvent press) =>
        press.key == SDL_Keycode.SDLK_F11 || press.key == SDL_Keycode.SDLK_RETURN && (press.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;

    void Hide(bool now)
    {
        if (hidden == now) return;
        hidden = now;
        if (now) Pointer.Cancel();
        Device.TellPaused(now);
    }

    public void Dispose()
    {
        sound.Dispose();
        surface.Dispose();
        SDL_DestroyWindow(window);
        SDL_Quit();
    }
}
