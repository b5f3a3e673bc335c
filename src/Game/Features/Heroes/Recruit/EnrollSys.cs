namespace Qelmarch.Game;

public sealed partial class EnrollSys : CGameSys<EnrollSys>;
