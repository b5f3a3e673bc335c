/*
 * Runs the workshop tab that feeds a worn Duskfang and raises its level. Refresh picks the
 * Duskfang that matches the shared Guid, or else the first, sets blade to it and redraws the page;
 * the buttons then act on blade. Taps, held buttons and adverts all end in Feed, which leaves the
 * work to CNetSys and plays the effect only on success. Pressing a food button sets held and
 * nextFeeding, and Update, called in each frame while the tab is open, repeats the feeding until
 * something clears held.
 */
namespace Qelmarch.Game;

public sealed class UIDuskfangTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly Image YaoDaoBilder_Image = null!, NamePos1_Image = null!;
    [Bind] public readonly Label EquipPlayer_Text = null!, LastTime_Text = null!;
    [Bind] public readonly LevelBarView Level = null!;
    [Bind] public readonly ChangeView Change = null!;
    [Bind] public readonly SceneObject DuskfangParent = null!, Feeding = null!, FreeFood = null!, Growing = null!, MaxLevel = null!, Hungry = null!;
    [Bind] public readonly UICostView Splinter = null!;
    [Bind] public readonly MaterialView Whetstone = null!, Medicine = null!;
    [Bind] public readonly Button YaodaoBtn1 = null!, YaodaoBtn2 = null!, YaodaoFreeBtn = null!, YaodaoLvupBtn = null!;
}

/// <summary>Feeds Duskfangs until they are full, then raises their level.</summary>
public sealed class DuskfangTab() : EquipTab<UIDuskfangTabView>("uibag/uiequipduskfang")
{
    [Ref(typeof(ResGameResInfo))] const uint HammerEffect = 11000028;
    /// <summary>Seconds until a held button feeds again.</summary>
    const float HoldSeconds = 1;
    /// <summary>Seconds between further feedings while the button is held.</summary>
    const float RepeatSeconds = .1f;

    /// <summary>Food whose button is held down; null for none.</summary>
    DuskfangFood? held;
    /// <summary>Time at which the held button feeds again, by <see cref="Clock.SinceStart"/>.</summary>
    double nextFeeding;
    /// <summary>Chosen Duskfang; null when no hero has one.</summary>
    EquippedItem? blade;
    /// <summary>Moving picture of the Duskfang whose item id is `pictured`.</summary>
    SceneObject? picture;
    uint pictured;

    protected override void Bind()
    {
        View.List.Tapped = Choose;
        ChoiceFrame.Follow(View.List.Pieces, GameMsgID.E_TunShiCellCheck);
        Hold(View.YaodaoBtn1, DuskfangFood.Whetstone);
        Hold(View.YaodaoBtn2, DuskfangFood.Splinter);
        On(View.YaodaoFreeBtn, () =>
        {
            EquippedItem? fed = blade;   // the player may choose another one during the advert
            AdController.Instance.ShowPosAds(AdType.God, View.YaodaoFreeBtn, () => Feed(fed, DuskfangFood.Advert));
        });
        On(View.YaodaoLvupBtn, () => { if (Account.LevelUpDuskfang(blade)) Play(HammerEffect, View.DuskfangParent, Sounds.Hammered); });

        // A short press feeds once, through the click. Only a press that lasts HoldSeconds starts
        // the repetition in Update, and sliding off the button ends it just as letting go does.
        void Hold(Button button, DuskfangFood food)
        {
            On(button, () => Feed(blade, food));
            UIEventListener events = UIEventListener.Get(button.Object);
            events.onDown = _ =>
            {
                held = food;
                nextFeeding = Clock.SinceStart + HoldSeconds;
            };
            events.onUp = _ => StopFeeding();
            events.onExit = _ => StopFeeding();
        }
    }

    /// <summary>
    /// Touches no control, so EquipSys.OnPressUp can call it even before the page was loaded.
    /// </summary>
    public void StopFeeding() => held = null;

    public override void Update()
    {
        if (held is not { } food || Clock.SinceStart < nextFeeding) return;
        // Counted from now, not from the time that was due, so a slow frame causes no burst. A
        // button pressed at 10.0 is due at 11.0; if that frame comes at 11.05, the next feeding is
        // due at 11.15.
        nextFeeding = Clock.SinceStart + RepeatSeconds;
        Feed(blade, food);
    }

    public override void Close()
    {
        // Otherwise held would outlive the page, and feeding could go on without a press when the
        // tab opens again.
        StopFeeding();
        base.Close();
    }

