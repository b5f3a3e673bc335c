using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>Draws the window with the processor, for computers without a graphics card.</summary>
sealed unsafe class PlainSurface : ISurface
{
    readonly SDL_Window* window;
    SKSurface? surface;
    (nint Pixels, int Width, int Height) shown;

    public PlainSurface(SDL_Window* window)
    {
        this.window = window;
        // Otherwise the library would send each frame through the imitated graphics card.
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
    }

    public SKCanvas Canvas(int width, int height)
    {
        SDL_Surface* now = SDL_GetWindowSurface(window);
        if (now != null && (now->w, now->h) != (width, height))
        {
            SDL_DestroyWindowSurface(window);   // it may have missed that the window begins in full screen
            now = SDL_GetWindowSurface(window);
        }
        if (now == null) throw new InvalidOperationException($"No surface of {width} x {height}: {SDL_GetError()}");
        if (surface != null && shown == (now->pixels, now->w, now->h)) return surface.Canvas;
        surface?.Dispose();
        shown = (now->pixels, now->w, now->h);
        surface = SKSurface.Create(new SKImageInfo(now->w, now->h, ColorsOf(now->format), SKAlphaType.Opaque), now->pixels, now->pitch)
            ?? throw new InvalidOperationException($"Nothing can be drawn on {now->format}.");
        return surface.Canvas;
    }

    /// <summary>How a display keeps its colours. Remote ones often have only 16 bits for each pixel.</summary>
    static SKColorType ColorsOf(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 => SKColorType.Bgr101010x,
        _ => SKColorType.Bgra8888,
    };

    public void Show() => SDL_UpdateWindowSurface(window);

    public SKImage Upload(SKImage pixels) => pixels;

    public void Dispose() => surface?.Dispose();
}
