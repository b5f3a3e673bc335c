using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Qelmarch;

/// <summary>Part of every program: native libraries are told how to work before anything asks them to.</summary>
static class StartNative
{
    /// <summary>Larger blocks go back to the system as soon as they are free.</summary>
    const int LargeBlock = 256 << 10;
    const int LargeFrom = -3, MostHeaps = -8;

    [ModuleInitializer]
    internal static void Begin()
    {
        // Unasked, the drawing library takes its oldest routines: a quarter slower, and more for soft light.
        SKGraphics.Init();
        if (OperatingSystem.IsLinux()) ReturnPictures();
    }

    /// <summary>
    /// Left to itself, Linux keeps the room of every picture that goes, in a heap for each thread that ever painted: soon that is more
    /// than all the pictures that are there.
    /// </summary>
    static void ReturnPictures()
    {
        try
        {
            SetAllocation(LargeFrom, LargeBlock);
            SetAllocation(MostHeaps, 2);
        }
        catch (EntryPointNotFoundException) { }   // a small C library that has no such habits
    }

    [DllImport("libc", EntryPoint = "mallopt")]
    static extern int SetAllocation(int what, int value);
}
