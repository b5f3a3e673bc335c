using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Opens all boxes of the bag, and gives the main hero the medicines that work for ever.</summary>
sealed class Bag(Touch touch)
{
    const string Box = "盒子", ForGood = "永久", Experience = "经验";

    public void Unpack(bool all)
    {
        if (!touch.Tap("BagModuleBtn")) return;
        Use("\"宝物\"", static () => Touch.Read("Details/EquipType_Text").Contains(Box));
        // Items that give experience are left for the other heroes.
        if (all) Use("\"消耗\"", static () => Target.All<UIItemSectionView>().Select(static section => section.Body_Text.Text)
            .Any(static text => text.Contains(ForGood) && !text.Contains(Experience)));
        touch.BackToMap();
    }

    /// <summary>
    /// Uses the items of a tab for which `isMeant` is true. A used-up item makes room for the next one, so the place stays the same.
    /// </summary>
    void Use(string tab, Func<bool> isMeant)
    {
        touch.Tap(tab);
        for (int at = 0; CellAt(at) is { } cell && touch.Tap(cell.Object);)
        {
            string name = Touch.Read("Details/EquipName_Text");
            if (name == "") return;
            if (isMeant() && touch.Tap("StrengthBtn_Button")) Confirm();
            if (Touch.Read("Details/EquipName_Text") == name) at++;
        }
    }

    /// <summary>Null for an empty place. Empty places follow the last item.</summary>
    static BagItemCell? CellAt(int place) =>
        Target.All<BagItemCell>().FirstOrDefault(cell => cell.dataIndex == place && cell.dataObject is BagItem { HasNoRecord: false });

    void Confirm()
    {
        touch.Tap("Buttons/UseBtn_Button");
        touch.TakeFirst();
        touch.TakeAll();
        if (Touch.Sees("Buttons/UseBtn_Button")) touch.Back();   // the hero can't take any more of it
    }
}
