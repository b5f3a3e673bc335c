namespace Qelmarch.Game.Tables;

public enum SkillTypeEnum { E_Normal = 1, E_Passive, E_Chase, E_Esoteric }

/// <summary>The two forces: inner and outer. Skills strike with one, heroes are trained in one.</summary>
public enum FeatureEnum { E_Magic = 1, E_Power }

public enum EffectEnum { E_Hurt = 1, E_Cure, E_Shield, E_Other }

/// <summary>What a hit does to a body, and what a chase skill follows.</summary>
public enum OneStateEnum { E_None, E_Floating, E_Back, E_Ground, E_Fly, E_Fall, E_Tencombo, E_TwentyCombo }

/// <summary>Whom a skill or a buff goes for.</summary>
public enum TargetRule
{
    /// <summary>The enemies among those whom his last skill hit.</summary>
    LastEnemies,
    Self,
    RandomFriends,
    RandomEnemies,
    /// <summary>In his own row, from the front.</summary>
    EnemiesAhead,
    EnemyColumn,
    WeakestEnemies,
    Enemies,
    EnemyRow,
    WeakestFriends,
    Friends,
    /// <summary>Also without a count.</summary>
    AnyEnemy,
    Women,
    Men,
    /// <summary>As many men as the skill hits; kept for tables that tell the two apart.</summary>
    OtherMen,
    Everybody,
    Attacker,
    Victim,
}

/// <summary>From where a skill is cast.</summary>
public enum CastPlace
{
    Own = 1, FirstTarget, MiddleOfFoes, FrontOfFoes, RowOfTarget, OwnMiddle, OwnFront,
}

/// <summary>What a hero lacks while a skill of his is closed.</summary>
public enum LockKind { None, Level, Star }
