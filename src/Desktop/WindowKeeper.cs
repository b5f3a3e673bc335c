using Qelmarch.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>Keeps the window where the player put it: through full screen and back, and until the next time.</summary>
sealed unsafe class WindowKeeper
{
    const string Full = "FullScreen", Large = "Maximized";

    readonly SDL_Window* window;
    readonly Preferences kept = new(Standstill.IsOn ? "" : Path.Combine(Machine.Folder, "window.json"));
    readonly WindowPlace place;
    SKRectI free;

    /// <param name="window">Not shown yet.</param>
    public WindowKeeper(SDL_Window* window)
    {
        this.window = window;
        place = new(kept);
        Place();
        SDL_ShowWindow(window);
        Place();   // the system may know only now how wide its borders are
        if (kept.Get(Large, false)) SDL_MaximizeWindow(window);
        if (kept.Get(Full, false)) SDL_SetWindowFullscreen(window, true);
    }

    bool IsFull => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
    bool IsLarge => Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
    bool IsFree => !IsFull && !IsLarge && !Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    void Place()
    {
        SDL_Point middle = place.Middle is { } known ? new() { x = known.X, y = known.Y } : default;
        SDL_DisplayID display = place.Middle == null ? SDL_GetPrimaryDisplay() : SDL_GetDisplayForPoint(&middle);
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return;
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);   // all 0 where nobody knows
        var inside = new SKRectI(room.x + left, room.y + top, room.x + room.w - right, room.y + room.h - bottom);
        Place(place.Find(inside, ScaleOf(display)));
    }

    void Place(SKRectI at)
    {
        free = at;
        SDL_SetWindowSize(window, at.Width, at.Height);
        SDL_SetWindowPosition(window, at.Left, at.Top);
    }

    /// <summary>Above 1 only where the system counts in pixels: there a dense display would get a tiny window.</summary>
    static float ScaleOf(SDL_DisplayID display) => Math.Max(1, SDL_GetDisplayContentScale(display));

    /// <summary>Called with each frame.</summary>
    public void Follow()
    {
        if (!IsFree) return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        free = SKRectI.Create(x, y, width, height);
    }

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(window, !IsFull);

    /// <summary>
    /// Some window managers of X11 leave it as large as the screen. Other systems don't, and Wayland ends a program that sets a size
    /// while it changes.
    /// </summary>
    public void LeaveFullScreen()
    {
        if (!IsLarge && SDL_GetCurrentVideoDriver() == "x11") Place(free);
    }

    public void Remember()
    {
        kept.Set(Full, IsFull);
        kept.Set(Large, IsLarge);
        place.Keep(free, ScaleOf(SDL_GetDisplayForWindow(window)));
    }
}
