namespace Qelmarch.Game;

public sealed class SwitchSkinSys : CGameOverlapSys<SwitchSkinSys>;
