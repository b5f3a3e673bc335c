namespace Qelmarch.Game;

public sealed class GambleSys : CGameSys<GambleSys>;
