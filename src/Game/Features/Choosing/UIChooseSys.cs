namespace Qelmarch.Game;

public sealed class UIChooseSys : CGameOverlapSys<UIChooseSys>;
