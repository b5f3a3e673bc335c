using System.Globalization;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Everything he does between two tasks, when a red dot says that it is worth it: gifts, boxes, people, what they wear.</summary>
sealed class Home(Touch touch, Session game, Diary diary)
{
    /// <summary>New things are looked at after so many levels; nobody changes clothes after every goose.</summary>
    const int Levels = 3;

    readonly Gifts gifts = new(touch);
    readonly Recruiting recruiting = new(touch);
    readonly Boxes boxes = new(touch, game);
    readonly Growth growth = new(touch);
    readonly LineUp lineUp = new(touch);
    readonly Outfit outfit = new(touch);
    int dressedAt;

    /// <summary>A task is done, or a fight was lost.</summary>
    public bool IsDue { get; set; }
    public bool IsMorning { get; set; } = true;
    public bool HasLost { get; set; }

    public void LookAfter()
    {
        (IsDue, int level) = (false, int.Parse(Touch.Read("PlayerLvText"), CultureInfo.InvariantCulture));
        gifts.Take();
        bool hasNews = Touch.Sees("BagRedNodeImg");
        if (hasNews) boxes.Open();
        if (IsMorning || level >= dressedAt + Levels) recruiting.Draw();
        if (Touch.Sees("RedNodeImg"))
        {
            growth.Help();
            lineUp.Choose();
        }
        bool hasGrown = level >= dressedAt + Levels;
        if (hasNews || HasLost || hasGrown) outfit.Improve(all: HasLost || hasGrown);
        if (hasGrown)
        {
            dressedAt = level;
            touch.Tap("SwapModuleBtn");   // what is there by now
            diary.Look();
            touch.Tap("SwapModuleBtn");
        }
        IsMorning = HasLost = false;
        diary.Look();
    }
}
