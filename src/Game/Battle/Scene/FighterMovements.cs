namespace Qelmarch.Game;

/// <summary>
/// Has the movements painted that a fighter is about to show. All of them together would take twenty megabytes for each, and most are
/// never seen: what nobody asks for any more goes by itself.
/// </summary>
public sealed class FighterMovements
{
    /// <summary>Shorter than the time after which unused pictures go, at any speed.</summary>
    const double Between = 4;

    /// <summary>Whoever has less left than this may fall soon.</summary>
    const float Weak = .4f;

    static readonly string[] Always = [SkillManager.Idle, SkillManager.Hurt, SkillManager.Run];
    static readonly string[] Thrown = [SkillManager.FloatingUp, SkillManager.FloatingDown, SkillManager.HitFall, SkillManager.Falling, SkillManager.GetUp];

    readonly RoleBase role;
    readonly string[] blows;
    /// <summary>What his blows look like on others, and their sounds: nobody else may have the same.</summary>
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

    /// <summary>How many who look like him stand before him. Only the first looks as on the map, or they would be one seen many times.</summary>
    public int Kin { get; }
    public IClips Clips { get; }

    /// <summary>How they stand is needed before anything else.</summary>
    public static void Expect(CSTeam team, bool isEnemy)
    {
        foreach (CSTeamOne one in team.team_hero)
            if (RowOf(one) is { } who)
                Of(who, isEnemy, who.is_hero ? 0 : team.team_hero.Count(other => other.station < one.station && RowOf(other)?.source_name == who.source_name))
                    .Find(SkillManager.Idle)?.At(0);

        static ResHeroData? RowOf(CSTeamOne one) => TableResMgr.GetRecordById<ResHeroData>(one.id);
    }

    static IClips Of(ResHeroData who, bool isEnemy, int kin)
    {
        const int Kinds = 3;
        int kind = (kin + kin / Kinds) % Kinds;   // so that neighbours differ, whether they stand beside each other or one behind the other
        string bundle = $"animations/{who.source_name}" + (kind > 0 ? $".{kind}" : "");
        return isEnemy ? new MirroredClips(bundle) : new BundleClips(bundle);
    }

    /// <summary>He can be seen.</summary>
    public bool IsReady => Clips.Find(SkillManager.Idle)?.At(0)?.Picture.Image != null;

    /// <summary>Whatever may come in the next seconds.</summary>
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

    /// <summary>
    /// What an ultimate looks like takes as much room as all movements: it is painted when it has been paid for, while he waits for his
    /// turn and gathers himself, and goes soon after it was seen.
    /// </summary>
    public static void ExpectUltimate(SkillInstance skill)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(skill.row.fly_fxId) is { } effect)
            Assets.Clip($"{effect.res_path}/{UltimateStage.ClipOf(skill, effect)}")?.At(0);
    }

    /// <summary>Somebody is about to throw him about.</summary>
    public void ExpectFlight() => Ask(Thrown);

    void Ask(params ReadOnlySpan<string> clips)
    {
        foreach (string clip in clips) Clips.Find(clip)?.At(0);
    }
}
