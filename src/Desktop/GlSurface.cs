using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The surface of the window, drawn by the graphics card.</summary>
sealed unsafe class GlSurface : ISurface
{
    const uint Rgba8 = 0x8058, RendererName = 0x1F01;

    /// <summary>
    /// Drivers that only imitate a card. They keep all cores busy with what the processor does by itself in a fraction of the time.
    /// </summary>
    static readonly string[] Imitations =
        ["llvmpipe", "softpipe", "Software Rasterizer", "SwiftShader", "Microsoft Basic Render", "Apple Software Renderer"];

    /// <summary>Where Linux has a card if there is one. Without, a third of a second would go to loading an imitation.</summary>
    static readonly string[] Cards = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

    readonly SDL_Window* window;
    readonly SDL_GLContextState* gl;
    readonly GRContext card;
    SKSurface? surface;
    (int Width, int Height) size;

    GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext card)
    {
        this.window = window;
        this.gl = gl;
        this.card = card;
    }

    public static bool MayHaveCard => TakesAny || !OperatingSystem.IsLinux() || Cards.Any(Path.Exists);

    /// <summary>Tests that have no card still try what players with one see: they set QELMARCH_ANY_CARD.</summary>
    static bool TakesAny => Environment.GetEnvironmentVariable("QELMARCH_ANY_CARD") != null;

    /// <summary>Null where no card can be drawn with.</summary>
    public static GlSurface? Open(SDL_Window* window)
    {
        SDL_GLContextState* gl = SDL_GL_CreateContext(window);
        if (gl == null) return null;
        using GRGlInterface? functions = IsCard() ? GRGlInterface.Create(Function) : null;
        if (functions != null && GRContext.CreateGl(functions) is { } card)
        {
            SDL_GL_SetSwapInterval(1);
            return new(window, gl, card);
        }
        SDL_GL_DestroyContext(gl);
        return null;
    }

    /// <summary>Asked for EGL's own functions, some drivers hand out addresses that can't be called here.</summary>
    static nint Function(string name) => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name);

    static bool IsCard()
    {
        if (TakesAny) return true;
        var read = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        string name = read == null ? "" : Marshal.PtrToStringUTF8(read(RendererName)) ?? "";
        return !Imitations.Any(name.Contains);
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
