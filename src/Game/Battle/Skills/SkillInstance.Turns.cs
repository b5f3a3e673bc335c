namespace Qelmarch.Game;

// When it can be used again.
public sealed partial class SkillInstance
{
    /// <summary>Blows that win further blows would never end.</summary>
    const int MostExtraCasts = 5;

    int chasesLeft, extraCasts;

    /// <summary>Rounds until it can be used again.</summary>
    public int cd { get; private set; }
    /// <summary>By how much buffs change the pause between two casts.</summary>
    public int skillCDTimeEx;
    /// <summary>Casts beyond that of his turn that this round still holds.</summary>
    public int castCount;
    public bool HasCastLeft => castCount > 0 && extraCasts < MostExtraCasts;
    /// <summary>The chance that a cast brings another one.</summary>
    public float castExRate;
    /// <summary>Whether this round has brought one.</summary>
    public bool HasExtraCast { get; private set; }
    public bool SkillUsing { get; private set; }

    /// <summary>An ultimate that was paid for, or won by another one, and waits for its turn.</summary>
    public bool IsEsoReady
    {
        get;
        set
        {
            if (skillType != SkillTypeEnum.E_Esoteric || field == value) return;
            field = value;
            if (!row.data.is_subskill) role.battle.scene.ShowSkillIcon(role, value);
        }
    }

    int MostChases => Math.Max((int)row.data.chase_count, 1);

    public bool IsInCD => RoundsToRest > 0;
    /// <summary>The same from the beginning of the fight on, where some aren't ready yet.</summary>
    public int RoundsToRest => Math.Max(cd, row.data.entry_cd == 0 ? 0 : (int)row.data.entry_cd + 1 - role.battle.Round);

    /// <summary>Another ward holds already.</summary>
    public bool IswardskillForbid => ward != 0 && role.Team.teamSkill is { } other && other.main_skillid != main_skillid;

    public bool IsCanUse => skillType switch
    {
        SkillTypeEnum.E_Normal => !IsInCD,
        SkillTypeEnum.E_Chase => !SkillUsing && chasesLeft > 0,
        SkillTypeEnum.E_Esoteric => !SkillUsing,
        _ => !SkillUsing && !IsInCD,
    };

    /// <summary>A new round.</summary>
    public void EvtSkillRound()
    {
        if (cd > 0) cd--;
        (HasExtraCast, SkillUsing, chasesLeft, castCount, extraCasts) = (false, false, MostChases, 0, 0);
    }

    public void SpendCast()
    {
        castCount--;
        extraCasts++;
    }

    public void BeginCD() => cd = skillType == SkillTypeEnum.E_Chase ? 0 : Math.Max(row.cd_time + skillCDTimeEx, 0);
    public void SetCD(int rounds) => cd = Math.Max(rounds, 0);
    public void Break() => cd = ResSkillData.Never;

    /// <summary>A cast that was won this way never wins another.</summary>
    void GrantExtraCast()
    {
        if (HasExtraCast || castExRate <= 0 || castExRate * 100 <= Chance.Whole(0, 100)) HasExtraCast = false;
        else
        {
            castCount++;
            HasExtraCast = IsEsoReady = true;
        }
    }
}
