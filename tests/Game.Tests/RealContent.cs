using System.Runtime.CompilerServices;

namespace Qelmarch.Game.Tests;

/// <summary>Every test has the tables and pages that the players get.</summary>
static class RealContent
{
    [ModuleInitializer]
    internal static void Load()
    {
        GameHost.UseContent(BundleFiles.BesideProgram());
        Assets.Maker = new Unpainted(Assets.Maker!);
    }
}
