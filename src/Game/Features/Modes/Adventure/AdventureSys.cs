namespace Qelmarch.Game;

public sealed class AdventureSys : CGameOverlapSys<AdventureSys>;
