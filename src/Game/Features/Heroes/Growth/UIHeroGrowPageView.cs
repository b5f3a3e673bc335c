/*
 * Holds the widgets of the hero growth page and of the rows shown on it. The page and row views
 * carry no logic: their fields start as null and can be read only once they are bound.
 * UILevelUpCell does the work here, turning a medicine record and the bag's count of it into the
 * icon, name and effects of a UILevelUpItemView, and showing or hiding its check mark.
 */
namespace Qelmarch.Game;

public sealed class UIHeroGrowPageView : BaseUIView
{
    [Bind] public readonly SceneObject TabGroup = null!, ImproveLevelPanel = null!, ImproveStarPanel = null!;
    [Bind] public readonly SceneObject ImproveSkillPanel = null!, CollectChipPanel = null!;
    /// <summary>
    /// Three buttons stand against four panels: CollectChipPanel has no tab button of its own here.
    /// </summary>
    [Bind] public readonly TabTypeBtn ImproveLevel = null!, ImproveStar = null!, ImproveSkill = null!;
    /// <summary>Feeds the line-up and gives it the stars that its chips pay: <see cref="WholeTeam"/>.</summary>
    [Bind] public readonly Button Team_Button = null!;

    // Tab for levels
    [Bind] public readonly SceneObject PlayerPanel = null!, HeroPanel = null!, ExpPanel = null!, FullLevelText = null!;
    [Bind] public readonly SceneObject Growing = null!, GrownUp = null!;
    [Bind] public readonly Button Transport = null!, EatOneBtn = null!, EatMoreBtn = null!;
    [Bind] public readonly Label NowText = null!, NextText = null!, GainText = null!;
    [Bind] public readonly Gauge ExpImg = null!;
    [Bind] public readonly ScrollViewLooper ScrollLooper = null!;

    // Tab for stars
    [Bind] public readonly UIBagItemView HeadIconImg = null!, UIBagItem_StarUp10 = null!;
    [Bind] public readonly Label ChipNameText = null!;
    [Bind] public readonly Gauge ChipImg = null!;
    [Bind] public readonly SceneObject NextStar = null!, MoreStars = null!;
    [Bind] public readonly GridLayoutHelper StarAttrContent = null!;
    [Bind] public readonly Button StarGoBtn = null!;

    // Tab for skills
    [Bind] public readonly GridLayoutHelper SkillAttrContent = null!;
    [Bind] public readonly Label ContentText = null!, TextOneText = null!, TextTwoText = null!, SkillDescText = null!;
    [Bind] public readonly UIBagItemView SkillBook = null!, UIBagItem_SkillUp10 = null!;
    [Bind] public readonly Button SkillGoBtn = null!;

    // Shown for heroes who haven't joined yet
    [Bind] public readonly UIBagItemView ColHeadIconImg = null!;
    [Bind] public readonly Label ColChipNameText = null!, StoryText = null!;
    [Bind] public readonly Gauge ColChipImg = null!;
    [Bind] public readonly GridLayoutHelper ColSkillContent = null!;
    [Bind] public readonly Button ColGoBtn = null!;
}

/// <summary>An attribute now, and with the next star.</summary>
public sealed class AttrCellView : BaseUIView
{
    [Bind] public readonly Label Name_Text = null!, Effect_Text = null!, NextEffect_Text = null!;
    [Bind] public readonly SceneObject Arrow_Image = null!;
}

/// <summary>Food that gives heroes experience.</summary>
public sealed class UILevelUpItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView UIBagItem = null!;
    [Bind] public readonly Label Title_Txt = null!, Desc_Txt = null!;
    [Bind] public readonly SceneObject Check_Img = null!;
}

public sealed class UILevelUpCell : BaseUIViewCell<UILevelUpItemView, ResGoodsMedicineData>
{
    protected override void Fill(UILevelUpItemView view, ResGoodsMedicineData data)
    {
        // The count is read from the bag at each fill, so a row shows a new amount only after it
        // is filled again. Food the player has run out of still gets an item, with count 0.
        var item = new BagItem(data.data.id, BagSys.Instance.GetItemCount(data.data.id));
        ItemCellRenderer.FillItemCell(view.UIBagItem, item, showCountAlways: true);
        // Both tones are set explicitly, because a view that was grey for one food may be filled
        // again with another that is in stock.
        view.UIBagItem.Object.GetOrAdd<Group>().Tone = item.Count > 0 ? Tone.Colour : Tone.Grey;
        view.Title_Txt.Text = GameUtil.GetItemName(data.data.id);
        // One line for each attribute, with breaks only between them: two attributes give two
        // lines, and an empty list gives an empty text.
        view.Desc_Txt.Text = string.Join('\n', data.attr_list.Select(attr => GameUtil.GetText(Words.Gain, GameUtil.GetAttrName(attr.type), attr.value)));
    }

    /// <summary>
    /// Selection can reach a cell that has no view at that moment; then nothing is drawn or
    /// remembered here.
    /// </summary>
    public override void ChooseBlockData(bool selected) { if (View != null) View.Check_Img.Active = selected; }
}
