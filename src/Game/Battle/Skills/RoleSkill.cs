namespace Qelmarch.Game;

/// <summary>Skills of a fighter.</summary>
public sealed partial class RoleSkill(RoleBase role)
{
    readonly List<SkillInstance> all = [];
    readonly List<SkillInstance> normal = [], passive = [], prePassive = [], chase = [], esoteric = [];

    /// <summary>True when the fighter has the skill of a martial art, which costs true qi.</summary>
    public bool HasArtSkill { get; private set; }

    public IReadOnlyList<SkillInstance> mSkillList => all;

    /// <param name="artSkill">Skill of the martial art in use; 0 for none.</param>
    public void LoadSkill(uint artSkill)
    {
        foreach (SkillDataCS skill in role.data.hero.skill_lst)
            if (skill is { used: true, islock: false }) AddSkill(skill.id, skill.level);
        AddSkill(artSkill, 1);
        HasArtSkill = artSkill != 0;
        // Sub-skills of the ultimate are cast after it.
        SkillInstance[] sorted = [.. esoteric.OrderBy(static skill => skill.row.data.is_subskill)];
        esoteric.Clear();
        esoteric.AddRange(sorted);
    }

    public SkillInstance? GetSkillById(uint id) => all.Find(skill => skill.skill_id == id);
    /// <summary>The first normal attack; null while the fighter can't use any.</summary>
    public SkillInstance? GetNormalSkill() => role.hurt.stateNeg.noattack >= 1 ? null : FirstNormal;
    SkillInstance? FirstNormal => normal.Find(static skill => skill.row.data.is_first);

    /// <summary>Grants extra normal attacks in this round. Sleeping fighters keep them until they wake.</summary>
    public void AddNormalCasts(int count)
    {
        if (FirstNormal is { } skill) skill.castCount += count;
    }

    public SkillInstance? GetEsoSkill() => esoteric.Find(skill => skill.row.data.is_first);

    /// <summary>Adds a skill after its follow-up hit and its sub-skill.</summary>
    /// <param name="mainId">Skill to which this one belongs; 0 for a learned skill.</param>
    void AddSkill(uint id, uint level, uint mainId = 0)
    {
        if (id == 0 || all.Exists(skill => skill.skill_id == id)) return;
        if (TableResMgr.GetRecordById<ResSkillData>(id) is not { } row)
        {
            Log.Warning($"{role.resId} has skill {id}, which nobody knows.");
            return;
        }
        if (mainId == 0)
        {
            mainId = id;
            AddSkill(row.data.next_skill, level);
        }
        AddSkill(row.data.sub_skill, level, mainId);
        Add(new(role, mainId, row, level));
    }

    void Add(SkillInstance skill)
    {
        all.Add(skill);
        ListOf(skill)?.Add(skill);
    }

    List<SkillInstance>? ListOf(SkillInstance skill) => skill.skillType switch
    {
        SkillTypeEnum.E_Normal => normal,
        SkillTypeEnum.E_Passive => skill.row.data.is_pre_battle ? prePassive : passive,
        SkillTypeEnum.E_Chase => chase,
        SkillTypeEnum.E_Esoteric => esoteric,
        _ => null,
    };

    public void EvtSkillRound() => all.ForEach(static skill => skill.EvtSkillRound());

    /// <summary>Makes a skill and its sub-skills unusable for the rest of the fight.</summary>
    public void BreakSkills(SkillInstance broken)
    {
        foreach (SkillInstance skill in all) if (skill.main_skillid == broken.main_skillid) skill.Break();
    }
}
