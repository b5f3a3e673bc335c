using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests;

/// <summary>Every test reads the tables that the players get.</summary>
static class RealContent
{
    [ModuleInitializer]
    internal static void Load() => TableResMgr.Source = BundleFiles.BesideProgram();
}
