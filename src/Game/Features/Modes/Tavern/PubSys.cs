namespace Qelmarch.Game;

public sealed class PubSys : CGameSys<PubSys>;
