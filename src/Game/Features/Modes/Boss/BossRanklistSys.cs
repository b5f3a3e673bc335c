namespace Qelmarch.Game;

public sealed class BossRanklistSys : CGameSys<BossRanklistSys>;
