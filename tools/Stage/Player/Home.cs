using System.Globalization;
using Qelmarch.Game.Account;

namespace Qelmarch.Stage;

/// <summary>Everything he does between two tasks, when a red dot says that it is worth it: gifts, boxes, people, what they wear.</summary>
sealed class Home(Touch touch, Diary diary)
{
    /// <summary>Nobody changes clothes after every goose: a beginner does once a level, later on it has time.</summary>
    const int Beginner = 10, Levels = 5;

    /// <summary>Most buttons come with the story.</summary>
    static readonly string[] Rail = ["BagModuleBtn", "RecruitModuleBtn", "TeamModuleBtn", "ShopBtn"];

    readonly Gifts gifts = new(touch);
    readonly Recruiting recruiting = new(touch);
    readonly Bag bag = new(touch);
    readonly Growth growth = new(touch);
    readonly LineUp lineUp = new(touch);
    readonly Outfit outfit = new(touch);
    int lookedAt, people;

    /// <summary>A task is done, or a fight was lost.</summary>
    public bool IsDue { get; set; }
    public bool IsMorning { get; set; } = true;
    public bool HasLost { get; set; }

    /// <summary>Everybody who joins says so.</summary>
    static int People => CNetSys.Instance.heroDataCS.heros.Count;

    public void LookAfter()
    {
        (IsDue, int level) = (false, int.Parse(Touch.Read("PlayerLvText"), CultureInfo.InvariantCulture));
        gifts.Take();
        bool hasTime = IsMorning || HasLost || People != people || level >= lookedAt + (level < Beginner ? 1 : Levels);
        if (Touch.Sees("BagRedNodeImg")) bag.Unpack(all: hasTime);
        if (hasTime)
        {
            recruiting.Draw();
            if (Touch.Sees("RedNodeImg")) growth.Help();
            lineUp.Choose();
            outfit.Improve();
            foreach (string button in Rail) if (Touch.Sees(button)) diary.Meet(Touch.Read($"{button}/Text"));
            (lookedAt, people) = (level, People);
        }
        IsMorning = HasLost = false;
    }
}
