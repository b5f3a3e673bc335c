namespace Qelmarch.Game.Tests.Battle;

/// <summary>Line-ups for fights without an account, without a map and without a picture.</summary>
static class Fighters
{
    /// <summary>More than any fight can last.</summary>
    const float Longest = 3600;

    public static CSTeamOne One(uint id, int station, uint level = 20, uint star = 1) => new()
    {
        id = id,
        station = station,
        hero = new()
        {
            id = id,
            level = level,
            star = star,
            station = station,
            skill_lst = [.. TableResMgr.GetRecordById<ResHeroData>(id)!.skillList.Select(skill => new SkillDataCS { id = skill, level = 1, used = true })],
        },
    };

    public static CSTeam Team(params uint[] ids) => new() { team_hero = [.. ids.Select((id, station) => One(id, station))] };

    public static BattleSys Fight(uint[] ours, uint[] theirs)
    {
        BattleSys battle = BattleSys.Create(new() { type = BattleType.E_TaskMonster, blue = Team(ours), red = Team(theirs) })!;
        battle.IsAuto = true;
        battle.StartFight();
        return battle;
    }

    public static void Finish(BattleSys battle)
    {
        for (float time = 0; battle.batState != BattleState.E_Over && time < Longest; time += BattleSys.Step) battle.Tick();
    }
}
