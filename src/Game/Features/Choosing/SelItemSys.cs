namespace Qelmarch.Game;

/// <summary>Offers several things, of which the player may take one.</summary>
public sealed class SelItemSys : CGameOverlapSys<SelItemSys>
{
    Func<bool> pay = () => true;

    public IReadOnlyList<RewardEntry> Choices { get; private set; } = [];

    /// <param name="pay">Takes what the choice costs. False when that isn't there any more; then nothing is given.</param>
    public static void Open(IEnumerable<RewardEntry> choices, Func<bool> pay)
    {
        Instance.Choices = [.. choices.Where(choice => choice.id != 0 && choice.count > 0)];
        Instance.pay = pay;
        if (Instance.Choices.Count > 0) CGameRoot.OverlapState(SystemEnum.SelItem);
    }

    /// <summary>The player has decided; nothing is a choice that he must still make.</summary>
    public void Take(RewardEntry? choice)
    {
        if (choice == null)
        {
            MessageTipSys.ShowMessage(Because.NothingChosen);
            return;
        }
        if (pay())
        {
            CNetSys.Instance.AddItemOne(choice.id, (uint)choice.count);
            CNetSys.Instance.RecordItemsAction(Deeds.ChoseOne, choice.id, (uint)choice.count);
        }
        CGameRoot.CloseOverlapState(SystemEnum.SelItem);
    }
}
