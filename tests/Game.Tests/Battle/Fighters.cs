namespace Qelmarch.Game.Tests.Battle;

/// <summary>Line-ups for fights without a map and without a picture.</summary>
static class Fighters
{
    /// <summary>Seconds. No fight lasts longer: it ends itself.</summary>
    const float Longest = 2 * BattleSys.LastRound * 300;
    const int Pieces = 6;

    public static CSTeamOne One(uint id, int station, uint level = 20, uint star = 1, uint skillLevel = 1) => new()
    {
        id = id,
        station = station,
        hero = new()
        {
            id = id,
            level = level,
            star = star,
            station = station,
            skill_lst = [.. TableResMgr.GetRecordById<ResHeroData>(id)!.skillList.Select(skill => new SkillDataCS { id = skill, level = skillLevel, used = true })],
        },
    };

    public static CSTeam Team(params uint[] ids) => new() { team_hero = [.. ids.Select((id, station) => One(id, station))] };

    public static BattleSys Fight(uint[] ours, uint[] theirs) => Fight(Team(ours), Team(theirs));

    public static BattleSys Fight(CSTeam ours, CSTeam theirs, BattleType type = BattleType.E_TaskMonster, IBattleScene? scene = null)
    {
        BattleSys battle = BattleSys.Create(new() { type = type, blue = ours, red = theirs }, scene)!;
        battle.IsAuto = true;
        battle.StartFight();
        return battle;
    }

    public static void Finish(BattleSys battle, Action? eachStep = null)
    {
        while (battle.batState != BattleState.E_Over)
        {
            Assert.True(battle.Now < Longest);
            battle.Tick();
            eachStep?.Invoke();
        }
    }

    /// <summary>Up to nine on each side, anybody against anybody, with whatever they might wear.</summary>
    public static BattleSys Random(ulong seed)
    {
        Chance.Seed(seed);
        ResHeroData[] all = [.. TableResMgr.All<ResHeroData>().Where(row => row.skillList.Count > 0)];
        uint level = (uint)Chance.Whole(1, 100);
        return Fight(RandomTeam(all, level, geared: true), RandomTeam(all, level, geared: false), Chance.Of([BattleType.E_TaskMonster, BattleType.E_Reward, BattleType.E_Boss]));
    }

    static CSTeam RandomTeam(ResHeroData[] all, uint level, bool geared)
    {
        var stations = Enumerable.Range(0, BattleField.Stations).ToList();
        var team = new CSTeam();
        for (int count = Chance.Whole(1, BattleField.Stations + 1); count > 0; count--)
        {
            int station = Chance.Of(stations);
            stations.Remove(station);
            CSTeamOne one = One(Chance.Of(all).data.id, station, Math.Min(level + (uint)Chance.Whole(0, 5), 100), (uint)Chance.Whole(1, 16), (uint)Chance.Whole(1, 11));
            if (geared) Dress(one.hero);
            team.team_hero.Add(one);
        }
        return team;
    }

    /// <summary>Any pieces, with seals on them that only work in fights.</summary>
    static void Dress(HeroOneCS hero)
    {
        ResItemData[] pieces = [.. TableResMgr.All<ResItemData>().Where(item => item.type == ItemType.E_Equip && item.EquipRow() != null)];
        TabEquipEntryData[] seals = [.. TableResMgr.All<TabEquipEntryData>()];
        for (int i = 0; i < Pieces; i++)
        {
            var piece = new ItemOneCs { guid = CNetSys.Instance.equipCS.array.Count + 1, itemId = Chance.Of(pieces).data.id, enhance_lv = (uint)Chance.Whole(0, 20) };
            hero.arm_lst.Add(piece);
            CNetSys.Instance.equipCS.array.Add(new()
            {
                guid = piece.guid,
                itemId = piece.itemId,
                sealList = [.. Enumerable.Range(0, 2).Select(_ => Chance.Of(seals)).Select(seal => new SealValue { sealId = seal.tab_data.id, sealValue = seal.maxValue })],
            });
        }
    }

    static ResEquipData? EquipRow(this ResItemData item) => TableResMgr.GetRecordById<ResEquipData>(item.data.id);
}
