namespace Qelmarch.Game;

public sealed class ProgressSys : CGameSys<ProgressSys>;
