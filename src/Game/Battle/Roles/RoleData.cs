namespace Qelmarch.Game;

/// <summary>Health, shield and attributes of a fighter, with all changes during the fight.</summary>
public sealed partial class RoleData(RoleBase role, HeroOneCS hero, HeroAttrSheet basis)
{
    readonly HeroAttrSheet sum = new();

    public readonly RoleBase role = role;
    public readonly HeroOneCS hero = hero;
    /// <summary>Attributes before the fight.</summary>
    public readonly HeroAttrSheet attr = basis;
    /// <summary>Changes by buffs and medicines.</summary>
    public readonly HeroAttrSheet attrEx = new();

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

    internal void AddHp(int delta) => mHp = (int)Math.Clamp((long)mHp + delta, 0, maxHP);

    internal void AddWall(int delta)
    {
        long wall = (long)mWall + delta;
        maxWall = int.CreateSaturating(Math.Max(wall, maxWall));
        mWall = (int)Math.Clamp(wall, 0, maxWall);
        if (mWall == 0) maxWall = 0;
    }
}
