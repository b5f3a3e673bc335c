namespace Qelmarch.Game;

public sealed class BatchUseSys : CGameOverlapSys<BatchUseSys>;
