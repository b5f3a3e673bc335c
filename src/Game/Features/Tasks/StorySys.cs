namespace Qelmarch.Game;

public sealed class StorySys : CGameOverlapSys<StorySys>;
