namespace Qelmarch.Game;

/// <summary>Whom a skill or a buff goes for, as tables number it.</summary>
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
