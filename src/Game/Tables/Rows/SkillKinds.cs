namespace Qelmarch.Game;

public enum SkillTypeEnum { E_Normal = 1, E_Passive, E_Chase, E_Esoteric }

/// <summary>Inner force (Magic) and outer force (Power).</summary>
public enum FeatureEnum { E_Magic = 1, E_Power }

public enum EffectEnum { E_Hurt = 1, E_Cure, E_Shield, E_Other }

/// <summary>What a hit does to the target's body, and what a chase skill waits for.</summary>
public enum OneStateEnum { E_None, E_Floating, E_Back, E_Ground, E_Fly, E_Fall, E_Tencombo, E_TwentyCombo }

/// <summary>Targets of a skill or a buff.</summary>
public enum TargetRule
{
    /// <summary>The enemies among the targets of the caster's last skill.</summary>
    LastEnemies,
    Self,
    RandomFriends,
    RandomEnemies,
    /// <summary>From the front, the enemies in the caster's own row.</summary>
    EnemiesAhead,
    EnemyColumn,
    WeakestEnemies,
    Enemies,
    EnemyRow,
    WeakestFriends,
    Friends,
    /// <summary>A random enemy; several when the skill says how many.</summary>
    AnyEnemy,
    Women,
    Men,
    /// <summary>A second number for `Men`: tables use both.</summary>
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

/// <summary>What a hero needs to unlock a skill.</summary>
public enum LockKind { None, Level, Star }
