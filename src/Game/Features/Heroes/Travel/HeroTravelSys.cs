/*
 * Fills a page with a row of hero groups and a list of heroes. Choosing a group only moves its
 * checkmark: the hero list is bound once, to all of m_herosData, and doesn't depend on the group.
 */
namespace Qelmarch.Game;

public sealed class UIHeroTravelView : BaseUIView
{
    [Bind] public readonly Button ButtonClose = null!, ButtonConfirm = null!, ButtonRefresh = null!;
    [Bind] public readonly ScrollViewLooper GroupLooper = null!, HeroLooper = null!;
}

/// <summary>Lists the heroes for a journey. The page only shows them.</summary>
public sealed class HeroTravelSys() : PageSys<HeroTravelSys, UIHeroTravelView>("uiherotravel/uiherotravel")
{
    /// <summary>Names of the five groups of heroes, as ids of texts.</summary>
    static readonly int[] Groups = [.. Enumerable.Range(HeroTexts.FirstGroup, 5)];

    protected override void AddFunction()
    {
        View.AddListeners(View.ButtonClose, Sounds.Close, Close);
        View.ButtonConfirm.Interactable = View.ButtonRefresh.Interactable = false;   // there are no journeys yet
        // The ids are consecutive, so cell 0 shows text FirstGroup and cell 4 text FirstGroup + 4.
        View.GroupLooper.onCellInit = (cell, index) => cell.Object.Find("Label")!.Get<Label>()!.Text = GameUtil.GetText(Groups[index]);
        View.GroupLooper.onCellSelected = (cell, _, on) => cell.Object.Find("Background/Checkmark")!.Active = on;
        View.GroupLooper.OnTap(index => View.GroupLooper.SelectCell(index));
        View.GroupLooper.BindDataSource(Groups);
        View.GroupLooper.SelectCell(0);

        List<HeroEntry> heroes = MainPlayerSys.Instance.m_herosData;
        // Cells look up heroes by index in the same list that is bound below; a sorted or filtered
        // list must replace both, or cells show the wrong hero.
        View.HeroLooper.onCellInit = (cell, index) => HeroCellPresenter.FillTravelCell(cell.Get<UIHeroTravelCellView>(), heroes[index]);
        View.HeroLooper.BindDataSource(heroes);
    }
}
