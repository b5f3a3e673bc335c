namespace Qelmarch.Game;

public sealed class MapSceneSys : CGameSys<MapSceneSys>;
