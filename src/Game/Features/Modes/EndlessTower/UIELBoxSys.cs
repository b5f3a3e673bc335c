namespace Qelmarch.Game;

public sealed class UIELBoxSys : CGameOverlapSys<UIELBoxSys>;
