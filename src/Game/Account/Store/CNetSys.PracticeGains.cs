namespace Qelmarch.Game;

// True qi from practice, which goes on while the game is closed.
public sealed partial class CNetSys
{
    /// <summary>Item that makes a practice bring more.</summary>
    [Ref(typeof(ResItemInfo))] public const uint PracticePill = 180033;

    public PracticeOneCS? GetPracticeSlot(uint pos) => practiceCS.list.Find(slot => slot.pos == pos);

    public PracticeGain GetPracticeGain(PracticeOneCS slot) => PracticeGain.Of(slot, PlatformTime.Now);

    public static bool IsPracticeDone(PracticeOneCS slot) => GetPracticeLeft(slot) <= TimeSpan.Zero;

    public static TimeSpan GetPracticeLeft(PracticeOneCS slot) => DateTime.FromBinary(slot.beginTime).AddHours(slot.lastTime) - PlatformTime.Now;

    public bool StartPractice(uint pos, uint heroId, int hours, bool withPill)
    {
        if (GetPracticeSlot(pos) != null || IsPracticeHero(heroId) || !IsContainHero(heroId)) return false;
        if (withPill && !ReduceItemOne(PracticePill, 1)) return Refuse(MissingTexts.Item);
        SetPracticeData(pos, heroId, hours, withPill);
        return true;
    }

    public bool TakePracticePill(PracticeOneCS slot)
    {
        if (slot.isMed) return Refuse(RefusalTexts.PillIsTaken);
        if (!ReduceItemOne(PracticePill, 1)) return Refuse(MissingTexts.Item);
        SetPracticeMed(slot.heroId, true);
        return true;
    }

    /// <summary>Ends a practice, done or not. For gold it brings half as much again.</summary>
    public bool CollectPractice(PracticeOneCS slot, bool paid)
    {
        if (!practiceCS.list.Contains(slot)) return false;
        PracticeGain gain = GetPracticeGain(slot);
        if (paid && !ReduceMoney(ECoinType.Gold, gain.GoldPrice)) return Refuse(MissingTexts.GoldForPractice);
        int amount = paid ? gain.PaidTotal : gain.Total;
        AddHerogongExp(slot.heroId, amount);
        AddHerogongExp(MainHero, PracticeGain.ShareOf(amount));
        RemovePracticeData(slot.heroId);
        Tips.Send(NoticeTexts.PracticeEnded, GameUtil.GetHeroName(slot.heroId), amount, PracticeGain.ShareOf(amount));
        return true;
    }

    /// <summary>Collects from every hero who is done and lets them practise again for as long, without a pill. False when no hero is done.</summary>
    public bool PractiseOn()
    {
        PracticeOneCS[] done = [.. practiceCS.list.Where(IsPracticeDone)];
        if (done.Length == 0) return false;
        int[] gained = [.. done.Select(slot => GetPracticeGain(slot).Total)];
        Tips.Quietly(() =>
        {
            foreach (PracticeOneCS slot in done)
            {
                CollectPractice(slot, paid: false);
                StartPractice(slot.pos, slot.heroId, slot.lastTime, withPill: false);
            }
        });
        Tips.Send(NoticeTexts.PracticeEnded, string.Join('、', done.Select(static slot => GameUtil.GetHeroName(slot.heroId))),
            gained.Sum(), gained.Sum(PracticeGain.ShareOf));
        return true;
    }
}
