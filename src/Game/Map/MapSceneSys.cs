namespace Qelmarch.Game;

public sealed class MapSceneSys : CGameSys<MapSceneSys>
{
    /// <summary>Into the game, where the player left it.</summary>
    public static void EnterGame() => LoadingSys.StartLoading();
}
