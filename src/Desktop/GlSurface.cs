using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Qelmarch.Desktop;

/// <summary>The surface of the window, drawn by the graphics card.</summary>
sealed unsafe class GlSurface : ISurface
{
    const uint Rgba8 = 0x8058, RendererName = 0x1F01;

    /// <summary>Drivers that only imitate a graphics card. They would keep all cores busy, and drawing without them is much faster.</summary>
    static readonly string[] SoftwareDrivers =
        ["llvmpipe", "softpipe", "Software Rasterizer", "SwiftShader", "Microsoft Basic Render", "Apple Software Renderer"];

    /// <summary>Files that Linux has when there is a graphics card. Without one, starting OpenGL would only cost a third of a second.</summary>
    static readonly string[] CardFiles = ["/dev/dri", "/dev/nvidiactl", "/dev/dxg"];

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

    public static bool MayHaveCard => TakesAny || !OperatingSystem.IsLinux() || CardFiles.Any(Path.Exists);

    /// <summary>True when the variable QELMARCH_ANY_CARD is set, so that tests without a graphics card can draw as players with one do.</summary>
    static bool TakesAny => Environment.GetEnvironmentVariable("QELMARCH_ANY_CARD") != null;

    /// <summary>Null when no graphics card can be used.</summary>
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

    /// <summary>Address of a function of OpenGL. Some drivers return addresses for EGL's functions that can't be called.</summary>
    static nint Function(string name) => name.StartsWith("egl") ? 0 : SDL_GL_GetProcAddress(name);

    static bool IsCard()
    {
        if (TakesAny) return true;
        var read = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        string name = read == null ? "" : Marshal.PtrToStringUTF8(read(RendererName)) ?? "";
        return !SoftwareDrivers.Any(name.Contains);
    }

    public SKCanvas Canvas(int width, int height)
    {
        if (surface != null && size == (width, height)) return surface.Canvas;
        surface?.Dispose();
        size = (width, height);
        using var target = new GRBackendRenderTarget(width, height, sampleCount: 0, stencilBits: 8, new GRGlFramebufferInfo(0, Rgba8));
        surface = SKSurface.Create(card, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
            ?? throw new InvalidOperationException($"No surface of {width} x {height}.");
        return surface.Canvas;
    }

    public void Show()
    {
        card.Flush();
        SDL_GL_SwapWindow(window);
    }

    /// <summary>The same picture in the memory of the graphics card.</summary>
    public SKImage Upload(SKImage pixels) => pixels.ToTextureImage(card, mipmapped: true) ?? pixels;

    public void Dispose()
    {
        surface?.Dispose();
        card.Dispose();
        SDL_GL_DestroyContext(gl);
    }
}
