namespace Qelmarch.Game;

public sealed class HeroSkillInfoSys : CGameOverlapSys<HeroSkillInfoSys>;
