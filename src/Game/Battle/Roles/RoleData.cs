namespace Qelmarch.Game;

/// <summary>Health, shield and attributes of a fighter, with all changes during the fight.</summary>
public sealed partial class RoleData
{
    readonly HeroAttrSheet sum = new();

    public readonly RoleBase role;
    public readonly HeroOneCS hero;
    /// <summary>Attributes before the fight.</summary>
    public readonly HeroAttrSheet attr;
    /// <summary>Changes by buffs and medicines.</summary>
    public readonly HeroAttrSheet attrEx;

    internal RoleData(RoleBase role, HeroOneCS hero, FighterStart start)
    {
        (this.role, this.hero, attr, attrEx) = (role, hero, start.attr, start.attrEx);
        foreach (WornEffect effect in attr.suitList) role.trigger.LoadSuitConditionBuffs(effect);
        foreach (SealValue seal in attr.entryList) role.trigger.LoadEquipEntryBuffs(seal);
        SetHealth(start.health);
    }

    /// <summary>Sum of both sheets. It is computed at each access.</summary>
    public HeroAttrSheet attrBattle
    {
        get
        {
            sum.SetSum(attr, attrEx);
            return sum;
        }
    }

    /// <summary>Health from which the losses are counted; see <see cref="FighterState"/>.</summary>
    public int CurrentMaxhp { get; private set; }
    /// <summary>Present health.</summary>
    public int mHp { get; private set; }
    /// <summary>Health at the start of the fight.</summary>
    public int LifeBrought { get; private set; }
    /// <summary>Present shield. It takes damage before health does.</summary>
    public int mWall { get; private set; }
    /// <summary>Highest value of the present shield.</summary>
    public int maxWall { get; private set; }

    public int maxHP => attrBattle.maxHp;
    public float hpRate => mHp / (float)maxHP;
    /// <summary>Health that is missing.</summary>
    public int subHp => maxHP - mHp;
    public float subHpRate => subHp / (float)maxHP;
    /// <summary>Health that is missing to <see cref="CurrentMaxhp"/>. Bosses drop rewards for it.</summary>
    public int CurrentSubhp => CurrentMaxhp - mHp;

    /// <summary>Share of health after its last change. It can differ from <see cref="hpRate"/> when the full health has changed since.</summary>
    internal float hpRateLast;

    /// <param name="left">Health that an earlier fight has left; 0 for full health.</param>
    void SetHealth(long left)
    {
        (attr.maxHp, attrEx.maxHp) = (attr.hp, attrEx.hp);
        mHp = maxHP;
        CurrentMaxhp = mHp;
        if (left > 0)
        {
            if (left > mHp) Log.Warning($"{role.resId} came with {left} of {mHp} life.");
            mHp = (int)Math.Min(left, mHp);
            if (role.battle.setup.rewardStep > 0) CurrentMaxhp = RoundUp(mHp, role.battle.setup.rewardStep);
        }
        (LifeBrought, hpRateLast) = (mHp, hpRate);
    }

    /// <summary>Health at which the last reward was given. Damage is counted from there, so that no reward is given twice.</summary>
    static int RoundUp(int health, long step) => (int)Math.Min((health + step - 1) / step * step, int.MaxValue);

    internal void AddHp(int delta) => mHp = (int)Math.Clamp((long)mHp + delta, 0, maxHP);

    internal void AddWall(int delta)
    {
        long wall = (long)mWall + delta;
        maxWall = int.CreateSaturating(Math.Max(wall, maxWall));
        mWall = (int)Math.Clamp(wall, 0, maxWall);
        if (mWall == 0) maxWall = 0;
    }
}
