using System.Globalization;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Does everything between two tasks: takes gifts, opens boxes, recruits and improves heroes, and dresses the team.</summary>
sealed class Home(Touch touch, Diary diary)
{
    /// <summary>Level below which the player looks at the pages after each new level.</summary>
    const int BeginnerLevel = 10;
    /// <summary>Levels between two looks at the pages, from `BeginnerLevel` on.</summary>
    const int LevelsBetweenLooks = 5;

    /// <summary>Buttons of the main page that the main story unlocks.</summary>
    static readonly string[] Rail = ["BagModuleBtn", "RecruitModuleBtn", "TeamModuleBtn", "ShopBtn"];

    readonly Gifts gifts = new(touch);
    readonly Recruiting recruiting = new(touch);
    readonly Bag bag = new(touch);
    readonly Growth growth = new(touch);
    readonly LineUp lineUp = new(touch);
    readonly Outfit outfit = new(touch);
    readonly OldEquipment oldEquipment = new(touch);
    /// <summary>Level at the last look at the pages.</summary>
    int lookedAt;
    /// <summary>Number of heroes at the last look at the pages.</summary>
    int people;

    /// <summary>True when a task was completed or a fight was lost since the last look.</summary>
    public bool IsDue { get; set; }
    /// <summary>True when a day began since the last look.</summary>
    public bool IsMorning { get; set; } = true;
    /// <summary>True when a fight was lost since the last look.</summary>
    public bool HasLost { get; set; }

    /// <summary>Number of heroes. A new one is a reason to look at the pages.</summary>
    static int People => CNetSys.Instance.heroDataCS.heros.Count;

    public void LookAfter()
    {
        IsDue = false;
        int level = int.Parse(Touch.Read("PlayerLvText"), CultureInfo.InvariantCulture);
        gifts.Take();
        bool hasTime = IsMorning || HasLost || People != people || level >= lookedAt + (level < BeginnerLevel ? 1 : LevelsBetweenLooks);
        if (Touch.Sees("BagRedNodeImg")) bag.Unpack(all: hasTime);
        if (hasTime)
        {
            recruiting.Draw();
            if (Touch.Sees("RedNodeImg")) growth.Help();
            lineUp.Choose();
            outfit.Improve(enhances: HasLost);
            oldEquipment.Use();
            foreach (string button in Rail) if (Touch.Sees(button)) diary.Meet(Touch.Read($"{button}/Text"));
            lookedAt = level;
            people = People;
        }
        IsMorning = HasLost = false;
    }
}
