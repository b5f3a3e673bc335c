namespace Qelmarch.Game;

public sealed class HeroChallengeSys : CGameOverlapSys<HeroChallengeSys>;
