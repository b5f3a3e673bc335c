namespace Qelmarch.Game;

/// <summary>Damage, healing, shields and revivals of a fighter.</summary>
public sealed class RoleHurt(RoleBase role)
{
    readonly List<(BuffBase By, float Rate)> revivals = [];

    public readonly ERoleState stateNeg = new();
    public readonly FRoleTriggerOne roleOne = new();

    public bool IsDieToRevive => revivals.Count > 0;

    /// <summary>Deals the damage of a hit. Buffs may replace it by a fixed one.</summary>
    /// <returns>Damage that health and shield have taken.</returns>
    public int HurtDamage(float damage, SkillInstance? skill, bool isCrit = false, bool isDebuff = false)
    {
        if (role.data.DamMax > 0) damage = role.data.DamMax * role.data.maxHP;
        if (role.data.DamFixMax > 0) damage = role.data.DamFixMax;
        return HurtDamageFinal(damage, skill, isCrit, isDebuff);
    }

    /// <summary>Deals damage over time, which no buff replaces.</summary>
    public int HurtDamageDeBuff(float damage) => HurtDamageFinal(damage, null, isCrit: false, isDebuff: true);

    int HurtDamageFinal(float amount, SkillInstance? skill, bool isCrit, bool isDebuff)
    {
        if (role.IsDown) return 0;
        int damage = Whole(amount);
        role.buffs.OnHurt(skill);
        int healthAndShield = int.CreateSaturating((long)role.data.mWall + role.data.mHp);
        int rest = TryReduceShield(damage);
        if (rest > 0)
        {
            if (isCrit) ShowText(ETextType.E_HurtCrit, $"~{rest}");   // "~" stands for the word of a crit; the scene chooses it
            else ShowText(isDebuff ? ETextType.E_Dot : ETextType.E_Hurt, rest.ToString());
            role.ChangeHp(-rest);
        }
        return Math.Min(damage, healthAndShield);
    }

    /// <returns>Damage that the shield lets through.</returns>
    int TryReduceShield(int damage)
    {
        int wall = role.data.mWall;
        if (wall < 1) return damage;
        ShieldDamage(Math.Min(damage, wall));
        return Math.Max(damage - wall, 0);
    }

    public void ShieldDamage(int amount, bool showText = true)
    {
        if (amount <= 0) return;
        role.AddWall(-amount);
        if (showText) ShowText(ETextType.E_ShieldDamage, amount.ToString());
    }

    /// <returns>Shield that was added.</returns>
    public int ShieldAdd(float amount)
    {
        if (amount < 1) return 0;
        int gain = (int)((int)amount * role.data.ShieldAdd);
        role.AddWall(gain);
        ShowText(ETextType.E_Shield, gain.ToString());
        return gain;
    }

    /// <summary>True when the fighter is immune to a force. Shows that over the fighter.</summary>
    public bool IsImmuneTo(FeatureEnum? force)
    {
        bool magic = force == FeatureEnum.E_Magic && stateNeg.immunemagic > 0, power = force == FeatureEnum.E_Power && stateNeg.immuneattack > 0;
        if (magic || power) ShowNoDamage(magic ? FightTexts.ImmuneToInnerForce : FightTexts.ImmuneToOuterForce);
        return magic || power;
    }

    /// <summary>Heals the fighter.</summary>
    /// <returns>Amount of the healing, with what exceeds full health; 0 for a fallen fighter.</returns>
    public int HurtAdd(float amount, bool isCrit = false)
    {
        if (role.IsDown) return 0;
        int life = Whole(amount);
        if (life <= 0) return life;
        role.ChangeHp(life);
        ShowText(isCrit ? ETextType.E_CureCrit : ETextType.E_Cure, life.ToString());
        return life;
    }

    void ShowText(ETextType kind, string text) => role.battle.scene.ShowText(role, E_RolePos.E_Head, kind, text, raise: true);

    /// <summary>Shows why a hit deals no damage.</summary>
    public void ShowNoDamage(int text) =>
        role.battle.scene.ShowText(role, E_RolePos.E_Body, ETextType.E_NoDamage, GameUtil.GetText(text), raise: true);

    public void ShowState(int text, E_RolePos from = E_RolePos.E_Body) => ShowState(GameUtil.GetText(text), from);

    /// <summary>Shows a word, such as the name of a buff: yellow and rising, or red and sinking when it harms the fighter.</summary>
    public void ShowState(string text, E_RolePos from = E_RolePos.E_Body, bool bad = false) =>
        role.battle.scene.ShowText(role, from, bad ? ETextType.E_StateNeg : ETextType.E_State, text, raise: !bad);

    /// <param name="by">Buff that grants the revival. Its end takes an unused revival back.</param>
    public void AddRoleRevive(BuffBase by, float rate) => revivals.Add((by, rate));
    public void RemoveRoleRevive(BuffBase by) => revivals.RemoveAll(revival => revival.By == by);

    public void ClearRoleRevive()
    {
        while (IsDieToRevive) GetReviveRate();
    }

    /// <summary>Uses up the oldest revival and ends its buff.</summary>
    /// <returns>Share of the full health that the revival gives.</returns>
    public float GetReviveRate()
    {
        if (revivals.Count == 0) return 0;
        (BuffBase by, float rate) = revivals[0];
        revivals.RemoveAt(0);
        role.buffs.RemoveBuff(by);
        return rate;
    }

    static int Whole(float amount) => int.CreateSaturating(MathF.Round(amount));
}
