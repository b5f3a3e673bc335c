namespace Qelmarch.Game;

public sealed class UICommonSys : CGameOverlapSys<UICommonSys>;
