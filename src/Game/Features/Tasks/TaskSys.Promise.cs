namespace Qelmarch.Game;

/// <summary>What there is to look forward to, in one line.</summary>
/// <param name="Thing">What it looks like; 0: it has no picture.</param>
public sealed record Promise(string Words, uint Thing, Action Go)
{
    /// <summary>With what the thing is good for.</summary>
    public string Praise => $"{Words}：{ItemSections.EffectOf(new(Thing, 1))}。";

    public static Promise Of(uint thing, string place, Action go) => new($"{place}，有{GameUtil.GetItemName(thing)}", thing, go);
}

// One thing that a day brings: it stands on the main page, is said again as the player leaves, and kept as he comes back.
public sealed partial class TaskSys
{
    [Ref(typeof(ResMapInfo))] const uint Town = 111007;
    [Ref(typeof(ResNPCInfo))] const uint Innkeeper = 30303;

    /// <summary>What waits today comes before what comes tomorrow; then whoever has something to tell, a gift, and what is only a step away.</summary>
    public static Promise Promise
    {
        get
        {
            uint inBowl = CNetSys.WeekSignDays[Account.SignedDays % CNetSys.WeekSignDays.Length].tab_data.reward[0].id;
            (uint Thing, bool IsDue, bool IsBowl)[] gifts = [(inBowl, Account.IsWeekSignPending, true)];
            if (Activity7DaySys.Next is var (parcel, isHere)) gifts = [(parcel, isHere, false), .. gifts];
            (uint thing, bool isDue, bool isBowl) = gifts.MaxBy(static gift => (gift.IsDue, IsNewFriend(gift.Thing), CNetSys.GetItemData(gift.Thing)!.quality));

            bool isFriend = IsNewFriend(thing);
            string name = GameUtil.GetItemName(thing);
            int worth = isDue || isFriend ? int.MaxValue : CNetSys.GetItemData(thing)!.quality;
            if (worth < (int)ItemQuality.E_Red && Invited is { } invited) return invited;
            if (!Account.IsMainLineOver && worth < (int)ItemQuality.E_Orange && NearlyDone(PlatformTime.Now) is var (words, go))
                return new(words.TrimEnd('。'), 0, go);
            string day = isDue ? "今" : "明";
            return new(isFriend ? $"{day}天，{name}来喝粥" : isBowl ? $"{day}早的粥里有{name}" : $"{day}天有人捎来{name}", thing,
                () => Open(isBowl ? SystemEnum.Welfare : SystemEnum.Activity7Day));
        }
    }

    /// <summary>Who waits to be asked in. After the end the errand says so.</summary>
    public static Promise? Invited => !Account.IsMainLineOver && PubSys.Rival is { } rival ? Invitation(rival) : null;

    /// <summary>How much he still has to save for somebody.</summary>
    static Promise Invitation(ResHeroData rival)
    {
        (ulong have, uint price) = (Account.GetMoney(ECoinType.Diamond), rival.data.pub_diamond);
        return new(have < price ? $"请{rival.hero_name}入伙：元宝{have}/{price}" : $"元宝够了，去请{rival.hero_name}", rival.data.id,
            () => OfferBoat($"{rival.hero_name}坐在{MapName(Town)}的酒馆里，谁结账跟谁走。", Town, Innkeeper));
    }

    static bool IsNewFriend(uint thing) => CNetSys.GetItemData(thing)!.type == ItemType.E_Hero && !Account.IsContainHero(thing);
}
