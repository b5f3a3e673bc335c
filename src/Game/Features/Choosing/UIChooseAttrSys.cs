namespace Qelmarch.Game;

public sealed class UIChooseAttrSys : CGameOverlapSys<UIChooseAttrSys>;
