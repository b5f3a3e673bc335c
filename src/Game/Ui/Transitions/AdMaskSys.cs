namespace Qelmarch.Game;

public sealed class AdMaskSys : CGameOverlapSys<AdMaskSys>;
