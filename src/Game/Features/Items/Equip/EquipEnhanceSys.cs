namespace Qelmarch.Game;

public sealed class EquipEnhanceSys : CGameSys<EquipEnhanceSys>;
