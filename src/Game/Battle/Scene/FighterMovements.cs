namespace Qelmarch.Game;

/// <summary>
/// Has the movements painted that a fighter will soon show. All movements of a fighter would take twenty megabytes; pictures that aren't
/// asked for any more are dropped.
/// </summary>
public sealed class FighterMovements
{
    /// <summary>Seconds between two requests. Unused pictures are dropped after a longer time.</summary>
    const double RequestSeconds = 4;

    /// <summary>Share of health below which the movement of a fallen fighter is painted.</summary>
    const float WeakShare = .4f;

    static readonly string[] Always = [SkillManager.Idle, SkillManager.Hurt, SkillManager.Run];
    static readonly string[] Thrown = [SkillManager.FloatingUp, SkillManager.FloatingDown, SkillManager.HitFall, SkillManager.Falling, SkillManager.GetUp];

    readonly RoleBase role;
    readonly string[] attackClips;
    /// <summary>Effects that the fighter's hits leave on their targets.</summary>
    readonly IClip[] hitEffects;
    /// <summary>Sounds of the fighter's hits.</summary>
    readonly uint[] hitSounds;
    double requestedAt = double.NegativeInfinity;

    public FighterMovements(RoleBase role)
    {
        this.role = role;
        Kin = role.row.is_hero ? 0
            : role.battle.GetTeam(role.camp).roles.Count(other => other.row.source_name == role.row.source_name && other.station < role.station);
        Clips = Of(role.row, role.IsEnemy, Kin);
        attackClips = [.. role.skills.mSkillList.Select(static skill => skill.row.skill_anim).Where(static clip => clip.Length > 0).Distinct()];
        ResSkillInfo[] skills = [.. role.skills.mSkillList.Select(static skill => skill.row.data)];
        hitEffects = [.. skills.Select(static skill => skill.hit_fx).Distinct().Select(EffectOf).OfType<IClip>()];
        hitSounds = [.. skills.Select(static skill => skill.hit_clip).Where(static id => id > 0).Distinct()];
    }

    IClip? EffectOf(uint id)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } effect) return null;
        var clips = new BundleClips(effect.res_path);
        IClip? mirrored = role.IsEnemy ? clips.Find($"{effect.res_name}~") : null;
        return mirrored ?? clips.Find(effect.res_name);
    }

    /// <summary>Number of equal enemies at lower stations. Each gets another variant of the pictures.</summary>
    public int Kin { get; }
    public IClips Clips { get; }

    /// <summary>Has the idle movement of a line-up painted first.</summary>
    public static void Expect(CSTeam team, bool isEnemy)
    {
        foreach (CSTeamOne fighter in team.team_hero)
        {
            if (RowOf(fighter) is not { } who) continue;
            int kin = who.is_hero ? 0 : team.team_hero.Count(other => other.station < fighter.station && RowOf(other)?.source_name == who.source_name);
            Of(who, isEnemy, kin).Find(SkillManager.Idle)?.At(0);
        }

        static ResHeroData? RowOf(CSTeamOne fighter) => TableResMgr.GetRecordById<ResHeroData>(fighter.id);
    }

    static IClips Of(ResHeroData who, bool isEnemy, int kin)
    {
        const int Kinds = 3;
        int kind = (kin + kin / Kinds) % Kinds;   // neighbours differ, both in a row and in a column
        string bundle = $"animations/{who.source_name}" + (kind > 0 ? $".{kind}" : "");
        return isEnemy ? new MirroredClips(bundle) : new BundleClips(bundle);
    }

    /// <summary>True when the idle movement is painted.</summary>
    public bool IsReady => Clips.Find(SkillManager.Idle)?.At(0)?.Picture.Image != null;

    /// <summary>Asks for the movements that may be shown in the next seconds.</summary>
    public void Keep()
    {
        if (Clock.Now - requestedAt < RequestSeconds && Clock.Now >= requestedAt) return;
        requestedAt = Clock.Now;
        if (role.IsDeathDone) return;
        Request(Always);
        Request(attackClips);
        foreach (IClip effect in hitEffects) effect.At(0);
        foreach (uint sound in hitSounds) AudioManager.Clip(sound);
        if (role.data.hpRate < WeakShare) Request(SkillManager.Dead);
    }

    /// <summary>Has the effect of an ultimate painted once it is paid for. It is too large to be kept for the whole fight.</summary>
    public static void ExpectUltimate(SkillInstance skill)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(skill.row.fly_fxId) is { } effect)
            Assets.Clip($"{effect.res_path}/{UltimateStage.ClipOf(skill, effect)}")?.At(0);
    }

    /// <summary>Has the movements of a thrown fighter painted.</summary>
    public void ExpectFlight() => Request(Thrown);

    void Request(params ReadOnlySpan<string> clips)
    {
        foreach (string clip in clips) Clips.Find(clip)?.At(0);
    }
}
