namespace Qelmarch.Game;

public sealed class EconomicSys : CGameSys<EconomicSys>;
