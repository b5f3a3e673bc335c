/*
 * Supplies the sweep with operations on heroes, their skills, stations, gongs, practice and draws,
 * and with the laws that hero records must keep. The small helpers at the end draw arguments,
 * including some that are out of range. The laws also compare the records with MainPlayerSys,
 * which holds an entry with computed attributes for each hero and must follow every change of a
 * record.
 */
namespace Qelmarch.Game.Tests.Account;

static partial class Sweep
{
    /// <summary>
    /// Where the second argument depends on the hero, the hero is drawn once and reused, as for
    /// ImproveSkill; otherwise the skill would often belong to another hero.
    /// </summary>
    static readonly Operation[] Heroes =
    [
        Do(a => a.AddHeroOne(Hero(a), Coin())),
        Try(a => a.CompoundHero(Hero(a))),
        Do(a => a.ChangeHeroStation(Hero(a), Place(), Coin())),
        Do(a => a.SwapHeroStation(Hero(a), Place(), Coin(), Hero(a), Place(), Coin())),
        Do(a => a.ChangeBattleHeroStation(Hero(a), Place(), Coin())),
        Do(a => a.SetMoveHero(Hero(a))),
        Do(a => a.ImproveHeroExp(Hero(a), Count() * Count())),
        Try(a => a.ImproveHeroStar(Hero(a))),
        Try(a => { uint hero = Hero(a); return a.ImproveSkill(hero, Skill(a, hero)); }),
        Do(a => a.MainPlayerUseSkill(CNetSys.MainHero, Coin() ? 0 : Skill(a, CNetSys.MainHero), Skill(a, CNetSys.MainHero), Coin())),
        Do(a => a.MainPlayerChange(Hero(a))),
        Do(a => a.SetHeroRise_Eatnum(Hero(a), (int)Count())),
        Try(a => a.SetHeroRise_LevelUp(Hero(a), Qi())),
        Try(a => a.SetHeroRise_Rise(Hero(a), Qi())),
        Try(a => a.AddHeroGong(Hero(a), Gong())),
        Try(a => a.RemoveHeroGong(Hero(a), Place())),
        Do(a => a.SetHeroGongUse(Hero(a), Gong())),
        Do(a => a.SetHeroGongYx(Hero(a), Gong())),
        Do(a => a.OpenCloseHeroYx(Hero(a), Coin() ? null : Coin())),
        Try(a => a.HeroGongRate(Hero(a), Place(), Few(), Count())),
        Try(a => a.HeroGongRateEx(Hero(a), Place(), Few())),
        Try(a => a.LevelUpHerogong(Hero(a), Place(), Qi(), Few() / 5)),
        Try(a => a.SetSarira(Hero(a), Place(), Few())),
        Try(a => a.AcupointOpen(Hero(a), Place(), Place(), 810011, Qi())),
        Try(a => a.AcupointLvUp(Hero(a), Place(), Place(), Qi())),
        Do(a => a.AddHerogongExp(Hero(a), Qi())),
        Try(a => a.ReduceHerogongExp(Hero(a), Qi())),
        Try(a => a.UseXiuLianEgg(Hero(a), Place())),
        Do(a => a.SetPracticeData(Few(), Hero(a), 8, Coin())),
        Do(a => a.RemovePracticeData(Hero(a))),
        Do(a => a.SetPracticeMed(Hero(a), Coin())),
        Do(a => a.ChangePracticeTime(a.GetPracticeHero(Hero(a)), Place())),
        Do(a => a.PracticeAdsTime()),
        Do(a => a.PracticeAdsTimeReset()),
        Do(a => a.SetPubData(TableResMgr.All<ResHeroData>().Take((int)Few()))),
        Do(a => a.CleanPubData()),
        Try(a => a.Draw(Any<ECoinType>(), Chance.Of([1, 1, 10, 100, 7])).Count > 0),
        Do(a => a.Winnings.SweepDrop_Explore(((int)Few(), (int)Few()))),
        Do(a => BattleResultSys.Instance.OpenSys(Coin())),
        Do(a => BattleResultSys.Instance.Close()),
    ];

