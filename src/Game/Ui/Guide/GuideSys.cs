namespace Qelmarch.Game;

public sealed class GuideSys : CGameOverlapSys<GuideSys>;
