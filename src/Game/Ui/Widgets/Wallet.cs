namespace Qelmarch.Game;

/// <summary>The player's gold and diamonds, with buttons to get more: <c>&lt;wallet/&gt;</c>.</summary>
public sealed class Wallet : Component
{
    /// <summary>Offers more money to the player. Set by the page that does.</summary>
    public static Action<ECoinType> Offer { get; set; } = static _ => { };

    public const int UsualShortFrom = 10_000;

    /// <summary>Gold from this amount on is cut to its unit, such as 1.0万.</summary>
    [Setting] public int ShortFrom = UsualShortFrom;

    /// <summary>True while new amounts are held back, until the page has shown where they come from.</summary>
    public bool IsQuiet
    {
        get;
        set
        {
            field = value;
            Show(atOnce: false);
        }
    }

    /// <summary>A price inside a text, light red when the player has too little money. Prices by themselves use <see cref="PriceTag"/>.</summary>
    public static string Price(ECoinType money, double price)
    {
        string shown = GameUtil.ShortNumber((ulong)price);
        return CNetSys.Instance.GetMoney(money) < price ? $"<color=#FFB09A>{shown}</color>" : shown;
    }

    protected override void OnCreated()
    {
        Bind("AddCoin", ECoinType.Gold);
        Bind("AddDiamond", ECoinType.Diamond);

        void Bind(string plus, ECoinType money) => Object.FindByName(plus)!.Get<Button>()!.Clicked = () =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            Offer(money);
        };
    }

    protected override void OnEnabled()
    {
        NotifyNet.Event.Register(CNetMsgID.E_Account_UpdateMoney, this, () => Show(atOnce: false));
        Show(atOnce: true);
    }

    protected override void OnDisabled() => NotifyNet.Event.Unregister(this);

    void Show(bool atOnce)
    {
        if (IsQuiet) return;
        Purse gold = Object.Find("Gold")!.GetOrAdd<Purse>();
        gold.ShortFrom = (ulong)ShortFrom;
        gold.Show(AccountMag.Coin, atOnce);
        Object.Find("Diamonds")!.GetOrAdd<Purse>().Show(AccountMag.Diamond, atOnce);
    }
}
