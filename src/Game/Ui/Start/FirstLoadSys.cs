namespace Qelmarch.Game;

public sealed class FirstLoadSys : CGameSys<FirstLoadSys>;
