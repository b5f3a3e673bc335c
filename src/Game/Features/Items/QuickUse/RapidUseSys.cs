namespace Qelmarch.Game;

public sealed class RapidUseSys : CGameOverlapSys<RapidUseSys>;
