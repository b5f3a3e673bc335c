namespace Qelmarch.Game;

/// <summary>A price that stays true to the purse while its page is open: one can earn, and spend, on the very page that asks for it.</summary>
public sealed class PriceTag : Component
{
    ECoinType money;
    double price;
    bool isShort;
    string shown = "";

    /// <summary>In the place of a text of its own, until the page writes another one there.</summary>
    public static void Show(Label label, ECoinType money, double price)
    {
        PriceTag tag = label.Object.GetOrAdd<PriceTag>();
        (tag.money, tag.price) = (money, price);
        tag.Write(label);
    }

    protected override void OnUpdate()
    {
        if (isShort != IsShort && Get<Label>() is { } label && label.Text == shown) Write(label);
    }

    bool IsShort => CNetSys.Instance.GetMoney(money) < price;

    void Write(Label label)
    {
        isShort = IsShort;
        label.Text = shown = Wallet.Price(money, price);
    }
}
