namespace Qelmarch.Game;

public sealed class UIEconomicView : BaseUIView
{
    [Bind] public readonly SceneObject Parent = null!, AddCoin = null!, AddDiamond = null!;
    [Bind] public readonly Label CoinText = null!, DiamondText = null!;
}

/// <summary>What the player owns, over every page that has room for it.</summary>
public sealed class EconomicSys() : PageSys<EconomicSys, UIEconomicView>("uieconomic/uieconomic")
{
    const ulong WholeNumbersBelow = 10000;

    /// <summary>These have the whole screen for themselves.</summary>
    static readonly SystemEnum[] Without =
    [
        SystemEnum.FirstLoad, SystemEnum.MaskTransfer, SystemEnum.Battle, SystemEnum.BattleResult,
        SystemEnum.BattleGroundHeroPick, SystemEnum.EnemyArray, SystemEnum.Gamble, SystemEnum.Loading,
    ];

    protected override void SysInit()
    {
        CGameRoot.stateEnterCallback += OnStateEnter;
        NotifyNet.Event.Register(CNetMsgID.E_Account_UpdateMoney, this, RefreshMoney);
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        // Adverts give more; their page isn't open yet.
        View.AddCoin.Active = View.AddDiamond.Active = false;
        OnStateEnter(CGameRoot.mCurState);
        RefreshMoney();
    }

    void RefreshMoney()
    {
        if (!IsSysEnter) return;
        View.CoinText.Text = GameUtil.FormatBigNumber(AccountMag.Coin, WholeNumbersBelow, true);
        View.DiamondText.Text = GameUtil.FormatBigNumber(AccountMag.Diamond, WholeNumbersBelow, true);
    }

    void OnStateEnter(SystemEnum state)
    {
        if (IsSysEnter) View.Parent.Active = !Without.Contains(state);
    }
}
