namespace Qelmarch.Game;

public sealed class GameStationSys : CGameOverlapSys<GameStationSys>;
