using SkiaSharp;

namespace Qelmarch.Desktop;

/// <summary>What is shown in the window.</summary>
interface ISurface : IDisposable
{
    /// <summary>Canvas for the next frame. Valid until that is shown.</summary>
    SKCanvas Canvas(int width, int height);
    void Show();
    /// <summary>The same picture in the memory from which it is drawn fastest.</summary>
    SKImage Upload(SKImage pixels);
}
