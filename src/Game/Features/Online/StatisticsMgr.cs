using System.Text.Json;

namespace Qelmarch.Game;

/// <summary>Reports log-ins and adverts to the operators. They are written to the log, and only sent when the settings have an address for them.</summary>
static class StatisticsMgr
{
    public static void LogInGame() => Report("登录", ("玩家", AccountMag.PlayerID));
    public static void OnAdReqEvent(AdType type) => Report("广告模块-请求", ("广告点", Label(type)), ("请求IP", PlatformIP.IP));
    public static void OnAdPlaySuccessEvent(AdType type, string method) =>
        Report("广告模块-播放成功", ("广告点", Label(type)), ("方法", method), ("播放成功IP", PlatformIP.IP));
    public static void OnAdTakeRewardEvent(AdType type) => Report("广告模块-拿到奖励", ("广告点", Label(type)), ("广告位ID", "墙报"));

    static string Label(AdType type) => type switch
    {
        AdType.Weak => "解除虚弱",
        AdType.Wash => "免费洗炼",
        AdType.God => "免费神炼",
        AdType.Mijing => "免费刷新秘境",
        AdType.Chip => "碎片扫荡",
        AdType.Dubo => "赌博保护",
        AdType.ShopRefresh => "商店刷新",
        AdType.XiuLian => "修炼活动",
        AdType.OnLine => "在线挂机",
        AdType.Gold => "铜钱",
        AdType.Diamond => "元宝",
        _ => "空",
    };

    static void Report(string name, params (string Key, string Value)[] values)
    {
        Log.Info($"{name} {string.Join(' ', values.Select(static value => $"{value.Key}={value.Value}"))}");
        if (Web.Address(RemoteSetControl.Instance.StatisticsAddress) is not { } address) return;
        Dictionary<string, string> content = values.ToDictionary(static value => value.Key, static value => value.Value);
        _ = Send(address, JsonSerializer.Serialize(new { name, values = content }));
    }

    /// <summary>If this fails, only the report is lost.</summary>
    static async Task Send(Uri address, string report)
    {
        try { await Web.Post(address, new StringContent(report, null, "application/json")); }
        catch (Exception fault) when (Web.IsTrouble(fault)) { Log.Warning($"Nobody counts this: {fault.Message}"); }
    }
}
