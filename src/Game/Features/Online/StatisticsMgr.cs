using System.Net.Http.Headers;
using System.Text.Json;

namespace Qelmarch.Game;

/// <summary>Reports log-ins and adverts to the operators. They are written to the log, and only sent when the settings have an address for them.</summary>
[OpenToScripts]
public static partial class StatisticsMgr
{
    const string KeyScheme = "APPKEY";
    /// <summary>Name of the value that is sent, but never logged.</summary>
    const string DeviceKey = "设备";

    public static void LogInGame() => Report("登录", ("玩家", AccountMag.PlayerID), (DeviceKey, AccountMag.Identify));

    /// <summary>Counts an advert that was rewarded, in the way of an order.</summary>
    public static void CompletePlayAd(AdType type) =>
        Report("订单", ("玩家", AccountMag.PlayerID), ("订单号", $"{type}"), ("金额", 1), ("货币", "CNY"), ("支付方式", "AdPay"));

    public static void OnAdReqEvent(AdType type) => Report("广告模块-请求", ("广告点", Label(type)), ("请求IP", PlatformIP.IP));
    public static void OnAdLoadSuccessEvent(AdType type) => Report("广告模块-加载成功", ("广告点", Label(type)), ("加载成功IP", PlatformIP.IP));
    public static void OnAdLoadFailEvent(AdType type, int code) =>
        Report("广告模块-加载失败", ("广告点", Label(type)), ("加载失败IP", PlatformIP.IP), ("错误码", $"{code}"));
    public static void OnAdPlaySuccessEvent(AdType type, string method) =>
        Report("广告模块-播放成功", ("广告点", Label(type)), ("方法", method), ("播放成功IP", PlatformIP.IP));
    public static void OnAdPlayFailEvent(AdType type, string method, int code) =>
        Report("广告模块-播放失败", ("广告点", Label(type)), ("方法", method), ("播放失败IP", PlatformIP.IP), ("错误码", code));
    public static void OnAdClickEvent(AdType type) => Report("广告模块-点击广告", ("广告点", Label(type)), ("点击IP", PlatformIP.IP));
    public static void OnAdTakeRewardEvent(AdType type, string unit) => Report("广告模块-拿到奖励", ("广告点", Label(type)), ("广告位ID", unit));

    /// <summary>Name of an advert in the reports.</summary>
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

    /// <summary>Logs a report, and sends it if the settings have an address for it.</summary>
    static void Report(string name, params (string Key, object Value)[] values)
    {
        Log.Info($"{name} {string.Join(' ', values.Where(static value => value.Key != DeviceKey).Select(static value => $"{value.Key}={value.Value}"))}");
        if (Web.Address(RemoteSetControl.Instance.StatisticsAddress) is not { } address) return;
        Dictionary<string, object> content = values.ToDictionary(static value => value.Key, static value => value.Value);
        _ = Send(address, JsonSerializer.Serialize(new { name, values = content }));
    }

    /// <summary>If this fails, only the report is lost.</summary>
    static async Task Send(Uri address, string report)
    {
        var key = new AuthenticationHeaderValue(KeyScheme, RemoteSetControl.Secret("StatisticsKey"));
        try { await Web.Post(address, new StringContent(report, null, "application/json"), key); }
        catch (Exception fault) when (Web.IsTrouble(fault)) { Log.Warning($"A report wasn't sent: {fault.Message}"); }
    }
}
