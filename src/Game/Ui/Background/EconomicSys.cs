namespace Qelmarch.Game;

/// <summary>What the player owns, over every page that has room for it.</summary>
public sealed class EconomicSys : CGameSys<EconomicSys>
{
    const ulong WholeNumbersBelow = 10000;

    /// <summary>These have the whole screen for themselves.</summary>
    static readonly SystemEnum[] without =
    [
        SystemEnum.FirstLoad, SystemEnum.MaskTransfer, SystemEnum.Battle, SystemEnum.BattleResult,
        SystemEnum.BattleGroundHeroPick, SystemEnum.EnemyArray, SystemEnum.Gamble, SystemEnum.Loading,
    ];

    UIEconomicView? view;

    protected override void SysInit()
    {
        CGameRoot.stateEnterCallback += OnStateEnter;
        NotifyNet.Event.Register(CNetMsgID.E_Account_UpdateMoney, this, RefreshMoney);
    }

    protected override void SysEnter()
    {
        view ??= UIManager.Instance.GetUI<UIEconomicView>("uieconomic/uieconomic");
        if (view == null) return;
        view.UIEnter();
        // Adverts give more; their page isn't open yet.
        view.AddCoin.Active = view.AddDiamond.Active = false;
        OnStateEnter(CGameRoot.mCurState);
        RefreshMoney();
        base.SysEnter();
    }

    protected override void SysLeave()
    {
        view?.UILeave();
        view = null;
    }

    void RefreshMoney()
    {
        if (view == null) return;
        view.CoinText.Text = GameUtil.FormatBigNumber(AccountMag.Coin, WholeNumbersBelow, true);
        view.DiamondText.Text = GameUtil.FormatBigNumber(AccountMag.Diamond, WholeNumbersBelow, true);
    }

    void OnStateEnter(SystemEnum state) { if (view != null) view.Parent.Active = !without.Contains(state); }
}
