using Qelmarch.Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>Keeps place and size of the window, through full screen and until the next start.</summary>
sealed unsafe class WindowKeeper
{
    // Keys of the preferences
    const string FullScreen = "FullScreen", Maximized = "Maximized";

    readonly SDL_Window* window;
    readonly Preferences kept = new(FixedTimeMode.IsOn ? "" : Path.Combine(DesktopDevice.Folder, "window.json"));
    readonly WindowPlace place;
    /// <summary>Place and size of the window while it is neither maximised nor in full screen.</summary>
    SKRectI freePlace;

    /// <param name="window">Must not be shown yet.</param>
    public WindowKeeper(SDL_Window* window)
    {
        this.window = window;
        place = new(kept);
        PlaceOnDisplay();
        SDL_ShowWindow(window);
        PlaceOnDisplay();   // the system may know only now how wide its borders are
        if (kept.Get(Maximized, false)) SDL_MaximizeWindow(window);
        if (kept.Get(FullScreen, false)) SDL_SetWindowFullscreen(window, true);
    }

    bool IsFullScreen => Has(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
    bool IsMaximized => Has(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED);
    bool IsFree => !IsFullScreen && !IsMaximized && !Has(SDL_WindowFlags.SDL_WINDOW_MINIMIZED);
    bool Has(SDL_WindowFlags flag) => (SDL_GetWindowFlags(window) & flag) != 0;

    /// <summary>Gives the window its last place and size, as far as the display has room.</summary>
    void PlaceOnDisplay()
    {
        SDL_Point middle = place.Middle is { } known ? new() { x = known.X, y = known.Y } : default;
        SDL_DisplayID display = place.Middle == null ? SDL_GetPrimaryDisplay() : SDL_GetDisplayForPoint(&middle);
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(display, &room)) return;
        if (room.w == 0) SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &room);   // the display was switched off
        if (room.w == 0) return;
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);   // all 0 when the system doesn't know
        var inside = new SKRectI(room.x + left, room.y + top, room.x + room.w - right, room.y + room.h - bottom);
        Place(place.Find(inside, ScaleOf(display)));
    }

    void Place(SKRectI at)
    {
        freePlace = at;
        SDL_SetWindowSize(window, at.Width, at.Height);
        SDL_SetWindowPosition(window, at.Left, at.Top);
    }

    /// <summary>
    /// Factor by which the display enlarges everything. Above 1 only on systems that count in pixels, where the window would be tiny otherwise.
    /// </summary>
    static float ScaleOf(SDL_DisplayID display) => Math.Max(1, SDL_GetDisplayContentScale(display));

    /// <summary>Called with each frame.</summary>
    public void Follow()
    {
        if (!IsFree) return;
        int x, y, width, height;
        SDL_GetWindowPosition(window, &x, &y);
        SDL_GetWindowSize(window, &width, &height);
        freePlace = SKRectI.Create(x, y, width, height);
    }

    public void ToggleFullScreen() => SDL_SetWindowFullscreen(window, !IsFullScreen);

    /// <summary>
    /// Gives the window its old size back, as some window managers of X11 leave it as large as the screen. Other systems do it themselves, and
    /// Wayland would end the program.
    /// </summary>
    public void LeaveFullScreen()
    {
        if (IsMaximized || SDL_GetCurrentVideoDriver() != "x11") return;
        if (IsOnDisplay(freePlace.MidX, freePlace.MidY))
        {
            Place(freePlace);
            return;
        }
        KeepFreePlace();
        PlaceOnDisplay();
    }

    /// <summary>False when the display at this point was unplugged or switched off.</summary>
    static bool IsOnDisplay(int x, int y)
    {
        var point = new SDL_Point { x = x, y = y };
        SDL_Rect room;
        return SDL_GetDisplayUsableBounds(SDL_GetDisplayForPoint(&point), &room) && SDL_PointInRect(&point, &room);
    }

    public void Remember()
    {
        kept.Set(FullScreen, IsFullScreen);
        kept.Set(Maximized, IsMaximized);
        KeepFreePlace();
    }

    void KeepFreePlace() => place.Keep(freePlace, ScaleOf(SDL_GetDisplayForWindow(window)));
}
