namespace Qelmarch.Game;

/// <summary>Sounds of a fight beside those of the skills. A hit on several targets is heard once.</summary>
public sealed class BattleSounds
{
    /// <summary>Number of notes that chases in a row can climb.</summary>
    const int MostSteps = 8;
    /// <summary>Seconds in which the sound of an ultimate fades out.</summary>
    const float FadeSeconds = .35f;
    /// <summary>Seconds before sounds of healing and buffs are repeated.</summary>
    const double RepeatSeconds = .8;

    /// <summary>Number of variants of a sound, by the id of the first one.</summary>
    readonly Dictionary<uint, int> variants = [];
    /// <summary>Ids of the sounds by name.</summary>
    readonly Dictionary<string, uint> named = [];
    /// <summary>Times at which sounds of healing and buffs were played last.</summary>
    readonly Dictionary<uint, double> latest = [];
    readonly Random random = new(1);
    /// <summary>Number of the latest skills that were chases.</summary>
    int chasesInRow;
    /// <summary>Random number of the frame. It picks the same variant for all targets that are hit at once.</summary>
    int choice;
    long frame = -1;
    /// <summary>Source of the latest ultimate's sound with its clip. The source may play another clip by now.</summary>
    (SoundSource Source, SoundClip? Clip)? ultimate;

    public BattleSounds()
    {
        foreach (TabGameResData row in TableResMgr.All<TabGameResData>()) if (row.res_path.StartsWith("audios/")) named.TryAdd(row.res_name, row.tab_data.id);
    }

    /// <summary>Plays the sound that has the name of a buff's effect.</summary>
    public void State(uint effectId)
    {
        string effect = TableResMgr.GetRecordById<TabGameResData>(effectId)?.res_name.Split('@')[0] ?? "";
        if (named.TryGetValue(effect, out uint sound)) Play(sound);
    }

    public void Play(uint id)
    {
        if (id is Sounds.Healing or Sounds.LifeBack or Sounds.Stronger or Sounds.Weaker)
        {
            if (latest.TryGetValue(id, out double heard) && Clock.SinceStart - heard < RepeatSeconds) return;
            latest[id] = Clock.SinceStart;
        }
        if (frame != Clock.Frame)
        {
            frame = Clock.Frame;
            choice = random.Next();
        }
        SoundSource? source = AudioManager.Instance.PlaySound(id + (uint)(choice % CountVariants(id)));
        if (source == null || !Sounds.IsUltimate(id) || source == ultimate?.Source) return;
        MakeWay();
        ultimate = (source, source.Clip);
    }

    /// <summary>Fades out the sound of the latest ultimate.</summary>
    public void MakeWay()
    {
        if (ultimate is { } latest && latest.Source.Clip == latest.Clip) latest.Source.Stop(FadeSeconds);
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

    /// <summary>Plays the sounds of a new skill. Chases in a row climb a scale.</summary>
    public void Begin(SkillInstance skill)
    {
        chasesInRow = skill.skillType == SkillTypeEnum.E_Chase ? Math.Min(chasesInRow + 1, MostSteps) : 0;
        if (skill.role.resId == ResHeroData.Goose) Play(Sounds.GooseAttacks);
        if (chasesInRow > 0) AudioManager.Instance.PlaySound(Sounds.FirstChase + (uint)chasesInRow - 1);
    }

    /// <summary>Number of variants of a sound, such as hit-pole1, hit-pole2 and hit-pole3.</summary>
    int CountVariants(uint id)
    {
        if (variants.TryGetValue(id, out int count)) return count;
        count = 1;
        if (Name(id) is [.. var stem, '1'] && !char.IsDigit(stem[^1]) && !stem.StartsWith("combo"))
            while (Name(id + (uint)count) == $"{stem}{count + 1}") count++;
        variants[id] = count;
        return count;

        static string Name(uint id) => TableResMgr.GetRecordById<TabGameResData>(id)?.res_name ?? "";
    }
}
