namespace Qelmarch.Game;

/// <summary>What a fight sounds like beyond what skills bring themselves. A blow on many is heard once.</summary>
public sealed class BattleSounds
{
    const int MostSteps = 8;
    const float DyingSeconds = .35f;
    /// <summary>Life and buffs come to one after the other: once in so many seconds is enough.</summary>
    const double Enough = .8;

    /// <summary>How many sounds of one kind stand behind each other in the table, by the first of them.</summary>
    readonly Dictionary<uint, int> kinds = [];
    /// <summary>Every sound by its name.</summary>
    readonly Dictionary<string, uint> named = [];
    /// <summary>When each of those was heard.</summary>
    readonly Dictionary<uint, double> latest = [];
    readonly Random choice = new(1);
    int chases;
    /// <summary>Of sounds that are alike all who are struck at once have the same, or one blow would be heard six times.</summary>
    int chosen;
    long frame = -1;
    /// <summary>The latest, and what it plays: by now it may play something else.</summary>
    (SoundSource Source, SoundClip? Clip)? ultimate;

    public BattleSounds()
    {
        foreach (TabGameResData row in TableResMgr.All<TabGameResData>()) if (row.res_path.StartsWith("audios/")) named.TryAdd(row.res_name, row.tab_data.id);
    }

    /// <summary>A buff sounds as its effect is called.</summary>
    public void State(uint effectId)
    {
        string effect = TableResMgr.GetRecordById<TabGameResData>(effectId)?.res_name.Split('@')[0] ?? "";
        if (named.TryGetValue(effect, out uint sound)) Play(sound);
    }

    public void Play(uint id)
    {
        if (id is Sounds.Healing or Sounds.LifeBack or Sounds.Stronger or Sounds.Weaker)
        {
            if (latest.TryGetValue(id, out double heard) && Clock.SinceStart - heard < Enough) return;
            latest[id] = Clock.SinceStart;
        }
        if (frame != Clock.Frame) (frame, chosen) = (Clock.Frame, choice.Next());
        SoundSource? source = AudioManager.Instance.PlaySound(id + (uint)(chosen % Alike(id)));
        if (source == null || !Sounds.IsUltimate(id) || source == ultimate?.Source) return;
        MakeWay();
        ultimate = (source, source.Clip);
    }

    /// <summary>Nobody hears the end of a joke over the next blow.</summary>
    public void MakeWay()
    {
        if (ultimate is { } one && one.Source.Clip == one.Clip) one.Source.Stop(DyingSeconds);
        ultimate = null;
    }

    public void Move(string clip)
    {
        if (clip is SkillManager.Falling or SkillManager.Dead) Play(Sounds.Falls);
        else if (clip == SkillManager.GetUp) Play(Sounds.GetsUp);
        else if (clip == SkillManager.Miss) Play(Sounds.Missed);
    }

    public void Text(ETextType kind)
    {
        switch (kind)
        {
            case ETextType.E_HurtCrit: Play(Sounds.Critical); break;
            case ETextType.E_Shield: Play(Sounds.ShieldUp); break;
            case ETextType.E_ShieldDamage: Play(Sounds.Blocked); break;
            case ETextType.E_Dot: Play(Sounds.Drips); break;
            case ETextType.E_Cure or ETextType.E_CureCrit: Play(Sounds.LifeBack); break;
        }
    }

    /// <summary>One chase after the other climbs a scale.</summary>
    public void Begin(SkillInstance skill)
    {
        chases = skill.skillType == SkillTypeEnum.E_Chase ? Math.Min(chases + 1, MostSteps) : 0;
        if (skill.role.resId == ResHeroData.Goose) Play(Sounds.GooseAttacks);
        if (chases > 0) AudioManager.Instance.PlaySound(Sounds.FirstChase + (uint)chases - 1);
    }

    /// <summary>hit-pole1, hit-pole2 and hit-pole3 are one sound that is never quite the same.</summary>
    int Alike(uint id)
    {
        if (kinds.TryGetValue(id, out int count)) return count;
        count = 1;
        if (Name(id) is [.. var stem, '1'] && !char.IsDigit(stem[^1]) && !stem.StartsWith("combo"))
            while (Name(id + (uint)count) == $"{stem}{count + 1}") count++;
        return kinds[id] = count;

        static string Name(uint id) => TableResMgr.GetRecordById<TabGameResData>(id)?.res_name ?? "";
    }
}
