namespace Qelmarch.Game;

/// <summary>A material of a price: <c>&lt;cost-line/&gt;</c>.</summary>
public sealed class UICostView : BaseUIView
{
    [Bind] public readonly UIBagItemView Cost_Item = null!;
    [Bind] public readonly Label Cost_Name = null!, Cost_Count = null!;
}

public static partial class ItemCellRenderer
{
    /// <summary>"have/need", red while there isn't enough.</summary>
    public static string CostText(ulong have, ulong need) =>
        GameUtil.ColorText($"{GameUtil.ShortNumber(have)}/{GameUtil.ShortNumber(need)}", have >= need);

    public static string CostText(uint itemId, ulong need) => CostText(CNetSys.Instance.AmountOf(itemId), need);

    /// <summary>Shows a material with its name, and whether there is enough of it.</summary>
    public static void FillCost(UICostView? line, uint itemId, ulong need)
    {
        if (line == null) return;
        var item = new BagItem(itemId, 1);
        FillItemCell(line.Cost_Item, item);
        UIEventListener.Get(line.Object).onClick = _ => Describe(item);
        line.Cost_Name.Text = GameUtil.GetItemName(itemId);
        line.Cost_Count.Text = CostText(itemId, need);
    }

    /// <summary>Shows a material with "have/need" on its cell.</summary>
    public static void FillCostCell(UIBagItemView? cell, uint itemId, ulong need) =>
        FillItemCell(cell, new BagItem(itemId, 1), extraText: CostText(itemId, need), clickable: true);

    /// <summary>Shows a material with the needed number only, for small cells.</summary>
    public static void FillPriceCell(UIBagItemView? cell, KeyPairVal price)
    {
        bool enough = CNetSys.Instance.AmountOf(price.id) >= price.itemNum;
        FillItemCell(cell, new BagItem(price.id, 1), extraText: GameUtil.ColorText(GameUtil.ShortNumber(price.itemNum), enough), clickable: true);
    }
}
