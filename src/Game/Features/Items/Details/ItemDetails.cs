namespace Qelmarch.Game;

/// <summary>Fills the description of an item on any page.</summary>
public static class ItemDetails
{
    /// <summary>Added to a quality, gives the id of the text with its name.</summary>
    [Ref(typeof(ResPageValueInfo), First = (uint)ItemQuality.E_White, Last = (uint)ItemQuality.E_Red)] const int Qualities = 600;
    /// <summary>Width and height of a hole, in pixels.</summary>
    const float HoleSize = 68;
    /// <summary>Height of a hole with the gem's name below it, in pixels.</summary>
    const float NamedHoleHeight = 98;

    /// <param name="hero">Hero whose level and equipment are compared; null for none.</param>
    /// <param name="effects">Title above what the item does; null for the usual one.</param>
    public static void Show(UIItemDetailsView view, BagItem? item, HeroEntry? hero = null, string? effects = null)
    {
        ItemCellRenderer.FillItemCell(view.UIBagItem, item);
        List<ItemSection> sections = item == null ? [] : ItemSections.Of(item, hero);
        if (effects != null && sections.Count > 1) sections[0] = sections[0] with { Title = effects };
        view.Sections.BindDataSource(sections.Count, (cell, i) => Fill(cell.Get<UIItemSectionView>()!, sections[i]));
        view.Sections.Object.Rect!.AnchoredPosition = default;

        bool isKnown = item?.ItemData != null;
        ItemCellRenderer.SetItemIcon(view.Mark, item?.TableId ?? 0);
        view.EquipName_Text.Text = isKnown ? GameUtil.GetItemNameText(item!) : "";
        view.EquipType_Text.Text = isKnown ? GameUtil.GetText(ItemTexts.TypeIs, TypeOf(item!)) : "";
        view.EquipQuality_Text.Text = isKnown ? QualityOf(item!) : "";
        view.EquipLevel_Text.Text = isKnown ? LevelOrCount(item!, hero) : "";
        ShowStage(view.Stage_Image, item);
    }

    /// <summary>Type of the item, with the place where equipment is worn.</summary>
    static string TypeOf(BagItem item)
    {
        string type = GameUtil.GetTextPlus500((uint)item.SubType);
        return item.SubType is ItemType.E_Detached or ItemType.E_Suit ? $"{type}·{GameUtil.GetText(ItemTexts.Slots + item.Slot)}" : type;
    }

    /// <summary>Shows how well equipment was refined; hidden when it wasn't.</summary>
    public static void ShowStage(Image image, BagItem? item)
    {
        image.Object.Active = item?.EquipQuality > 0;
        if (item?.EquipQuality > 0) image.Sprite = Assets.Sprite(GameUtil.GetStageIcon((int)item.EquipQuality));
    }

    public static string QualityOf(BagItem item) =>
        GameUtil.GetText(ItemTexts.QualityIs, GameUtil.ColorText(GameUtil.GetText(Qualities + item.Quality), item.Quality));

    /// <summary>Level that the equipment needs, red while the hero hasn't reached it. Without a hero the player's level counts.</summary>
    public static string NeedLevel(ResEquipData equip, HeroEntry? hero)
    {
        bool isReached = (hero?.Record?.level ?? AccountMag.Level) >= equip.data.need_level;
        return GameUtil.GetText(ItemTexts.LevelNeeded, GameUtil.ColorText($"{equip.data.need_level}", isReached));
    }

    public static void FillSeal(UISealAttrItemView line, SealValue seal)
    {
        if (TableResMgr.GetRecordById<TabEquipEntryData>(seal.sealId) is not { } row) return;
        line.icon_Image.Sprite = Assets.Sprite(row.path);
        line.SealEffect_Text.Text = Utility.Fill(row.desc, seal.sealValue, row.tab_data.min, row.maxValue);
    }

    /// <param name="gem">0 for an empty hole, null for a closed one.</param>
    public static void FillHole(UIJedGemCellView hole, uint? gem, bool named)
    {
        ResItemData? row = gem > 0 ? TableResMgr.GetRecordById<ResItemData>(gem.Value) : null;
        if (gem > 0 && row == null) Log.Error($"gem item == null :{gem}");
        hole.SealState.Active = gem == null;
        hole.AddBtn.Active = gem == 0;
        hole.GemImg.Object.Active = row != null;
        if (row != null) hole.GemImg.Sprite = Assets.Sprite(row.item_icon);
        hole.GemName.Text = named && row != null ? GameUtil.ColorText(row.item_name, row.quality) : "";
    }

    static void Fill(UIItemSectionView view, ItemSection section)
    {
        view.Heading.Active = section.Title.Length > 0;
        view.Title_Text.Text = section.Title;
        view.Body_Text.Object.Active = section.Text.Length > 0;
        view.Body_Text.Text = section.Text;
        view.Elements.BindDataSource(section.Elements.Count,
            (cell, i) => cell.Get<Image>()!.Sprite = Assets.Sprite(GameUtil.GetWuXingIcon((int)section.Elements[i])));
        view.Holes.Get<GridLayout>()!.CellSize = new(HoleSize, section.Holes.Any(gem => gem > 0) ? NamedHoleHeight : HoleSize);
        Bind(view.Holes, section.Holes.Count, (cell, i) => FillHole(cell.Get<UIJedGemCellView>()!, section.Holes[i], named: true));
        Bind(view.Seals, section.Seals.Count, (cell, i) => FillSeal(cell.Get<UISealAttrItemView>()!, section.Seals[i]));
    }

    /// <summary>Hides an empty list, so that it takes no room.</summary>
    static void Bind(GridLayoutHelper list, int count, Action<SceneObject, int> fill)
    {
        list.BindDataSource(count, fill);
        list.Object.Active = count > 0;
    }

    static string LevelOrCount(BagItem item, HeroEntry? hero)
    {
        if (item.Type == ItemType.E_Equip) return item.EquipData is { } equip ? NeedLevel(equip, hero) : "";
        if (TableResMgr.GetRecordById<TabGongData>(item.TableId) is { } gong) return GameUtil.ColorText(gong.type_str, ETextColor.Normal_Yellow);
        return item.HasItemRecord ? GameUtil.GetText(ItemTexts.Amount, item.Num)
            : GameUtil.GetText(ItemTexts.Owned, BagSys.Instance.GetitemNum(item.TableId));
    }
}
