namespace Qelmarch.Game;

// Practising heroes, and adverts that speed practice up.
public sealed partial class CNetSys
{
    /// <summary>Minutes of faster practice for an advert.</summary>
    const int AdvertMinutes = 20;

    public PracticeOneCS? GetPracticeHero(uint heroId) => practiceCS.list.Find(slot => slot.heroId == heroId);

    /// <summary>True when no hero practises, though the main hero has a martial art to spend true qi on.</summary>
    public bool IsPracticeIdle => practiceCS.list.Count == 0 && heroDataCS.heros.Exists(static hero => hero.is_player && GetHeroGonglist(hero).Count > 0);

    public bool IsPracticeHero(uint heroId) => GetPracticeHero(heroId) != null;

    [Promised] public bool IsPracticeHeroMed(uint heroId) => GetPracticeHero(heroId)?.isMed == true;

    /// <summary>Lets a hero practise. The caller has taken the pill.</summary>
    /// <param name="pos">Place in the practice room.</param>
    /// <param name="lastTime">Length in hours.</param>
    /// <param name="isMed">True with a pill.</param>
    public void SetPracticeData(uint pos, uint heroId, int lastTime, bool isMed)
    {
        if (IsPracticeHero(heroId)) return;
        practiceCS.list.Add(new() { pos = pos, heroId = heroId, beginTime = Now, lastTime = lastTime, isMed = isMed });
        LocalSave(SaveRequestId.E_PracticeCS);
        TriggerDaily(AchieveEnum.E_HeroPractice, 1);
    }

    public void RemovePracticeData(uint heroId)
    {
        if (practiceCS.list.RemoveAll(slot => slot.heroId == heroId) > 0) LocalSave(SaveRequestId.E_PracticeCS);
    }

    public void SetPracticeMed(uint heroId, bool isMed)
    {
        if (GetPracticeHero(heroId) is not { } slot) return;
        slot.isMed = isMed;
        LocalSave(SaveRequestId.E_PracticeCS);
    }

    /// <summary>Moves the start of a practice, and its end with it.</summary>
    public void ChangePracticeTime(PracticeOneCS? slot, int minutes)
    {
        if (slot == null) return;
        slot.beginTime = AddMinutes(slot.beginTime, minutes);
        LocalSave(SaveRequestId.E_PracticeCS);
    }

    /// <summary>Prolongs the time of faster practice for an advert.</summary>
    [Promised]
    public void PracticeAdsTime()
    {
        if (practiceCS.ads_time == 0) practiceCS.ads_begin = practiceCS.ads_time = Now;
        practiceCS.ads_time = AddMinutes(practiceCS.ads_time, AdvertMinutes);
        LocalSave(SaveRequestId.E_PracticeCS);
    }

    /// <summary>True when the time of faster practice has run out. An end that is no date is over, too.</summary>
    public bool IsPracticeAdsTimeOver => practiceCS.ads_time != 0 && DateOf(practiceCS.ads_time).GetValueOrDefault() <= PlatformTime.Now;

    public void PracticeAdsTimeReset()
    {
        if (practiceCS.ads_time == 0) return;
        practiceCS.ads_begin = practiceCS.ads_time = 0;
        LocalSave(SaveRequestId.E_PracticeCS);
    }

    static long AddMinutes(long time, int minutes) => DateTime.FromBinary(time).AddMinutes(minutes).ToBinary();
}
