namespace Qelmarch.Game;

// The line-up and its stations. The battleground has a line-up of its own, whose lost health stays lost.
public sealed partial class CNetSys
{
    /// <summary>Lowest level of an empty line-up.</summary>
    const uint LevelWithoutHeroes = 9999;

    /// <summary>True while the battleground is played or its heroes are picked: its own line-up counts.</summary>
    public bool IsInBattleGround =>
        CGameRoot.SystemIsOn(SystemEnum.BattleGroundHeroPick)
        || TableResMgr.GetRecordById<ResMapData>(roleSpawnCS.map_id)?.map_type == MapTypeEnum.E_BattleGroundMap;

    BattleGroundHeroOneCS? GetBattleGroundHero(uint heroId) => battleGroundCS.heros.Find(hero => hero.id == heroId);

    public int GetHeroStation(uint heroId) => (IsInBattleGround ? GetBattleGroundHero(heroId)?.station : GetHero(heroId)?.station) ?? 0;

    /// <summary>True when a hero is in the line-up. In the battleground, fallen heroes aren't.</summary>
    public bool GetHeroBattleState(uint heroId) =>
        IsInBattleGround ? GetBattleGroundHero(heroId) is { is_battle: true, hp: > 0 } : GetHero(heroId)?.is_battle == true;

    /// <summary>True when a hero has fallen in the battleground.</summary>
    public bool GetHeroDefeatState(uint heroId) => IsInBattleGround && GetBattleGroundHero(heroId) is { hp: 0 };

    /// <summary>Lowest level in the line-up.</summary>
    public uint GetMinLvInTeam() =>
        heroDataCS.heros.Where(hero => GetHeroBattleState(hero.id)).Select(hero => hero.level).DefaultIfEmpty(LevelWithoutHeroes).Min();

    /// <summary>Sets the station of a hero, and whether the hero is in the line-up.</summary>
    public void ChangeHeroStation(uint heroId, int station, bool isBattle)
    {
        if (GetHero(heroId) is not { } hero) return;
        hero.station = station;
        hero.is_battle = isBattle;
        SaveHeroes(hero);
    }

    /// <summary>Changes two heroes of the line-up at once.</summary>
    public void SwapHeroStation(uint heroId1, int station1, bool isBattle1, uint heroId2, int station2, bool isBattle2)
    {
        if (GetHero(heroId1) is not { } first || GetHero(heroId2) is not { } second) return;
        first.station = station1;
        first.is_battle = isBattle1;
        second.station = station2;
        second.is_battle = isBattle2;
        SaveHeroes();
    }

    /// <summary>Changes the battleground's line-up. Heroes who have fought there stay in its roster with the health they have left.</summary>
    public void ChangeBattleHeroStation(uint heroId, int station, bool isBattle)
    {
        if (GetHero(heroId) is not { } hero) return;
        BattleGroundHeroOneCS member = FindOrAdd(battleGroundCS.heros, member => member.id == heroId,
            () => new() { id = heroId, hp = HeroAttrSheet.Compute(hero).hp });
        member.is_battle = isBattle;
        member.station = station;
        if (!isBattle && !member.had_battle) battleGroundCS.heros.Remove(member);
        LocalSave(SaveRequestId.E_BattleGroundCS);
        TellHero(null);
    }

    /// <summary>Exchanges the medicines that two heroes have eaten.</summary>
    [Promised]
    public void SwapHeroInfo(uint heroIdA, uint heroIdB)
    {
        if (GetHero(heroIdA) is not { } a || GetHero(heroIdB) is not { } b) return;
        (a.medicine_lst, b.medicine_lst) = (b.medicine_lst, a.medicine_lst);
        SaveHeroes();
        BackupAll();
    }

    /// <summary>Sets the hero who walks on the maps.</summary>
    public void SetMoveHero(uint heroId)
    {
        if (!IsContainHero(heroId)) return;
        heroDataCS.moveRoleId = heroId;
        LocalSave(SaveRequestId.E_HeroDataCS);
    }
}
