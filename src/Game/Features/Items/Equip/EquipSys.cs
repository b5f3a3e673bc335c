namespace Qelmarch.Game;

public sealed class EquipSys : CGameOverlapSys<EquipSys>;
