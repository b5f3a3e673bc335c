using System.Diagnostics;
using System.Numerics;
using Qelmarch.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

sealed class NoDisplayException(string reason) : Exception(reason);

/// <summary>The game's window: shows a frame whenever the display wants one, until the player closes it.</summary>
sealed unsafe class Window : IDisposable
{
    const int RestMilliseconds = 250;
    const string Width = "WindowWidth", Height = "WindowHeight", Full = "FullScreen";
    /// <summary>Seconds a frame takes while the player works in another window.</summary>
    const double BesideOthers = 1 / 30.0;

    readonly SDL_Window* window;
    readonly ISurface surface;
    readonly InputReader input;
    readonly SoundDevice sound;
    volatile bool closing, called;
    bool hidden;

    public Window(string title)
    {
        // The game shows what an input method composes; the system shows what it offers to choose from.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        SDL_SetHint(SDL_HINT_APP_ID, "qelmarch"u8);
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);   // the player's choice, not ours
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new NoDisplayException(SDL_GetError() ?? "");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        (int width, int height) = ((int)Screen.Design.X, (int)Screen.Design.Y);
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (GlSurface.MayHaveCard) window = SDL_CreateWindow(title, width, height, Flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (window == null) window = SDL_CreateWindow(title, width, height, Flags);   // no OpenGL at all
        if (window == null) throw new NoDisplayException(SDL_GetError() ?? "");

        SDL_SetWindowMinimumSize(window, width / 2, height / 2);
        FitDisplay();

        surface = GlSurface.Open(window) as ISurface ?? new PlainSurface(window);
        input = new InputReader(window);
        sound = new SoundDevice();
    }

    /// <summary>Where the system counts in pixels, a dense display would get a tiny window. And none gets one that it has no room for.</summary>
    void FitDisplay()
    {
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)) return;
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);   // all 0 where nobody knows
        var free = new Vector2(room.w - left - right, room.h - top - bottom);
        float wanted = Math.Max(1, SDL_GetWindowDisplayScale(window) / SDL_GetWindowPixelDensity(window));
        float zoom = Math.Min(wanted, Math.Min(free.X / Screen.Design.X, free.Y / Screen.Design.Y));
        if (zoom == 1) return;
        Vector2 size = Screen.Design * zoom, beside = (free - size) / 2;
        SDL_SetWindowSize(window, (int)size.X, (int)size.Y);
        SDL_SetWindowPosition(window, room.x + left + (int)beside.X, room.y + top + (int)beside.Y);
    }

    /// <summary>What the system shows for the game: the goose, painted beside the first frames.</summary>
    public void ShowIcon() => Workshop.Do("The window's icon", () =>
    {
        SKBitmap goose = Assets.Maker!.Picture("uis/headicon", "22001")!.Paint(1);
        SDL_PixelFormat order = goose.ColorType == SKColorType.Bgra8888 ? SDL_PIXELFORMAT_BGRA32 : SDL_PIXELFORMAT_RGBA32;
        return (goose.ByteCount, () =>
        {
            SDL_Surface* icon = SDL_CreateSurfaceFrom(goose.Width, goose.Height, order, goose.GetPixels(), goose.RowBytes);
            SDL_SetWindowIcon(window, icon);
            SDL_DestroySurface(icon);
            goose.Dispose();
        });
    });

    /// <summary>For whoever started the game with a click and sees no console.</summary>
    public static void Tell(string title, string text) => SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, text, null);

    /// <summary>Ends the game after this frame. Any thread may ask.</summary>
    public void Close() => closing = true;

    /// <summary>Shows the window before all others. Any thread may ask.</summary>
    public void ComeForward() => called = true;

    public void Run()
    {
        try { Show(); }
        finally
        {
            Device.TellQuitting();   // whatever ends the game, what was done in it is saved
            Remember();
        }
    }

    void Show()
    {
        Assets.Upload = surface.Upload;
        var watch = Stopwatch.StartNew();
        double last = 0;
        while (!closing)
        {
            ReadEvents();
            if (hidden) continue;

            double now = watch.Elapsed.TotalSeconds;
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            Screen.Resize(width, height);
            World.Frame(Standstill.IsOn ? Standstill.Step : now - last, surface.Canvas(width, height));
            last = now;
            surface.Show();
            input.FollowTextArea();
            Rest(watch.Elapsed.TotalSeconds - now);
        }
    }

    /// <summary>Showing a frame waits for the display. Where it doesn't, the game must not draw as fast as it can.</summary>
    void Rest(double taken)
    {
        SDL_DisplayMode* display = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        double frame = 1 / (display != null && display->refresh_rate > 0 ? display->refresh_rate : 60);
        if (!Has(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS)) frame = Math.Max(frame, BesideOthers);
        if (taken < frame * .9) SDL_DelayNS((ulong)((frame - taken) * 1e9));
    }

    void ReadEvents()
    {
        SDL_Event happened;
        // Out of sight nothing is drawn, and nothing else wakes this thread but an event.
        if (hidden && SDL_WaitEventTimeout(&happened, RestMilliseconds)) Read(happened);
        while (SDL_PollEvent(&happened)) Read(happened);
        if (called) Raise();
        // Not by events: systems differ in what they send when a window comes back.
        Hide(Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN));
        if (!Standstill.IsOn) InputReader.FollowArrows();
    }

    void Raise()
    {
        called = false;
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
                if (!happened.key.repeat) SDL_SetWindowFullscreen(window, !IsFull);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: Pointer.Cancel(); break;   // a button let go elsewhere isn't reported
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED: sound.Open(); break;
            default: if (!Standstill.IsOn) input.Read(happened); break;
        }
    }

    bool IsFull => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);

    /// <summary>As the player left it the last time, as far as this display has room.</summary>
    public void Recall()
    {
        if (Standstill.IsOn) return;
        SDL_Rect room;
        int width = Preferences.Player.Get(Width, 0), height = Preferences.Player.Get(Height, 0);
        if (width > 0 && height > 0 && SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room) && width <= room.w && height <= room.h)
        {
            SDL_SetWindowSize(window, width, height);
            SDL_SetWindowPosition(window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
        }
        if (Preferences.Player.Get(Full, false)) SDL_SetWindowFullscreen(window, true);
    }

    void Remember()
    {
        if (Standstill.IsOn) return;
        Preferences.Player.Set(Full, IsFull);
        if (IsFull || Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) return;
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        Preferences.Player.Set(Width, width);
        Preferences.Player.Set(Height, height);
    }

    /// <summary>The two ways that players of other games know.</summary>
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