    /// <summary>
    /// Comparing neighbours with a strict less-than demands both ascending ids and no duplicates.
    /// The main hero mirrors the level and experience of the account, and no hero may exceed that
    /// level. The last law computes each sheet afresh, so it fails when an operation changes a
    /// record but leaves the stored attributes stale.
    /// </summary>
    static readonly Law[] HeroLaws =
    [
        Always(a => a.heroDataCS.heros.Zip(a.heroDataCS.heros.Skip(1)).All(pair => pair.First.id < pair.Second.id)),
        Always(a => a.GetHero(CNetSys.MainHero)!.level == a.accountCS.level && a.GetHero(CNetSys.MainHero)!.exp == a.accountCS.exp),
        Always(a => a.heroDataCS.heros.All(hero => hero.level <= a.accountCS.level && hero.exp <= GameUtil.GetLevelExp(hero.level, hero.is_player))),
        Always(a => a.heroDataCS.heros.All(hero => hero.star <= a.GetStarLimit(hero.id))),
        Always(a => a.heroDataCS.heros.All(hero => hero.skill_lst.All(skill => skill.level <= a.GetSkillLimit(hero.id)))),
        Always(a => a.heroDataCS.heros.All(hero => hero.gong_exp >= 0 && hero.rise is { eat_num: >= 0, level: >= 0 and <= 8 })),
        Always(a => a.heroDataCS.heros.All(hero => hero.rise.is_rise == (hero.rise.level == 8))),
        Always(a => a.heroDataCS.heros.All(hero => hero.gong_list.Count(gong => gong.isUse) <= 1 && hero.gong_list2.Count(gong => gong.isUse) <= 1)),
        Always(a => a.practiceCS.list.DistinctBy(slot => slot.heroId).Count() == a.practiceCS.list.Count),
        Always(a => a.practiceCS.ads_begin <= a.practiceCS.ads_time),
        Always(a => MainPlayerSys.Instance.m_herosData.Select(entry => entry.Record).ToHashSet().SetEquals(a.heroDataCS.heros)),
        Always(a => Chance.Of(MainPlayerSys.Instance.m_herosData).Attr is { hp: > 0, attack: > 0, speed: > 0 }),
        Always(a => MainPlayerSys.Instance.m_herosData.All(entry => Strength(entry.Attr!) == Strength(HeroAttrSheet.Compute(entry.Record!)))),
    ];

    /// <summary>
    /// Joins the figures of a sheet into one text, so that two sheets compare with a single ==.
    /// Attributes up to E_TrueDamage add their flat value to their rate, later ones have the rate
    /// alone. Suit and seal entries must also come in the same order.
    /// </summary>
    static string Strength(HeroAttrSheet sheet) => string.Join(' ',
    [
        .. Enum.GetValues<HeroAttrEnum>().Select(attr => attr <= HeroAttrEnum.E_TrueDamage ? sheet[attr] + sheet.Rate(attr) : sheet.Rate(attr)),
        sheet.damBonus, sheet.damTakenCut, .. sheet.suitList.Select(effect => effect.Value), .. sheet.entryList.Select(seal => (float)seal.sealId),
    ]);

    /// <summary>
    /// Falls back to 7 if the hero isn't owned or has no skills, since there is nothing to draw
    /// from.
    /// </summary>
    static uint Skill(CNetSys account, uint hero) => account.GetHero(hero) is { skill_lst: { Count: > 0 } skills } ? Chance.Of(skills).id : 7;

    static uint Gong() => AnyRow<TabGongData>().data.id;

    /// <summary>
    /// Starts at -1, so callers also receive an index below the first place.
    /// </summary>
    static int Place() => Chance.Whole(-1, 10);

    /// <summary>
    /// A draw of 0 gives a negative amount and 1 the largest int, to provoke an overflow; 2 to 9
    /// give 200,000, enough for costly upgrades, and the rest a modest amount.
    /// </summary>
    static int Qi() => Chance.Whole(0, 20) switch { 0 => -5, 1 => int.MaxValue, < 10 => 200_000, _ => Chance.Whole(0, 1000) };
}
