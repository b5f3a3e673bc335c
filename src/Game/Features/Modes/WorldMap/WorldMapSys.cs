namespace Qelmarch.Game;

public sealed class WorldMapSys : CGameOverlapSys<WorldMapSys>;
