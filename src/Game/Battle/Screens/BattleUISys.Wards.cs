using System.Numerics;

namespace Qelmarch.Game;

// The wards of the other side: told of, pointed out, and aimed at.
public sealed partial class BattleUISys
{
    [Ref(typeof(ResGuideInfo))] const uint WardGuide = 6001;

    /// <summary>The one that was told of last, and how many have begun.</summary>
    (SkillInstance? Skill, Ward? Ward, int Number) latest;
    bool isBroken, hasPointed, hasPractised, hasTriumphed, hasHinted, hasOwnedUp;
    /// <summary>Whom the player has sent everybody to.</summary>
    RoleBase? aimed;
    /// <summary>About whom the player has read the counsel: on the next try it is enough to see who it is.</summary>
    readonly HashSet<uint> known = [];

    /// <summary>He has just been told of this one, and needn't hear it again.</summary>
    public void Remember(WardBearer bearer)
    {
        if (bearer.Ward.IsTold) known.Add(bearer.Who.data.id);
    }

    void BeginWards() => (latest, isBroken, hasPointed, hasPractised, hasTriumphed, hasHinted, hasOwnedUp, aimed) =
        (default, false, false, false, false, false, false, null);

    /// <summary>They say so when one begins, and when it has come to nothing.</summary>
    void FollowWards()
    {
        BattleTeam team = battle!.GetTeam(CampType.E_RED);
        if (latest.Skill is { } last && !isBroken && (team.teamSkill != last || latest.Ward is { IsLast: true } && IsAlone(last.role)))
        {
            isBroken = true;
            Say(last.role);
            if (team.foiler is { IsDead: false } expert && latest.Ward is { } ended)
            {
                Knack? trick = ended.Answer == WardAnswer.Ultimate && MainPlayerSys.Instance.GetHeroEntry(expert.resId) is { } hero
                    ? Ward.FirstToFoil(battle!.setup.red)?.TrickOf(hero) : null;
                scene!.Hud!.Say(expert, hasTriumphed ? "还有？也拆了。" : trick?.Triumph ?? ended.Triumph);
                hasTriumphed = true;
            }
        }
        if (team.teamSkill is not { } skill || scene!.Hud!.IsIntroducing) return;
        if (skill == latest.Skill)
        {
            HintInTime(skill);
            OwnUp(skill);
            return;
        }
        (latest, isBroken) = ((skill, Ward.Of(skill.ward), latest.Number + 1), false);
        bool isRiddle = battle!.setup.type == BattleType.E_TaskNpc && Ward.IsRiddle;
        if (!isRiddle && PointOut(skill)) return;
        Say(skill.role);
        if (!isRiddle && battle.setup.type == BattleType.E_TaskNpc && latest.Ward is { } ward && known.Add(skill.role.resId))
            MessageTipSys.ShowMessage(new WardBearer(skill.role.row, ward).Counsel);
    }

    /// <summary>Where none of ours can say so himself, and nothing has been done about it.</summary>
    void HintInTime(SkillInstance skill)
    {
        if (hasHinted || !scene!.Hud!.MayHint || battle!.setup.type != BattleType.E_TaskNpc || latest.Ward is not { } ward
            || ward.Answer == WardAnswer.HeldBack || ward.IsMetBy(skill.role, battle.SelectedTarget)
            || battle.GetTeam(CampType.E_BLUE).roles.Exists(static role => role.skills.Foils) || !Ward.IsLeftToThePlayer) return;
        hasHinted = true;
        MessageTipSys.ShowMessage(new WardBearer(skill.role.row, ward).Counsel);
    }

    /// <summary>The player has been told to hold ultimates back, and 自动 uses them all the same: whoever does it says why.</summary>
    void OwnUp(SkillInstance skill)
    {
        if (hasOwnedUp || !battle!.IsAuto || !scene!.Hud!.MayHint || latest.Ward is not { Answer: WardAnswer.HeldBack }
            || battle.GetTeam(CampType.E_BLUE).roles.Find(static role => role.skills.IsAtUltimate) is not { } hasty) return;
        hasOwnedUp = true;
        scene.Hud.Say(hasty, "憋着？自动不听劝。要憋，先把它关了。");
    }

