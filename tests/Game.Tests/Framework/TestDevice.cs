namespace Qelmarch.Game.Tests;

/// <summary>A computer with a folder of its own, which is deleted after the test.</summary>
sealed class TestDevice() : Headless(Directory.CreateTempSubdirectory("qelmarch").FullName), IDisposable
{
    public void Dispose() { if (Directory.Exists(DataFolder)) Directory.Delete(DataFolder, recursive: true); }
}