    public override void Refresh()
    {
        View.List.Show(MainPlayerSys.Instance.GetWornDuskfangs(), WorkshopTexts.NoDuskfangs);
        // A Guid that is not in this list falls back to the first Duskfang, but Guid itself stays
        // as it is, because the other tabs share it.
        blade = View.List.Find(Guid) ?? View.List.First;
        View.Bench.Show(blade != null);
        View.List.Mark(blade);
        // The empty item lets the shared drawing below run without a Duskfang; blade stays null
        // for the checks that must tell the difference.
        BagItem item = blade?.Item ?? new();
        bool isFull = blade != null && DuskfangGrowth.IsFull(item);
        // Without equipment data the comparison with null is false, so such an item never counts
        // as being at the top.
        bool isAtTop = item.EnhanceLevel >= item.EquipData?.Top;
        // For a chosen Duskfang exactly one of Feeding, Growing and MaxLevel is shown, and the top
        // level outranks being full.
        View.Feeding.Active = blade != null && !isFull && !isAtTop;
        View.Growing.Active = isFull && !isAtTop;
        View.MaxLevel.Active = isAtTop;
        View.Hungry.Active = blade == null;
        // Ends the repetition once the Duskfang is full, at the top or gone, though the button may
        // still be down.
        if (!View.Feeding.Active) StopFeeding();

        ShowPicture(item.TableId);
        View.EquipPlayer_Text.Text = Workbench.BearerOf(blade);
        // At least 1, because the next line divides by it.
        ulong need = Math.Max(1, DuskfangGrowth.ExpNeeded(item));
        // 30 of 120 fills a quarter of the picture; 150 of 120 stops at 1.
        View.YaoDaoBilder_Image.Fill = isAtTop ? 1 : Math.Min(1, item.EnhanceExp / (float)need);
        // A negative amount is raised to 0 first, since the cast to ulong would turn it into a
        // huge number.
        View.Level.Show(item.EnhanceLevel, (ulong)Math.Max(0, item.EnhanceExp), isAtTop ? 0 : need);
        View.Change.Now.Text = Powers(item, item.EnhanceLevel);
        View.Change.Next.Text = isAtTop ? GameUtil.GetText(Words.BestLevel) : Powers(item, item.EnhanceLevel + 1);
        if (blade == null) return;

        // A Duskfang must stay below its wearer's level to grow: 29 under a hero of level 30 is
        // ready, 30 is not. Without a wearer the comparison is false.
        View.YaodaoLvupBtn.SetReady(item.EnhanceLevel < blade.Wearer?.level);
        View.Whetstone.Show(CNetSys.Whetstone, 1);
        ItemCellRenderer.FillCost(View.Splinter, item.ItemData!.data.chip_id, 1);
        View.Medicine.Show(CNetSys.ToothMedicine, DuskfangGrowth.MedicineNeeded(item));
        int adverts = Account.GetLastAdNum(AdType.God);
        View.FreeFood.Active = adverts > 0;
        View.LastTime_Text.Text = GameUtil.GetText(Words.AdvertsToWatch, adverts);
    }

    /// <summary>Shows a Duskfang with its name; 0 shows none.</summary>
    void ShowPicture(uint itemId)
    {
        // Refresh runs after many changes, so the same Duskfang keeps its picture instead of
        // having it destroyed and built anew.
        if (itemId == pictured) return;
        pictured = itemId;
        picture?.Destroy();
        picture = UICommonSys.Show(MainPlayerSys.GetDuskfangEffectId(itemId), View.DuskfangParent);
        View.NamePos1_Image.Object.Active = itemId != 0;
        if (itemId != 0) View.NamePos1_Image.Sprite = Assets.Sprite(MainPlayerSys.GetDuskfangAtlas(itemId));
    }

    /// <summary>Attributes and effects of the Duskfang at a level.</summary>
    static string Powers(BagItem blade, uint level)
    {
        if (blade.HasNoRecord) return GameUtil.GetText(Words.Nothing);
        // Each level adds the attribute's step to its base: 100 with a step of 5 gives 115 at
        // level 3. Refresh passes the level plus 1 for the preview.
        IEnumerable<string> values =
            from attr in blade.EquipData?.attr ?? []
            select $"{GameUtil.GetAttrName(attr.type)}:{attr.value + (ulong)attr.enhance * level}";
        if (TableResMgr.GetRecordById<TabSuitParamData>(blade.ItemData!.data.suitid) is { } suit)
            values = values.Concat(ItemSections.EffectsOfOne(suit, level));
        return GameUtil.ColorText(string.Join("\n", values), blade.Quality);
    }

    /// <summary>
    /// Takes the Duskfang as a parameter because an advert rewards the one chosen when it began. A
    /// refusal clears held, so a held button does not repeat it every tenth of a second.
    /// </summary>
    void Feed(EquippedItem? fed, DuskfangFood food)
    {
        if (Account.TemperDuskfang(fed, food)) Play(HammerEffect, View.DuskfangParent, Sounds.Fed);
        else StopFeeding();
    }
}
