namespace Qelmarch.Game;

// What makes people stronger comes one after the other, on the back of the rail: it has a dot until the player has been there, and is soon told.
public sealed partial class MainGamePageSys
{
    const int Told = 1, Seen = 2;

    /// <summary>Under which name it is kept whether the player knows of each.</summary>
    static readonly Dictionary<SystemEnum, string> Crafts =
        new SystemEnum[] { SystemEnum.Gong, SystemEnum.Equip, SystemEnum.HeroRise }.ToDictionary(static craft => craft, static craft => $"Knows{craft}");

    bool hasNewCraft;

    /// <summary>Each when there is something to do behind it: a first book, a first piece of one's own, a first step of tempering.</summary>
    void OpenCrafts()
    {
        hasNewCraft = false;
        Offer(SystemEnum.Gong, View.GongBtn, 1018, "书不能光揣着：“换一排”后头，多了“功法”和“修炼”。");
        Offer(SystemEnum.Equip, View.EquipBtn, 1023, "得了好东西，要会养：“换一排”后头，“装备”开门了。");
        Offer(SystemEnum.HeroRise, View.HeroRiseBtn, 1056, "水烧热了：“换一排”后头多了一口缸，叫“淬体”。");
    }

    void Offer(SystemEnum craft, Button button, uint task, string news)
    {
        Unlock(button, task);
        int known = Preferences.Player.Get(Crafts[craft], 0);
        bool isNew = button.Object.Active && known < Seen;
        Light(button, isNew);
        hasNewCraft |= isNew;
        if (!isNew || known == Told || !Account.IsNews(task)) return;
        Preferences.Player.Set(Crafts[craft], Told);
        MessageTipSys.ShowMessage(news);
    }
}
