/*
 * Lets the player into the endless tower and words the note about free entries. Enter refuses a
 * low level or a player already inside, then asks to leave the current map; Pay tries a free entry
 * first and offers a ticket only if that fails. Both ways end in Climb, which records the entry
 * before it changes the map.
 */
namespace Qelmarch.Game;

/// <summary>The way into the endless tower.</summary>
static class EndlessTowerGate
{
    /// <summary>Level from which on the player can enter.</summary>
    public const uint Level = 60;

    static CNetSys Account => CNetSys.Instance;

    /// <summary>How often the player can still enter today without a ticket.</summary>
    public static string Note
    {
        get
        {
            int all = AppHelper.Room_free_num_max;
            // The field free counts entries used, so 1 of 3 leaves 2; Max keeps the note at 0 if
            // the count exceeds the limit.
            int left = Math.Max(0, all - (int)Account.roomCS.free);
            return GameUtil.GetText(HubTexts.EndlessTower, GameUtil.ColorText($"{left}/{all}", left > 0));
        }
    }

    public static void Enter()
    {
        if (AccountMag.Level < Level) MessageTipSys.ShowMessage(HubTexts.FromLevel(Level));
        else if (MapSceneSys.Instance.IsEndlessRoom()) MessageTipSys.ShowMessage(RefusalTexts.InEndlessTower);
        else MapSceneSys.Instance.AskToLeave(Pay);
    }

    static void Pay()
    {
        const uint Ticket = AppHelper.EndlessTowerTicket;
        if (Account.TryUseEL_free()) Climb();
        else ConfirmWinSys.Ask(GameUtil.GetText(HubTexts.EnterEndlessTower, GameUtil.GetItemName(Ticket), Account.GetItemCount(Ticket)), static () =>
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
