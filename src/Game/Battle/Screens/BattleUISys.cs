namespace Qelmarch.Game;

public sealed partial class BattleUISys : CGameSys<BattleUISys>;
