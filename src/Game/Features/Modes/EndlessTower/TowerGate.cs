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

    /// <summary>What is worth the climb, and on which floor it comes within reach.</summary>
    public static (uint Floor, uint Thing)? Gift => Account.TowerGiftFrom(IsInside ? (uint)Math.Max(1, Account.roomCS.layer) : Account.FirstLayer);

    public static string? Prize => Gift is not var (floor, thing) ? null
        : IsInside && Account.roomCS.boss_over && Account.roomCS.layer == floor ? $"心魔起身了，箱底压着{GameUtil.GetItemName(thing)}"
        : $"{floor}层的心魔，坐着{GameUtil.GetItemName(thing)}";

    /// <summary>What is next for whoever has been up there.</summary>
    public static string? Near => Account.roomCS.max_layer is not (> 0 and < TransferEndless2D.TopFloor and var been) ? null
        : Gift is var (floor, thing) && floor > been ? $"无尽塔还差{floor - been}层，就够得着{GameUtil.GetItemName(thing)}。"
        : $"无尽塔上过{been}层，{been + 1}层那位心魔还醒着。";

    /// <summary>What whoever leaves before he has come to the top loses, and what he finds again.</summary>
    public static string Loss => (Account.roomCS is { kill_num: > 0 and var beaten, boss_over: false } ? $"这层打散的{beaten}个杂念，又会聚回来。\n" : "")
        + $"塔钥归你。下回从{Account.FirstLayer}层爬起，" + (Account.IsEL_free() ? "今天还不收票。" : $"今天再来，要一张{GameUtil.GetItemName(AppHelper.EndlessTowerTicket)}。");

    /// <summary>What is good against whoever stands beside the heart demon of this floor.</summary>
    public static (WardBearer, string)? Ahead => Ward.Behind(CNetSys.HeartDemonOf((uint)Math.Max(1, Account.roomCS.layer)).data.id) is { } bearer
        ? (bearer, $"心魔身边，{bearer.Counsel}") : null;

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

    /// <summary>He begins where somebody is a match for him, and is paid for the stairs up to there.</summary>
    static void Climb()
    {
        Account.EnterEndlessFirst();
        int passed = 0;
        MessageTipSys.Quietly(() => (passed = Account.Winnings.PassTower()) > 0);
        if (passed == 0)
        {
            MapSceneSys.Instance.ChangeMap(MapSceneSys.EndlessTowerBaseOriMapId, EMapLoadType.E_Dir);
            return;
        }
        BattleResultSys.Instance.OpenSys(true, static _ => MapSceneSys.Instance.ChangeMap(MapSceneSys.EndlessTowerOriMapId, EMapLoadType.E_Dir),
            remark: $"前{passed}层的心魔认得你，都让了路，塔钥也给了。");
    }
}
