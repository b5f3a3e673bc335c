namespace Qelmarch.Game;

/// <summary>The chosen piece: <c>&lt;chosen-piece/&gt;</c>.</summary>
public sealed class ChosenPieceView : BaseUIView
{
    [Bind] public readonly UIBagItemView Piece = null!;
    [Bind] public readonly Image Stage_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Wearer_Text = null!;
}

/// <summary>The middle of a tab: <c>&lt;bench/&gt;</c>.</summary>
public sealed class BenchView : BaseUIView
{
    [Bind(Optional = true)] public readonly SceneObject? Work;
    [Bind] public readonly Label Lesson = null!;

    /// <summary>Lines of the help that are shown while no piece is chosen.</summary>
    const int Lines = 3;

    /// <summary>Title of the page's help while the tab is open.</summary>
    [Setting] public string About = "";
    /// <summary>Text of the page's help while the tab is open.</summary>
    [Setting] public string Help = "";

    protected override void OnEnabled()
    {
        if (Object.GetAbove<UIEquipPageView>() is not { } page) return;
        page.Question.Title = About;
        page.Question.Text = Help;
    }

    /// <param name="hasPiece">False hides the work, and shows what the tab is for.</param>
    public void Show(bool hasPiece)
    {
        if (Work != null) Work.Active = hasPiece;
        Lesson.Object.Active = !hasPiece;
        Lesson.Text = string.Join("\n\n", Help.Split('\n').Take(Lines));
    }
}

/// <summary>Two texts side by side, before and after a change: <c>&lt;change/&gt;</c>.</summary>
public sealed class ChangeView : BaseUIView
{
    [Bind("Now/Text")] public readonly Label Now = null!;
    [Bind("Next/Text")] public readonly Label Next = null!;
}

/// <summary>A level, and the progress to the next one: <c>&lt;level-bar/&gt;</c>.</summary>
public sealed class LevelBarView : BaseUIView
{
    [Bind] public readonly Label Level_Text = null!, Progress_Text = null!;
    [Bind] public readonly Image Progress = null!;

    /// <param name="need">Points for the next level; 0 when there is none.</param>
    public void Show(uint level, ulong have, ulong need)
    {
        Level_Text.Text = $"Lv.{level}";
        Progress_Text.Text = need == 0 ? GameUtil.GetText(WorkshopTexts.AtItsTop) : $"{have}/{need}";
        Progress.Fill = need == 0 ? 1 : Math.Min(1, have / (float)need);
    }

    /// <summary>Shows the devouring level of a piece; empty without one.</summary>
    public void Show(EquipOneCs? equip)
    {
        if (equip != null)
        {
            Show(equip.eatLevel, equip.eatExp, DevourGrowth.ExpNeeded(equip.eatLevel));
            return;
        }
        Level_Text.Text = "Lv.0";
        Progress_Text.Text = "0/0";
        Progress.Fill = 0;
    }
}

/// <summary>A material that the work costs: <c>&lt;material/&gt;</c>.</summary>
public sealed class MaterialView : BaseUIView
{
    [Bind] public readonly UIBagItemView Material_Item = null!;
    [Bind] public readonly Label Material_Name = null!, Material_Desc = null!;

    /// <param name="need">Null while no piece is chosen: then no number is shown.</param>
    public void Show(uint itemId, ulong? need)
    {
        if (need == null) ItemCellRenderer.FillItemCell(Material_Item, new BagItem(itemId, 1), clickable: true);
        else ItemCellRenderer.FillCostCell(Material_Item, itemId, need.Value);
        Material_Name.Text = GameUtil.GetItemName(itemId);
        Material_Desc.Text = TableResMgr.GetRecordById<ResItemData>(itemId)?.item_desc ?? "";
    }
}

/// <summary>Texts that the tabs of the workshop share.</summary>
static class Workbench
{
    /// <summary>Shows the chosen piece with its wearer.</summary>
    public static void Show(ChosenPieceView view, EquippedItem? piece)
    {
        bool isChosen = piece is { Item.HasNoRecord: false };
        ItemCellRenderer.FillItemCell(view.Piece, piece?.Item, clickable: isChosen);
        ItemDetails.ShowStage(view.Stage_Image, piece?.Item);
        view.Name_Text.Text = isChosen ? GameUtil.GetItemNameText(piece!.Item) : "";
        view.Wearer_Text.Text = isChosen ? WearerOf(piece!) : GameUtil.GetText(WorkshopTexts.NothingChosen);
    }

    public static string WearerOf(EquippedItem piece) =>
        GameUtil.GetText(WorkshopTexts.WornBy, piece.HeroId == 0 ? GameUtil.GetText(Words.Nothing) : GameUtil.GetHeroName(piece.HeroId));

    /// <summary>Names the hero who has a jade or a Duskfang on.</summary>
    public static string BearerOf(EquippedItem? piece) => piece is { HeroId: not 0 }
        ? GameUtil.GetText(WorkshopTexts.BorneBy, GameUtil.GetHeroName(piece.HeroId)) : GameUtil.GetText(WorkshopTexts.BorneByNobody);
}
