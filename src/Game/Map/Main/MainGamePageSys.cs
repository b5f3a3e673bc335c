namespace Qelmarch.Game;

public sealed class MainGamePageSys : CGameSys<MainGamePageSys>;
