namespace Qelmarch.Game;

// Cool-downs and extra casts.
public sealed partial class SkillInstance
{
    /// <summary>Limit of casts in a round: attacks that grant further attacks, and free ultimates that need no rest, would never end.</summary>
    const int MostCasts = 6;

    int chasesLeft;
    /// <summary>Casts in this round.</summary>
    int casts;

    /// <summary>Rounds until the skill can be used again after a cast.</summary>
    public int cd { get; private set; }
    /// <summary>Rounds by which buffs change the cool-down.</summary>
    public int skillCDTimeEx;
    /// <summary>Extra casts that are left in this round.</summary>
    public int castCount;
    public bool HasCastLeft => castCount > 0 && casts < MostCasts;
    /// <summary>Chance from 0 to 1 that a cast grants another one.</summary>
    public float castExRate;
    /// <summary>True when the last cast has granted another one.</summary>
    public bool HasExtraCast { get; private set; }
    public bool SkillUsing { get; private set; }

    /// <summary>True for an ultimate that is paid for, or granted by another one, and waits to be cast.</summary>
    public bool IsEsoReady
    {
        get;
        set
        {
            if (skillType != SkillTypeEnum.E_Esoteric || field == value) return;
            field = value;
            role.battle.scene.ShowSkillIcon(role, value);
        }
    }

    int MostChases => Math.Max((int)row.data.chase_count, 1);

    public bool IsInCD => RoundsToRest > 0;
    /// <summary>Rounds until the skill can be used: some are locked in the first rounds of a fight.</summary>
    public int RoundsToRest
    {
        get
        {
            int lockedRounds = (int)row.data.entry_cd;
            return lockedRounds == 0 ? cd : Math.Max(cd, lockedRounds + 1 - role.battle.Round);
        }
    }

    /// <summary>True when another team skill of the side is in effect.</summary>
    public bool IswardskillForbid => ward != 0 && role.Team.teamSkill is { } other && other.main_skillid != main_skillid;

    public bool IsCanUse => skillType switch
    {
        SkillTypeEnum.E_Normal => !IsInCD,
        SkillTypeEnum.E_Chase => !SkillUsing && chasesLeft > 0,
        SkillTypeEnum.E_Esoteric => !SkillUsing,
        _ => !SkillUsing && !IsInCD,
    };

    /// <summary>Begins a round.</summary>
    public void EvtSkillRound()
    {
        if (cd > 0) cd--;
        SkillUsing = false;
        chasesLeft = MostChases;
        HasExtraCast = false;
        castCount = casts = 0;
    }

    public void BeginCD() => SetCD(skillType == SkillTypeEnum.E_Chase ? 0 : row.cd_time + skillCDTimeEx);
    public void SetCD(int rounds) => cd = Math.Max(rounds, casts < MostCasts ? 0 : 1);
    public void Break() => cd = ResSkillData.Never;

    /// <summary>Grants another cast by chance. A granted cast never grants one.</summary>
    void GrantExtraCast()
    {
        HasExtraCast = !HasExtraCast && castExRate > 0 && role.battle.Luck.Whole(0, 100) < castExRate * 100;
        if (!HasExtraCast) return;
        castCount++;
        IsEsoReady = true;
    }
}
