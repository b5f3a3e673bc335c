namespace Qelmarch.Game;

public sealed class UIStartSys : CGameSys<UIStartSys>;
