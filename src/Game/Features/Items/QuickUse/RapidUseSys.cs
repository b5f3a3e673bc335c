namespace Qelmarch.Game;

public sealed class RapidUseSys : CGameOverlapSys<RapidUseSys>
{
    /// <summary>Everything about a thing that was tapped somewhere.</summary>
    public static void Open(BagItem item) => MessageTipSys.ShowMessage(item.DisplayName);
}
