namespace Qelmarch.Game;

public sealed class BossSys : CGameSys<BossSys>;
