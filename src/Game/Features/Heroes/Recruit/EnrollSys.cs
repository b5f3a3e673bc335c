namespace Qelmarch.Game;

public sealed class EnrollSys : CGameSys<EnrollSys>;
