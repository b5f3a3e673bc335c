namespace Qelmarch.Game;

public sealed class BossRankSys : CGameSys<BossRankSys>;
