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
    /// <summary>Percent of the target's defence that hits by outer force ignore.</summary>
    public readonly Modifier defPenetration = new(most: 100);
    /// <summary>Percent of the target's defence that hits by inner force ignore.</summary>
    public readonly Modifier mdefPenetration = new(most: 100);

    /// <summary>Share by which the fighter deals more damage by outer force.</summary>
    public readonly Modifier atkDamageEx = new(least: 0);
    /// <summary>Share by which the fighter deals more damage by inner force.</summary>
    public readonly Modifier matkDamageEx = new(least: 0);
    /// <summary>Share by which the fighter takes more damage by outer force.</summary>
    public readonly Modifier atkDamageExBe = new(least: 0);
    /// <summary>Share by which the fighter takes more damage by inner force.</summary>
    public readonly Modifier matkDamageExBe = new(least: 0);

    /// <summary>Share of the dealt damage that heals the fighter.</summary>
    public readonly Modifier attack2hp = new(least: 0, most: 1);
    /// <summary>Factor of the health that the fighter steals.</summary>
    public readonly Modifier atk2HpRate = new(1, least: 0);
    /// <summary>Share by which skills heal the fighter more.</summary>
    public readonly Modifier cureExBe = new(least: 0);

    /// <summary>Chance to hit, in percent.</summary>
    public readonly Modifier Aim = new(100, least: 0);
    /// <summary>Chance to dodge, in percent. Even at 0 a fighter dodges one hit in a hundred.</summary>
    public readonly Modifier MissRate = new();

    /// <summary>Share of extra damage to targets with damage over time.</summary>
    public readonly Modifier DotDamEx = new(least: 0);
    /// <summary>Share of extra damage to burning targets.</summary>
    public readonly Modifier BurningDamEx = new(least: 0);
    /// <summary>Share of extra damage by inner force for each taste that the fighter has laid on the target.</summary>
    public readonly Modifier NegDamEx = new(least: 0);
    /// <summary>Share of the damage that is added as true damage, which no defence lowers. No buff sets it.</summary>
    public readonly Modifier TrueDamEx = new(least: 0);
    /// <summary>Share of extra damage that the fighter takes, multiplied by the share of lost health.</summary>
    public readonly Modifier SubHpExBe = new(least: 0);

    /// <summary>Share by which normal attacks deal more damage.</summary>
    public readonly Modifier NormalAtkDamEx = new();
    /// <summary>Number of other targets that a normal attack hits, too.</summary>
    public readonly Modifier NormalAtkCountEx = new();
    /// <summary>Above 0: normal attacks hit all enemies.</summary>
    public readonly Modifier NormalAtkTargetAll = new();
    /// <summary>Share by which normal attacks hurt or heal more.</summary>
    public readonly Modifier NormalAtkRatioPercent = new();
    /// <summary>Share by which ultimates hurt or heal more.</summary>
    public readonly Modifier EsoAtkRatioPercent = new();
    /// <summary>Share by which chases hurt or heal more.</summary>
    public readonly Modifier ChaseAtkRatioPercent = new();

    /// <summary>Factor of the ultimate's price.</summary>
    public readonly Modifier EsoEnergyRate = new(1, least: 0);
    /// <summary>Above 0: each hit on the fighter takes this share of the full health, whatever its own damage.</summary>
    public readonly Modifier DamMax = new(least: 0);
    /// <summary>Above 0: each hit on the fighter deals this damage instead of its own.</summary>
    public readonly Modifier DamFixMax = new(least: 0);
    /// <summary>Rounds by which burning that the fighter lays lasts longer.</summary>
    public readonly Modifier burnRoundEx = new();
}
