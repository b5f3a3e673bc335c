using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Bench;

/// <summary>Begins a new account, with no page open.</summary>
static class NewGame
{
    public static CNetSys Begin(Headless? device = null)
    {
        GameHost.Start(device ?? Headless.Fresh(), BundleFiles.BesideProgram());
        CGameRoot.Instance.firstSystem = SystemEnum.None;   // the start page would cover what is measured
        PlatformTime.LocalTime();
        CGameRoot.LoadFileData();
        CNetSys.Instance.OninitData();
        return CNetSys.Instance;
    }
}
