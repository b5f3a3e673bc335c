namespace Qelmarch.Game;

public sealed class PageTurnSys : CGameSys<PageTurnSys>;
