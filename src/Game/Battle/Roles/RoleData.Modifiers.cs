namespace Qelmarch.Game;

// Values that buffs change beside the attributes.
public sealed partial class RoleData
{
    /// <summary>Factor of all shields that the fighter gets.</summary>
    public readonly Modifier ShieldAdd = new(1, least: 0);
    /// <summary>Factor of the damage that the fighter takes.</summary>
    public readonly Modifier DamageResist = new(1, least: .1f);
    /// <summary>Above 0: the fighter never misses.</summary>
    public readonly Modifier mustAim = new();
    /// <summary>Percentages of the target's defence that are ignored, by force.</summary>
    public readonly Modifier defPenetration = new(most: 100), mdefPenetration = new(most: 100);

    /// <summary>Shares by which the damage of each force rises: dealt, and taken (`Be`).</summary>
    public readonly Modifier atkDamageEx = new(least: 0), matkDamageEx = new(least: 0), atkDamageExBe = new(least: 0), matkDamageExBe = new(least: 0);

    /// <summary>Share of the dealt damage that heals the fighter, and a factor of that healing.</summary>
    public readonly Modifier attack2hp = new(least: 0, most: 1), atk2HpRate = new(1, least: 0);
    public readonly Modifier cureExBe = new(least: 0);

    /// <summary>Chances to hit and to dodge, in percent.</summary>
    public readonly Modifier Aim = new(100, least: 0), MissRate = new();

    /// <summary>Shares of extra damage to targets with damage over time, that burn, or by each taste; and a share of true damage.</summary>
    public readonly Modifier DotDamEx = new(least: 0), BurningDamEx = new(least: 0), NegDamEx = new(least: 0), TrueDamEx = new(least: 0);
    /// <summary>Share of extra damage that the fighter takes, multiplied by the share of lost health.</summary>
    public readonly Modifier SubHpExBe = new(least: 0);

    public readonly Modifier NormalAtkDamEx = new();
    /// <summary>Number of other targets that a normal attack hits, too.</summary>
    public readonly Modifier NormalAtkCountEx = new();
    /// <summary>Above 0: normal attacks hit all enemies.</summary>
    public readonly Modifier NormalAtkTargetAll = new();
    /// <summary>Shares by which normal attacks, ultimates and chases are stronger.</summary>
    public readonly Modifier NormalAtkRatioPercent = new(), EsoAtkRatioPercent = new(), ChaseAtkRatioPercent = new();

    /// <summary>Factor of the ultimate's price.</summary>
    public readonly Modifier EsoEnergyRate = new(1, least: 0);
    /// <summary>Above 0: each hit deals this share of the fighter's full health instead of its damage.</summary>
    public readonly Modifier DamMax = new(least: 0);
    /// <summary>Above 0: each hit deals this damage instead of its own.</summary>
    public readonly Modifier DamFixMax = new(least: 0);
    /// <summary>Rounds by which burning that the fighter lays lasts longer.</summary>
    public readonly Modifier burnRoundEx = new();
}
