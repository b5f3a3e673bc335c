namespace Qelmarch.Game;

public sealed class BattleUISys : CGameSys<BattleUISys>;