    /// <summary>Nobody is left to whom it would be of use that he is spared.</summary>
    static bool IsAlone(RoleBase bearer) => bearer.Team.roles.Count(static role => !role.IsDead) == 1;

    /// <summary>Whom the fight is called after, as long as he stands; then whoever it is about. Where nobody talks, the player is warned of a trap.</summary>
    void Say(RoleBase bearer)
    {
        if (battle!.setup.type is not (BattleType.E_TaskNpc or BattleType.E_Normal)
            || ChiefTalk.Line(MapSceneSys.Instance.BattleId, latest.Number - 1, isBroken) is not { } line)
        {
            if (!isBroken) WarnOf(bearer);
            return;
        }
        uint chief = TableResMgr.GetRecordById<TabNPCData>(line.npc_id)?.tab_data.model_id ?? 0;
        scene!.Hud!.Say(bearer.Team.roles.Find(role => role.resId == chief && !role.IsDead) ?? bearer, line.dialog_content);
    }

    /// <summary>
    /// Who is better left for last says why, before the first blow. A chief of the week has a second trick, of which his page doesn't tell.
    /// </summary>
    void WarnOf(RoleBase enemy)
    {
        if (enemy.Team.teamSkill is { } skill && skill.role == enemy && Ward.Of(skill.ward) is { } ward
            && (ward.IsLast ? !IsAlone(enemy) : battle!.setup.type == BattleType.E_Boss && enemy.data.hpRate > Ward.LastBreath))
            MessageTipSys.ShowMessage(new WardBearer(enemy.row, ward).Counsel);
    }

    /// <summary>
    /// The first times that somebody has to be struck first, or left for last, and again after a defeat: nobody finds out by himself that he may say
    /// whom all shall hit. False: nobody needs to stop for it.
    /// </summary>
    bool PointOut(SkillInstance skill)
    {
        if (battle!.setup.type is not (BattleType.E_TaskNpc or BattleType.E_HeroTower) || MainGamePageSys.Instance.autoMove
            || latest.Ward is not { Answer: not WardAnswer.Spread } ward || ward.IsMetBy(skill.role, battle.SelectedTarget)) return false;
        bool isNew = !ward.IsTold || battle.setup.type == BattleType.E_TaskNpc && !ward.IsPractised && !hasPointed;
        if (!isNew && (hasPointed || !BattleResultSys.Instance.HasJustLost)) return false;
        ward.IsTold = hasPointed = true;
        RoleBase first = !ward.IsLast ? skill.role
            : skill.role.Team.LiveRoles().MaxBy(role => Vector2.Distance(role.StandPosition, skill.role.StandPosition))!;
        scene!.Hud!.PointOut(first);
        bool isFirst = known.Add(skill.role.resId);
        if (!isNew && !isFirst) return false;
        string counsel = isFirst ? new WardBearer(skill.role.row, ward).Counsel : "",
            start = ward.IsLast ? $"就从{GameUtil.ColorText(first.row.hero_name, ETextColor.Quality_Orange)}打起。" : "";
        GuideSys.Instance.StartGuide(WardGuide, counsel + start is { Length: > 0 } words ? words : null);
        return true;
    }

    /// <summary>When he has fallen, everybody does as he likes; but who is left for last stays so while another one stands.</summary>
    void GoOnAiming()
    {
        RoleBase? fallen = aimed;
        aimed = battle!.SelectedTarget;
        if (!hasPractised && latest is { Ward: { } ward, Skill: { } skill } && ward.IsMetBy(skill.role, aimed))
        {
            hasPractised = true;
            ward.Practise();
        }
        if (aimed != null || fallen is not { IsDead: true } || battle.GetTeam(CampType.E_RED).teamSkill is not { } last || last.role == fallen
            || Ward.Of(last.ward) is not { IsLast: true }) return;
        aimed = last.role.Team.LiveRoles().Where(role => role != last.role).MinBy(static role => role.data.mHp);
        battle.SelectTarget(aimed);
    }
}
