/*
 * Runs the page of whichever merchant Open was told to show. Open stores shop, model and choice
 * before it enters the page, because AddFunction reads them. Show then loads the offers from the
 * account, and Choose marks one and fills the details. Purchases and refreshes change the account;
 * its update messages, passed on by SysInit, lead back to Show. `chosen` is an index into `goods`,
 * so Show has to find the item again whenever it replaces the list.
 */
namespace Qelmarch.Game;

/// <summary>The merchants: two on the maps, one in the purgatory mode. Each has some goods a day, which diamonds or an advert exchange.</summary>
public sealed class ShopSys() : PageSys<ShopSys, UIShopSysView>("uishop/uishopsys")
{
    /// <summary>Added to the number of a shop, gives the id of the text with its name.</summary>
    [Ref(typeof(ResPageValueInfo), First = (uint)MerchantKind.ShopOne, Last = (uint)MerchantKind.Purgatory)] const int Names = 700;
    /// <summary>Model of the merchant in purgatory.</summary>
    [Ref(typeof(ResHeroInfo))] const uint PurgatoryKeeper = 20056;

    /// <summary>
    /// The offers in the order of the list on the page; cell indices and `chosen` point into it.
    /// </summary>
    readonly List<ShopGoodsEntry> goods = [];
    MerchantKind shop = MerchantKind.ShopOne;
    /// <summary>Model of the merchant.</summary>
    uint keeper;
    /// <summary>Number of the chosen item in `goods`.</summary>
    int chosen;

    /// <param name="keeper">Model of the merchant; 0 takes the first one who has this shop.</param>
    public static void Open(MerchantKind shop, uint keeper = 0)
    {
        // Closes the page first, so that one already open for another merchant is set up again
        // with the new values.
        Instance.Close();
        Instance.shop = shop;
        Instance.keeper = keeper != 0 ? keeper : KeeperOf(shop);
        Instance.chosen = 0;
        CGameRoot.OverlapState(SystemEnum.Shop);
    }

