namespace Qelmarch.Game;

/// <summary>The page of the bag, and the lists of its items for other pages.</summary>
public sealed partial class BagSys() : PageSys<BagSys, UIBagPageView>("uibag/uibagpage")
{
    protected override void SysInit()
    {
        base.SysInit();
        NotifyNet.Event.Register(CNetMsgID.E_Bag_UpdateItem, this, () =>
        {
            all = null;
            tabs.Clear();
            isStale = true;
            Notify.Event.Fire(GameMsgID.E_BagUpdate);
        });
        NotifyNet.Event.Register(CNetMsgID.E_Bag_UpdateChip, this, () => Notify.Event.Fire(GameMsgID.E_ChipUpdate));
        Notify.Event.Register(GameMsgID.E_BoxHasChoice, this, static args => { if (args is GameNotify box) OfferChoice((uint)box.intContent); });
    }
}
