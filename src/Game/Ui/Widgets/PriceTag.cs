namespace Qelmarch.Game;

/// <summary>A price that turns red when the player has too little money, also while its page is open.</summary>
public sealed class PriceTag : Component
{
    ECoinType money;
    double price;
    /// <summary>True when the label shows that the player has too little money.</summary>
    bool isShort;
    /// <summary>Text that was written last.</summary>
    string shown = "";

    /// <summary>Writes a price into a label, until the page writes another text there.</summary>
    public static void Show(Label label, ECoinType money, double price)
    {
        PriceTag tag = label.Object.GetOrAdd<PriceTag>();
        tag.money = money;
        tag.price = price;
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
