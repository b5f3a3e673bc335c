namespace Qelmarch.Game;

/// <summary>
/// Has the movements painted that a fighter will soon show. All movements of a fighter would take twenty megabytes; pictures that aren't
/// asked for any more are dropped.
/// </summary>
public sealed class FighterMovements
{
    /// <summary>Seconds between two requests. Unused pictures are dropped after a longer time.</summary>
    const double Between = 4;

    /// <summary>Share of health below which the movement of falling is painted.</summary>
    const float Weak = .4f;

    static readonly string[] Always = [SkillManager.Idle, SkillManager.Hurt, SkillManager.Run];
    static readonly string[] Thrown = [SkillManager.FloatingUp, SkillManager.FloatingDown, SkillManager.HitFall, SkillManager.Falling, SkillManager.GetUp];

    readonly RoleBase role;
    readonly string[] blows;
    /// <summary>Effects and sounds of the fighter's hits.</summary>
    readonly IClip[] marks;
    readonly uint[] sounds;
    double asked = double.NegativeInfinity;

    public FighterMovements(RoleBase role)
    {
        this.role = role;
        Kin = role.row.is_hero ? 0
            : role.battle.GetTeam(role.camp).roles.Count(other => other.row.source_name == role.row.source_name && other.station < role.station);
        Clips = Of(role.row, role.IsEnemy, Kin);
        blows = [.. role.skills.mSkillList.Select(static skill => skill.row.skill_anim).Where(static clip => clip.Length > 0).Distinct()];
        ResSkillInfo[] skills = [.. role.skills.mSkillList.Select(static skill => skill.row.data)];
        marks = [.. skills.Select(static skill => skill.hit_fx).Distinct().Select(MarkOf).OfType<IClip>()];
        sounds = [.. skills.Select(static skill => skill.hit_clip).Where(static id => id > 0).Distinct()];
    }

    static IClip? MarkOf(uint id) =>
        TableResMgr.GetRecordById<TabGameResData>(id) is { } mark ? new BundleClips(mark.res_path).Find(mark.res_name) : null;

    /// <summary>Number of equal enemies at lower stations. Each gets another variant of the pictures.</summary>
    public int Kin { get; }
    public IClips Clips { get; }

    /// <summary>Has the idle movement of a line-up painted first.</summary>
    public static void Expect(CSTeam team, bool isEnemy)
    {
        foreach (CSTeamOne one in team.team_hero)
        {
            if (RowOf(one) is not { } who) continue;
            int kin = who.is_hero ? 0 : team.team_hero.Count(other => other.station < one.station && RowOf(other)?.source_name == who.source_name);
            Of(who, isEnemy, kin).Find(SkillManager.Idle)?.At(0);
        }

        static ResHeroData? RowOf(CSTeamOne one) => TableResMgr.GetRecordById<ResHeroData>(one.id);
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
        if (Clock.Now - asked < Between && Clock.Now >= asked) return;
        asked = Clock.Now;
        if (role.IsDeathDone) return;
        Ask(Always);
        Ask(blows);
        foreach (IClip mark in marks) mark.At(0);
        foreach (uint sound in sounds) AudioManager.Clip(sound);
        if (role.data.hpRate < Weak) Ask(SkillManager.Dead);
    }

    /// <summary>Has the effect of an ultimate painted once it is paid for. It is too large to be kept for the whole fight.</summary>
    public static void ExpectUltimate(SkillInstance skill)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(skill.row.fly_fxId) is { } effect)
            Assets.Clip($"{effect.res_path}/{UltimateStage.ClipOf(skill, effect)}")?.At(0);
    }

    /// <summary>Has the movements of a thrown fighter painted.</summary>
    public void ExpectFlight() => Ask(Thrown);

    void Ask(params ReadOnlySpan<string> clips)
    {
        foreach (string clip in clips) Clips.Find(clip)?.At(0);
    }
}
