namespace Qelmarch.Game;

public sealed class ChooseRewardSys : CGameOverlapSys<ChooseRewardSys>;
