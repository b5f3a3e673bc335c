using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The surface of the window, drawn by the graphics card.</summary>
sealed unsafe class GlSurface : IDisposable
{
    const uint Rgba8 = 0x8058;

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext card;
    SKSurface? surface;
    (int Width, int Height) size;

    public GlSurface(SDL_Window* window)
    {
        this.window = window;
        gl = SDL_GL_CreateContext(window);
        if (gl == null) throw new NoDisplayException(SDL_GetError() ?? "");
        SDL_GL_SetSwapInterval(1);
        // Asked for EGL's own functions, some drivers hand out addresses that can't be called here.
        using GRGlInterface functions = GRGlInterface.Create(name => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name))
            ?? throw new NoDisplayException("OpenGL lacks what the drawing needs.");
        card = GRContext.CreateGl(functions) ?? throw new NoDisplayException("OpenGL can't be drawn with.");
    }

    public SKCanvas Canvas(int width, int height)
    {
        if (surface != null && size == (width, height)) return surface.Canvas;
        surface?.Dispose();
        size = (width, height);
        using var target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"No surface of {width} x {height}.");
        return surface.Canvas;
    }

    public void Show()
    {
        card.Flush();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>The same picture in the card's own memory.</summary>
    public SKImage Upload(SKImage pixels) => pixels.ToTextureImage(card, mipmapped: true) ?? pixels;

    public void Dispose()
    {
        surface?.Dispose();
        card.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
