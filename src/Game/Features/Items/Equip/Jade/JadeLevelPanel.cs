/*
 * Compares a jade's attributes at its present and its next level, and raises the level for one of
 * two materials and gold. Refresh reads tab.Jade, fills the two halves of JadeChangeView and shows
 * both prices from JadePrices. The button hands the jade and the chosen material to Account, and
 * the tab shines on success. JadeChangeView holds no logic of its own and also serves the panels
 * for quality and washing.
 */
namespace Qelmarch.Game;

/// <summary>The attributes of a jade now and at its next level.</summary>
public sealed class JadeChangeView : BaseUIView
{
    [Bind("Now/Title")] public readonly Label NowTitle = null!;
    [Bind("Now/Text")] public readonly Label Now = null!;
    [Bind("Next/Title")] public readonly Label NextTitle = null!;
    [Bind("Next/Text")] public readonly Label Next = null!;

    public void Show(int quality, string nowTitle, string now, string nextTitle, string next)
    {
        NowTitle.Text = GameUtil.ColorText(nowTitle, quality);
        Now.Text = now;
        NextTitle.Text = GameUtil.ColorText(nextTitle, quality);
        Next.Text = next;
    }
}

public sealed class UIJadeLevelView : BaseUIView
{
    [Bind] public readonly JadeChangeView Change = null!;
    [Bind] public readonly SceneObject Lvup_mat = null!, MaxLevel = null!;
    [Bind] public readonly UICostView CommonMaterial = null!, SpecialMaterial = null!;
    [Bind] public readonly Toggle CommonMaterialToggle = null!, SpecialMaterialToggle = null!;
    [Bind] public readonly Label LevelUpCoinCost = null!;
    [Bind] public readonly Button LvupBtn = null!;
}

/// <summary>Raises the level of a jade with one of two materials.</summary>
sealed class JadeLevelPanel(JadeTab tab) : EquipTab<UIJadeLevelView>("uibag/uijadelevel")
{
    protected override void Bind()
    {
        // The button handler asks just for the special toggle, so the common material is what a
        // player uses without choosing.
        View.CommonMaterialToggle.IsOn = true;
        On(View.LvupBtn, () =>
        {
            // The refusal is stored on the button first and then decides whether the tab shines.
            View.LvupBtn.IsRefused = !Account.LevelUpJade(tab.Jade, View.SpecialMaterialToggle.IsOn);
            if (!View.LvupBtn.IsRefused) tab.Shine();
        });
    }

    public override void Refresh()
    {
        // Without a jade both sides are null and the comparison gives false, so the prices and the
        // note about the top level are both hidden.
        bool isAtTop = tab.Jade?.Item.EnhanceLevel >= tab.Jade?.Item.EquipData?.Top;
        View.Lvup_mat.Active = tab.Jade != null && !isAtTop;
        View.MaxLevel.Active = isAtTop;
        if (tab.Jade is not { Item: { EquipRecord: { } jade } item })
        {
            View.Change.Show(1, GameUtil.GetText(Words.Nothing), "", "", "");
            return;
        }
        uint now = item.EnhanceLevel;
        uint next = now + 1;
        // A jade may not pass the player's level: at level 10, a jade at 9 can be raised, and one
        // at 10 can't.
        View.LvupBtn.SetReady(now < AccountMag.Level);
        string nextTitle = isAtTop ? GameUtil.GetText(Words.BestLevel) : $"{item.DisplayName}+{next}";
        View.Change.Show(item.Quality, $"{item.DisplayName}+{now}", AttributesAt(now), nextTitle, isAtTop ? "" : AttributesAt(next));
        // Entry 0 is the material and entry 1 the gold. This also runs at the top level, where the
        // prices are hidden, so ForLevel has to return these entries there too.
        KeyPairVal[] common = JadePrices.ForLevel(item, withStarter: false);
        KeyPairVal[] special = JadePrices.ForLevel(item, withStarter: true);
        ItemCellRenderer.FillCost(View.CommonMaterial, common[0].id, common[0].itemNum);
        ItemCellRenderer.FillCost(View.SpecialMaterial, special[0].id, special[0].itemNum);
        PriceTag.Show(View.LevelUpCoinCost, ECoinType.Gold, common[1].itemNum);

        string AttributesAt(uint level) => JadeTexts.Attributes(jade.jade_attr_list, item.Quality, level);
    }
}
