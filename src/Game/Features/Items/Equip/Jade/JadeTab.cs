/*
 * Shows the player's jades in a list and the chosen one with its ring of holes, its bearer and the
 * combination of its gems. Below it runs one of four panels, which share the jade through the Jade
 * property and call Shine after a success. ShowJades picks the jade and has to run before a panel
 * is opened or refreshed, because the panels read Jade while drawing. A tap on the list changes
 * the jade, and an E_GroupTab message changes the panel; both close the open panel first.
 */
namespace Qelmarch.Game;

public sealed class UIJadeTabView : BaseUIView
{
    [Bind] public readonly PieceListView List = null!;
    [Bind] public readonly BenchView Bench = null!;
    [Bind] public readonly Image Jade_Image = null!;
    [Bind] public readonly Label Name_Text = null!, EquipPlayer_Text = null!, CombineName = null!, Combine_Text = null!;
    [Bind] public readonly GridLayoutHelper HoleGrid = null!, GemAtrImg = null!;
    [Bind] public readonly SceneObject Care = null!, Without = null!, ModulePanel = null!, Panels = null!;
}

/// <summary>Shows a jade with its holes. Four panels improve it, each in its own way.</summary>
public sealed class JadeTab : EquipTab<UIJadeTabView>
{
    [Ref(typeof(ResGameResInfo))] const uint JadeEffect = 11000008;

    /// <summary>Radius of the ring of holes, in pixels.</summary>
    const float RingRadius = 138;
    /// <summary>Degrees from one hole to the next.</summary>
    const float HoleAngle = 34;

    readonly Dictionary<ETabType, IEquipTab> panels;
    /// <summary>
    /// Not reset by Begin or Close, so the tab opens again with the panel that was used last.
    /// </summary>
    ETabType panel = ETabType.Jed_Gem;

    public JadeTab() : base("uibag/uiequipjade") => panels = new()
    {
        [ETabType.Jed_Gem] = new JadeGemPanel(this),
        [ETabType.Jed_LevelUp] = new JadeLevelPanel(this),
        [ETabType.Jed_QualityUp] = new JadeQualityPanel(this),
        [ETabType.Jed_Wash] = new JadeWashPanel(this),
    };

    /// <summary>The chosen jade; null when the player has none.</summary>
    public EquippedItem? Jade { get; private set; }

    protected override void Bind()
    {
        ChoiceFrame.Follow(View.List.Pieces, GameMsgID.E_TunShiCellCheck);
        // The order matters: the panel closes while Jade is still the old one, ShowJades replaces
        // it, and then the panel opens with the new one. For the wash panel, closing also drops
        // the batch that was rolled for the old jade.
        View.List.Tapped = piece =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            Guid = piece.Item.Guid;
            panels[panel].Close();
            ShowJades();
            panels[panel].Open(View.Panels);
        };
    }

    protected override void Begin()
    {
        Notify.Event.Register(GameMsgID.E_GroupTab, this, args =>
        {
            var next = (ETabType)((args as GameNotify)?.intContent ?? 0);
            // A message without a number counts as 0. A value that has no panel, or that names the
            // open one, changes nothing.
            if (next == panel || !panels.ContainsKey(next)) return;
            panels[panel].Close();
            panel = next;
            panels[panel].Open(View.Panels);
        });
        ShowJades();
        panels[panel].Open(View.Panels);
    }

    public override void Close()
    {
        // Undoes the registration made in Begin; without it a closed tab would still react to
        // messages and open panels.
        Notify.Event.Unregister(this);
        panels[panel].Close();
        base.Close();
    }

    public override void Refresh()
    {
        ShowJades();
        panels[panel].Refresh();
    }

    /// <summary>Plays an effect over the jade.</summary>
    internal void Shine() => Play(JadeEffect, View.Jade_Image, Sounds.JadeWorked);

    void ShowJades()
    {
        IEnumerable<EquippedItem> inBag = BagSys.Instance.GetJadelist().Select(item => new EquippedItem(item, 0));
        // Worn jades come first, so one of them is the default choice. The list must be filled
        // before Find and First, which search what Show has stored.
        View.List.Show(MainPlayerSys.Instance.GetWornJades().Concat(inBag), WorkshopTexts.NoJades);
        // Falls back to the first jade when none was chosen or the chosen one is gone. An empty
        // list isn't filled up with blank pieces, so First is then null and not a blank.
        Jade = View.List.Find(Guid) ?? View.List.First;
        View.List.Mark(Jade);
        View.Bench.Show(Jade != null);
        View.Care.Active = Jade != null;
        View.Without.Active = Jade == null;
        ShowJade();
    }

    void ShowJade()
    {
        View.Jade_Image.Object.Active = Jade != null;
        if (Jade != null) View.Jade_Image.Sprite = Assets.Sprite(Jade.Item.ItemData!.item_icon);
        View.Name_Text.Text = Jade?.Item.DisplayName ?? "";
        View.EquipPlayer_Text.Text = Workbench.BearerOf(Jade);

        // One entry for each hole that the quality allows: null for a closed hole, 0 for an empty
        // one, otherwise the gem's id.
        uint?[] holes = Jade?.Item.EquipRecord is { } jade ? JadeTexts.Holes(jade, AppHelper.GetJadeHoleMaxnum(Jade.Item.Quality)) : [];
        View.HoleGrid.BindDataSource(holes.Length, (cell, i) =>
        {
            ItemDetails.FillHole(cell.Get<UIJedGemCellView>()!, holes[i], named: false);
            // The ring is open at the top: its middle hole lies at 270 degrees, right below the jade.
            float degrees = 270 + (i - (holes.Length - 1) / 2f) * HoleAngle;
            (float sin, float cos) = MathF.SinCos(degrees * MathF.PI / 180);
            // Four holes lie at 219, 253, 287 and 321 degrees, from left to right. At 270 degrees
            // the position is (0, -138).
            cell.Rect!.AnchoredPosition = new(cos * RingRadius, sin * RingRadius);
        });

        List<uint> gems = Jade?.Item.EquipRecord?.gem_ids ?? [];
        ResGemCombineAttrData? set = AppHelper.GetGemCombineAttr(gems);
        int level = JadeTexts.CombineLevel(gems);
        View.CombineName.Text = set == null ? GameUtil.GetText(WorkshopTexts.NoCombination) : $"{set.name}Lv.{level}";
        View.Combine_Text.Text = set?.GetDesc(level) ?? GameUtil.GetText(WorkshopTexts.CombinationsHelp);
        // Without a combination the count is 0 and the callback doesn't run, so it can use set
        // without a check.
        View.GemAtrImg.BindDataSource(set?.gemWuXingTypes.Count ?? 0,
            (sign, i) => sign.Get<Image>()!.Sprite = Assets.Sprite(GameUtil.GetWuXingIcon((int)set!.gemWuXingTypes[i])));
    }
}
