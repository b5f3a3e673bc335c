using Qelmarch.Engine;
using Qelmarch.Game;
using Qelmarch.Game.Account;

namespace Qelmarch.Bench;

/// <summary>A new account, or whose data the device has, with nothing shown yet.</summary>
static class NewGame
{
    public static CNetSys Begin(Headless? device = null)
    {
        GameHost.Start(device ?? Headless.Fresh(), BundleFiles.BesideProgram());
        CGameRoot.Instance.firstSystem = SystemEnum.None;   // what is measured would be drawn over the start page
        PlatformTime.LocalTime();
        CGameRoot.LoadFileData();
        CNetSys.Instance.OninitData();
        return CNetSys.Instance;
    }

    /// <summary>Somebody's account, from the folder of his save, which stays as it is.</summary>
    public static void GoOn(string folder)
    {
        string copy = Directory.CreateTempSubdirectory("qelmarch").FullName;
        foreach (string file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            string place = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.Copy(file, place);
        }
        Begin(new Headless(copy)).GameBegin();
    }
}
