namespace Qelmarch.Game;

public sealed class UIInputSys : CGameOverlapSys<UIInputSys>;
