/*
 * Empties both event buses and resets Lua, then builds one lasting object per service and returns
 * the root, which comes last. GameHost.Start calls it once device, settings and content are in
 * place.
 */
namespace Qelmarch.Game;

/// <summary>Creates the first scene with all services. Window, tools and tests share it.</summary>
static class FirstScene
{
    public static CGameRoot Create()
    {
        Notify.Event.Clear();
        NotifyNet.Event.Clear();
        Lua.Reset();
        Lua.Reach = new LuaReach();
        // Comes before the other services so that it already listens when one of them logs a
        // fault.
        Service<FaultTeller>();
        Service<PlatformTime>();
        Service<GameTimeGlobal>();
        Service<GameTime>();
        Service<AudioManager>();
        Service<PoolManager>();
        Service<UIManager>();
        Service<AdController>();
        Service<RemoteBase>();
        Service<NetworkLite>();
        return Service<GameRoot>();
    }

    static T Service<T>() where T : Component, new() => new SceneObject(typeof(T).Name) { KeepAcrossScenes = true }.Add<T>();
}
