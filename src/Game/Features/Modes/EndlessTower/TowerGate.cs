namespace Qelmarch.Game;

/// <summary>The way into the tower. Its floors are maps, and on its stairs stand chests: <see cref="UIELBoxSys"/>.</summary>
static class TowerGate
{
    public const uint Level = 60;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>What is written at the way there.</summary>
    public static string Note
    {
        get
        {
            if (AccountMag.Level < Level) return HubTexts.FromLevel(Level);
            int climbs = AppHelper.Room_free_num_max, left = Math.Max(0, climbs - (int)Account.roomCS.free);
            return GameUtil.GetText(HubTexts.Tower, GameUtil.ColorText($"{left}/{climbs}", left > 0));
        }
    }

    static bool IsInside => MapSceneSys.Instance.IsEndlessRoom();

    /// <summary>What whoever leaves before he has come to the top loses, and what he finds again.</summary>
    public static string Loss => (Account.roomCS is { kill_num: > 0 and var beaten, boss_over: false } ? $"这层打散的{beaten}个杂念，又会聚回来。\n" : "")
        + $"塔钥归你。" + (Account.IsEL_free() ? "今天还不收票。" : $"今天再来，要一张{GameUtil.GetItemName(AppHelper.EndlessTowerTicket)}。");

    public static void Enter()
    {
        if (AccountMag.Level < Level) MessageTipSys.ShowMessage(HubTexts.FromLevel(Level));
        else if (IsInside) MessageTipSys.ShowMessage("已经在无尽塔里面!");
        else MapSceneSys.Instance.AskToLeave(Pay);
    }

    static void Pay()
    {
        const uint Ticket = AppHelper.EndlessTowerTicket;
        if (Account.TryUseEL_free()) Climb();
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterTower, GameUtil.GetItemName(Ticket), Account.GetItemCount(Ticket)), static () =>
        {
            if (Account.PayWith(Ticket)) Climb();
        });
    }

    static void Climb()
    {
        Account.EnterEndlessFirst();
        MapSceneSys.Instance.ChangeMap(MapSceneSys.EndlessTowerBaseOriMapId, EMapLoadType.E_Dir);
    }
}
