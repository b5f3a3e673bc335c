namespace Qelmarch.Game;

public sealed class MapExpSys : CGameSys<MapExpSys>;
