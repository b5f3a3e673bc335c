namespace Qelmarch.Game;

// What buffs do to a fighter beside his attributes.
public sealed partial class RoleData
{
    /// <summary>Multiplies every shield that he gets.</summary>
    public readonly Modifier ShieldAdd = new(1, least: 0);
    /// <summary>Multiplies what he takes.</summary>
    public readonly Modifier DamageResist = new(1, least: .1f);
    /// <summary>Above 0 his blows always hit.</summary>
    public readonly Modifier mustAim = new();
    /// <summary>In percent of the target's defence, for each force.</summary>
    public readonly Modifier defPenetration = new(most: 100), mdefPenetration = new(most: 100);

    /// <summary>Shares that are added to the damage of each force: what he deals, and what he takes.</summary>
    public readonly Modifier atkDamageEx = new(least: 0), matkDamageEx = new(least: 0), atkDamageExBe = new(least: 0), matkDamageExBe = new(least: 0);

    /// <summary>The share of his damage that heals him, and what multiplies that.</summary>
    public readonly Modifier attack2hp = new(least: 0, most: 1), atk2HpRate = new(1, least: 0);
    public readonly Modifier cureExBe = new(least: 0);

    /// <summary>Chances in percent to hit, and to dodge.</summary>
    public readonly Modifier Aim = new(100, least: 0), MissRate = new();

    /// <summary>More damage to those who suffer over time, burn, or carry several tastes; and as true damage.</summary>
    public readonly Modifier DotDamEx = new(least: 0), BurningDamEx = new(least: 0), NegDamEx = new(least: 0), TrueDamEx = new(least: 0);
    /// <summary>More damage to him, the weaker he is.</summary>
    public readonly Modifier SubHpExBe = new(least: 0);

    public readonly Modifier NormalAtkDamEx = new();
    /// <summary>Others whom a normal attack hits too.</summary>
    public readonly Modifier NormalAtkCountEx = new();
    /// <summary>Above 0 it hits everybody.</summary>
    public readonly Modifier NormalAtkTargetAll = new();
    /// <summary>Shares added to the ratio of normal attacks, ultimates and chases.</summary>
    public readonly Modifier NormalAtkRatioPercent = new(), EsoAtkRatioPercent = new(), ChaseAtkRatioPercent = new();

    /// <summary>Multiplies the price of his ultimate.</summary>
    public readonly Modifier EsoEnergyRate = new(1, least: 0);
    /// <summary>Above 0 every blow takes this instead: a share of his life, or so much.</summary>
    public readonly Modifier DamMax = new(least: 0), DamFixMax = new(least: 0);
    /// <summary>What he sets on fire burns so many rounds longer.</summary>
    public readonly Modifier burnRoundEx = new();
}
