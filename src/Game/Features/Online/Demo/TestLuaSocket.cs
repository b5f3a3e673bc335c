using System.Collections.Concurrent;
using System.Text;

namespace Qelmarch.Game;

/// <summary>Developers' panel that runs the script "datas/testhttp", and shows what is logged.</summary>
public sealed class TestLuaSocket : Component
{
    /// <summary>Most characters that are shown. Older ones are dropped.</summary>
    const int Longest = 1200;

    [Bind] public readonly Label TipsLabel = null!;

    /// <summary>New messages, which can come from any thread.</summary>
    readonly ConcurrentQueue<string> news = [];
    string tips = "";

    protected override void OnCreated()
    {
        Binder.Bind(this);
        Log.Written += ShowTips;
        if (Assets.Bytes("datas", "testhttp") is { } script) Lua.Run(Encoding.UTF8.GetString(script), "TestHttp");
    }

    protected override void OnDestroyed() => Log.Written -= ShowTips;

    /// <summary>Messages about exceptions come with their stack trace.</summary>
    void ShowTips(LogLevel type, string msg) => news.Enqueue($"{msg}\r\n");

    protected override void OnUpdate()
    {
        if (news.IsEmpty) return;
        while (news.TryDequeue(out string? msg)) tips += msg;
        tips = tips[Math.Max(0, tips.Length - Longest)..];
        TipsLabel.Text = tips;
    }
}
