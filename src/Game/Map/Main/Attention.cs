namespace Qelmarch.Game;

/// <summary>What the player looks at: a talk, the map, or a page over it.</summary>
static class Attention
{
    /// <summary>True while people talk on the map.</summary>
    public static bool IsOnTheScene => CGameRoot.mCurState == SystemEnum.Main && CGameRoot.SystemIsOn(SystemEnum.Story);

    /// <summary>True when no page lies over the map: there the water flows, and smoke rises.</summary>
    public static bool IsMapSeen => !CGameRoot.HasSystemOn2() || IsOnTheScene;

    /// <summary>True when the player stands on the map and nothing else is open.</summary>
    public static bool IsMapFree => MainGamePageSys.Instance.IsSysEnter && MapSceneSys.Instance.HasEnterMap && !CGameRoot.HasSystemOn()
        && !MainGamePageSys.Instance.HasPanelOpen;
}
