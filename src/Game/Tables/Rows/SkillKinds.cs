namespace Qelmarch.Game.Tables;

public enum SkillTypeEnum { E_Normal = 1, E_Passive, E_Chase, E_Esoteric }

/// <summary>The two forces: inner and outer. Skills strike with one, heroes are trained in one.</summary>
public enum FeatureEnum { E_Magic = 1, E_Power }

public enum EffectEnum { E_Hurt = 1, E_Cure, E_Shield, E_Other }

/// <summary>What a hit does to a body, and what a chase skill follows.</summary>
public enum OneStateEnum { E_None, E_Floating, E_Back, E_Ground, E_Fly, E_Fall, E_Tencombo, E_TwentyCombo }
