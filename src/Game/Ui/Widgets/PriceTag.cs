namespace Qelmarch.Game;

/// <summary>A price that turns red when the player has too little money, also while its page is open.</summary>
public sealed class PriceTag : Component
{
    ECoinType money;
    double price;
    bool isShort;
    string shown = "";

    /// <summary>Writes a price into a label, until the page writes another text there.</summary>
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