    protected override void SysInit()
    {
        // Turns messages of the account into messages of the game, which AddEventListener listens
        // to while the page is in use.
        NotifyNet.Event.Register(CNetMsgID.E_ShopOne_Update, this, static () => Notify.Event.Fire(GameMsgID.E_ShopOneUpdate));
        NotifyNet.Event.Register(CNetMsgID.E_ShopTwo_Update, this, static () => Notify.Event.Fire(GameMsgID.E_ShopTwoUpdate));
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.BuyBtn_Button, Sounds.Tap, AskToBuy);
        View.AddListeners(View.RefreshBtn_Button, Sounds.Tap, AskToRefresh);
        View.AddListeners(View.FreeRefreshBtn_Button, Sounds.Tap, () => RefreshByAdvert(shop));
        View.Goods.onCellInit = (cell, index) => cell.Get<ShopItemView>()!.Show(goods[index]);
        View.Goods.onCellSelected = (cell, _, isChosen) => cell.Get<ShopItemView>()!.Choose(isChosen);
        View.Goods.OnTap(Choose);
        View.Title_Text.Text = NameOf(shop);
        int quality = (int)shop + 2;   // chooses the colours behind the merchant
        View.Keeper.Sprite = Assets.Sprite($"keeper/{quality}/{keeper}");
        View.Gongxun_Image.Active = shop == MerchantKind.Purgatory;
        // Drops the offers of the last visit. With an empty list Show finds no earlier choice and
        // starts at the first item.
        goods.Clear();
        Show();
    }

    protected override void AddEventListener()
    {
        Listen(GameMsgID.E_ShopOneUpdate, Show);
        Listen(GameMsgID.E_ShopTwoUpdate, Show);
        Listen(GameMsgID.E_ShopThreeUpdate, Show);
        Listen(GameMsgID.E_OnlineNewDay, Show);
    }

    public static string NameOf(MerchantKind shop) => GameUtil.GetText(Names + (int)shop);

    static uint KeeperOf(MerchantKind shop)
    {
        if (shop == MerchantKind.Purgatory) return PurgatoryKeeper;
        NPCType kind = shop == MerchantKind.ShopOne ? NPCType.E_ShopOneNpc : NPCType.E_ShopTwoNpc;
        // Takes the first merchant of this kind in table order; First throws when the table has
        // none.
        return TableResMgr.All<TabNPCData>().First(npc => npc.npc_type == kind).tab_data.model_id;
    }

    /// <summary>Shows the offers. The chosen item stays chosen when it is still among them; otherwise the first one is.</summary>
    void Show()
    {
        // Remembers the item by its id before the list is emptied, since its index may mean
        // another item afterwards.
        uint? chosenId = goods.ElementAtOrDefault(chosen)?.item.TableId;
        goods.Clear();
        IEnumerable<ShopGoodsEntry> all = Account.GetGoods(shop).Select(line => new ShopGoodsEntry(line, shop));
        // Skips offers without a currency and items that have no record, so indices count just
        // what is shown.
        goods.AddRange(all.Where(static entry => entry is { coinType: not 0, item.HasNoRecord: false }));
        View.Goods.BindDataSource(goods, backToStart: false);
        // Tries the old place first, which keeps the right one chosen if an item is offered twice.
        // Otherwise it searches by id: an item that moved from 3 to 1 is chosen at 1, and one that
        // is gone gives -1, which becomes 0.
        bool isInPlace = goods.ElementAtOrDefault(chosen)?.item.TableId == chosenId;
        Choose(isInPlace ? chosen : Math.Max(0, goods.FindIndex(entry => entry.item.TableId == chosenId)));
        View.Advert.Active = Account.GetLastAdNum(AdType.ShopRefresh) > 0;
        View.Gongxun_Text.Text = $"{AccountMag.AccountKillCoin}";
        int free = Account.GetFreeRefreshes(shop);
        View.ResetTitle_Text.Text = GameUtil.GetText(free > 0 ? Words.FreeRefreshes : Words.RefreshPrice,
            GameUtil.ColorText(free > 0 ? $"{free}" : $"{Account.GetRefreshPrice(shop)}", ETextColor.Normal_Yellow));
    }

    void Choose(int index)
    {
        // Called for taps and by Show. With no offers the index 0 finds nothing: the details get
        // null, the buy button isn't ready, and no message is fired.
        chosen = index;
        View.Goods.SelectCell(index);
        ShopGoodsEntry? picked = goods.ElementAtOrDefault(index);
        ItemDetails.Show(View.Details, picked?.item);
        View.BuyBtn_Button.SetReady(picked is { soldOut: false });
        if (picked != null) Notify.Event.Fire(GameMsgID.E_ShopItemCheck, new GameNotify { objContent = picked });
    }

    void AskToBuy()
    {
        if (goods.ElementAtOrDefault(chosen) is not { } wanted) return;
        string what = GameUtil.ColorText($"{wanted.item.DisplayName}*{wanted.item.Count}", wanted.item.Quality);
        string price = $"{wanted.price}{CoinName(wanted.coinType)}";
        Ask(GameUtil.GetText(Questions.Buy, $"{what}（{price}）"), () => Account.BuyShopItem(shop, wanted));
    }

    /// <summary>
    /// Orders are an item, so their name comes from the items and not from the coins.
    /// </summary>
    static string CoinName(ECoinType coin) =>
        coin == ECoinType.Order ? GameUtil.GetItemName(AppHelper.JiShaLingID) : GameUtil.GetCoinName(coin);

    void AskToRefresh()
    {
        // A free refresh happens at once, without a question. Ignoring the second click keeps a
        // double tap from using up another one or opening the question about the price.
        if (Account.GetFreeRefreshes(shop) > 0)
        {
            Account.RefreshGoods(shop, free: false);
            Pointer.IgnoreSecondClick();
        }
        else
        {
            string price = GameUtil.GetText(ShopTexts.PriceOfGoods, Account.GetRefreshPrice(shop));
            Ask(GameUtil.GetText(Questions.RefreshGoods, GameUtil.ColorText(price, ETextColor.Normal_Yellow)), () => Account.RefreshGoods(shop, free: false));
        }
    }

    /// <summary>
    /// Takes the shop as a parameter, which hides the field: the reward goes to the merchant for
    /// whom the advert was started, even if the field changes meanwhile.
    /// </summary>
    void RefreshByAdvert(MerchantKind shop) =>
        AdController.Instance.ShowPosAds(AdType.ShopRefresh, View.FreeRefreshBtn_Button, () => Account.RefreshGoods(shop, free: true));

    /// <summary>
    /// The sound plays when the action reports success; a false result stays silent here.
    /// </summary>
    static void Ask(string question, Func<bool> agreed) => ConfirmWinSys.Ask(question, () =>
    {
        if (agreed()) AudioManager.Instance.PlaySound(Sounds.Done);
    });
}
