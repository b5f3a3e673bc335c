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
}
