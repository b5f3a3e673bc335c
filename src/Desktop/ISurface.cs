using SkiaSharp;

namespace Qelmarch.Desktop;

/// <summary>What the window shows.</summary>
interface ISurface : IDisposable
{
    /// <summary>To draw the next frame on. Good until it is shown.</summary>
    SKCanvas Canvas(int width, int height);
    void Show();
    /// <summary>The same picture where it is drawn from fastest.</summary>
    SKImage Upload(SKImage pixels);
}
