namespace Qelmarch.Game.Account;

// Who fights, and where he stands. The battleground has a line-up of its own, with wounds that stay.
public sealed partial class CNetSys
{
    const uint LevelOfNobody = 9999;

    /// <summary>While the battleground is played, or a team for it picked, its line-up counts.</summary>
    bool IsInBattleGround =>
        CGameRoot.SystemIsOn(SystemEnum.BattleGroundHeroPick)
        || TableResMgr.GetRecordById<ResMapData>(roleSpawnCS.map_id)?.map_type == MapTypeEnum.E_BattleGroundMap;

    BattleGroundHeroOneCS? GetBattleGroundHero(uint heroId) => battleGroundCS.heros.Find(hero => hero.id == heroId);

    public int GetHeroStation(uint heroId) => (IsInBattleGround ? GetBattleGroundHero(heroId)?.station : GetHero(heroId)?.station) ?? 0;

    public bool GetHeroBattleState(uint heroId) =>
        IsInBattleGround ? GetBattleGroundHero(heroId) is { is_battle: true, hp: > 0 } : GetHero(heroId)?.is_battle == true;

    public bool GetHeroDefeatState(uint heroId) => IsInBattleGround && GetBattleGroundHero(heroId) is { hp: 0 };

    public uint GetMinLvInTeam() =>
        heroDataCS.heros.Where(hero => GetHeroBattleState(hero.id)).Select(hero => hero.level).DefaultIfEmpty(LevelOfNobody).Min();

    public void ChangeHeroStation(uint heroId, int station, bool isBattle)
    {
        if (GetHero(heroId) is not { } hero) return;
        (hero.station, hero.is_battle) = (station, isBattle);
        HeroChanged(hero);
    }

    public void SwapHeroStation(uint heroId1, int station1, bool isBattle1, uint heroId2, int station2, bool isBattle2)
    {
        if (GetHero(heroId1) is not { } one || GetHero(heroId2) is not { } two) return;
        (one.station, one.is_battle) = (station1, isBattle1);
        (two.station, two.is_battle) = (station2, isBattle2);
        HeroChanged();
    }

    /// <summary>Whoever has fought there stays in the line-up with his wounds, also when he rests.</summary>
    public void ChangeBattleHeroStation(uint heroId, int station, bool isBattle)
    {
        if (GetHero(heroId) is not { } hero) return;
        BattleGroundHeroOneCS? one = GetBattleGroundHero(heroId);
        if (one == null) battleGroundCS.heros.Add(one = new() { id = heroId, hp = HeroAttrSheet.Compute(hero).hp });
        if (!isBattle && !one.had_battle) battleGroundCS.heros.Remove(one);
        else (one.is_battle, one.station) = (isBattle, station);
        LocalSave(SaveRequestId.E_BattleGroundCS);
        TellHero(null);
    }

    /// <summary>Exchanges the medicines that two heroes have eaten.</summary>
    [Promised] public void SwapHeroInfo(uint heroIdA, uint heroIdB)
    {
        if (GetHero(heroIdA) is not { } a || GetHero(heroIdB) is not { } b) return;
        (a.medicine_lst, b.medicine_lst) = (b.medicine_lst, a.medicine_lst);
        HeroChanged();
        BackupAll();
    }

    /// <summary>Who walks the maps.</summary>
    public void SetMoveHero(uint heroId)
    {
        if (!IsContainHero(heroId)) return;
        heroDataCS.moveRoleId = heroId;
        LocalSave(SaveRequestId.E_HeroDataCS);
    }
}
