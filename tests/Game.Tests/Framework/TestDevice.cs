namespace Qelmarch.Game.Tests;

/// <summary>Its folder goes with it.</summary>
sealed class TestDevice() : Headless(Directory.CreateTempSubdirectory("qelmarch").FullName), IDisposable
{
    public void Dispose() { if (Directory.Exists(DataFolder)) Directory.Delete(DataFolder, recursive: true); }
}
