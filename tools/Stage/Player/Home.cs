using System.Globalization;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Everything he does between two tasks, when a red dot says that it is worth it: gifts, boxes, people, what they wear.</summary>
sealed class Home(Touch touch, Session game, Diary diary)
{
    /// <summary>Nobody changes clothes after every goose: a beginner does once a level, later on it has time.</summary>
    const int Beginner = 10, Levels = 3;

    /// <summary>Most buttons come with the story.</summary>
    static readonly string[] Rail = ["BagModuleBtn", "RecruitModuleBtn", "TeamModuleBtn", "ShopBtn"];

    readonly Gifts gifts = new(touch);
    readonly Recruiting recruiting = new(touch);
    readonly Boxes boxes = new(touch, game);
    readonly Growth growth = new(touch);
    readonly LineUp lineUp = new(touch);
    readonly Outfit outfit = new(touch);
    int lookedAt;

    /// <summary>A task is done, or a fight was lost.</summary>
    public bool IsDue { get; set; }
    public bool IsMorning { get; set; } = true;
    public bool HasLost { get; set; }

    public void LookAfter()
    {
        (IsDue, int level) = (false, int.Parse(Touch.Read("PlayerLvText"), CultureInfo.InvariantCulture));
        gifts.Take();
        if (Touch.Sees("BagRedNodeImg")) boxes.Open();
        if (IsMorning || HasLost || level >= lookedAt + (level < Beginner ? 1 : Levels))
        {
            recruiting.Draw();
            if (Touch.Sees("RedNodeImg")) growth.Help();
            lineUp.Choose();
            outfit.Improve();
            foreach (string button in Rail) if (Touch.Sees(button)) diary.Meet(Touch.Read($"{button}/Text"));
            lookedAt = level;
        }
        IsMorning = HasLost = false;
    }
}
