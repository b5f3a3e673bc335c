namespace Qelmarch.Game;

public sealed class HeroSkillSys : CGameSys<HeroSkillSys>;
