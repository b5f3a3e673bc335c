namespace Qelmarch.Game;

public sealed class MainBgSys : CGameSys<MainBgSys>;
