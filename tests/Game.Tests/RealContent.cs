using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests;

/// <summary>Every test has the tables, pages and pictures that the players get.</summary>
static class RealContent
{
    [ModuleInitializer]
    internal static void Load() => GameHost.UseContent(BundleFiles.BesideProgram());
}
