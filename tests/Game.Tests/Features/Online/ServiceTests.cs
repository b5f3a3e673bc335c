/*
 * Plays the settings, address, age, real-name, statistics, advert and time services with local
 * servers, and checks what the game makes of good, bad and late answers. A test starts a server
 * with its answers, calls SetUp with settings that point to it, triggers the request and waits
 * with Within. Within steps the game, so answers are handled while it runs, and gives up after a
 * span of game time. The server's Asked list shows which requests really arrived.
 */
using System.Net;
using System.Net.Sockets;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>All services but the save server, each played by a web server on this machine.</summary>
public sealed class ServiceTests : AccountFixture
{
    /// <summary>
    /// What a hotel's network sends instead of the real answer. It is readable text but no JSON, so
    /// the services must not take it for one.
    /// </summary>
    const string Page = "<html><body>Please log in to this hotel's network.</body></html>";

    OnlineFile? file;

    public override void Dispose()
    {
        file?.Dispose();
        base.Dispose();
    }

    /// <summary>
    /// Doesn't dispose of an earlier file, so a test calls it once.
    /// </summary>
    void SetUp(string settings) => file = new(settings);

    /// <summary>Runs the game until a condition is met. False when that takes more than these seconds of game time.</summary>
    bool Within(double seconds, Func<bool> isMet)
    {
        // The game's time must not outrun the server, however busy the machine is.
        for (double end = Clock.SinceStart + seconds; Clock.SinceStart < end; Thread.Sleep(1))
        {
            // Tested before the game moves, so a condition that is already met costs no game time.
            if (isMet()) return true;
            Game.Run(1e-3, 1e-3);
        }
        return false;
    }

    [Fact]
    public void Settings_come_from_the_network_and_invalid_ones_are_ignored()
    {
        // The server gives these in turn: a foreign page, JSON that breaks off, an error, and last
        // a usable answer with two values that must not count.
        using var server = new WebServer(Page, WebServer.Cut + """{ "CloseAd": true""", "HTTP/1.1 500 Sorry\r\n\r\n",
            """{ "CloseAd": true, "GoldLimit": "many", "ServerIP": "elsewhere" }""");
        SetUp($$"""{ "SettingsAddress": "{{server.Address}}", "GoldLimit": 7 }""");
        for (int asked = 1; asked <= 4; asked++)
        {
            // Checked before each request, so the second to fourth turns show that the failure
            // before them changed nothing.
            Assert.Equal((7, false, false), (RemoteSetControl.Instance.GoldLimit, RemoteSetControl.Instance.CloseAd, RemoteBase.HasInit));
            RemoteBase.GetRemote();
            // A request is counted when it arrives, before its answer has been handled, so the end
            // of asking is awaited too.
            Assert.True(Within(20, () => server.Asked.Count == asked && !RemoteBase.IsAsking));
        }
        // The valid setting is taken over. The bad GoldLimit leaves the file's 7, and a server
        // address from the network is ignored.
        Assert.Equal((7, true, true, ""),
            (RemoteSetControl.Instance.GoldLimit, RemoteSetControl.Instance.CloseAd, RemoteBase.HasInit, RemoteSetControl.Instance.ServerIP));
    }

    [Fact]
    public void Game_runs_on_while_settings_are_fetched()
    {
        using var server = new WebServer(WebServer.Late + """{ "CloseAd": true }""", """{ "CloseAd": false }""");
        SetUp($$"""{ "SettingsAddress": "{{server.Address}}" }""");
        RemoteBase.GetRemote();
        Assert.True(Within(20, () => server.Asked.Count == 1));
        // Asked while the first request is still open, so it must not send another. The count
        // below stays 1.
        RemoteBase.GetRemote();
        Game.Run(5, .1);
        Assert.Equal((true, false, 1), (RemoteBase.IsAsking, RemoteSetControl.Instance.CloseAd, server.Asked.Count));
        server.SendLateAnswer();
        // Only the first answer says true. A second request would have brought false.
        Assert.True(Within(20, () => RemoteSetControl.Instance.CloseAd));
    }

    [Fact]
    public void Settings_are_fetched_again_after_a_failure()
    {
        Game.Device.HasNetwork = true;
        using var server = new WebServer(Page, """{ "CloseAd": true }""");
        SetUp($$"""{ "SettingsAddress": "{{server.Address}}", "RefreshSeconds": 10 }""");
        RemoteBase.GetRemote();
        // Nine seconds are less than the refresh time of ten, so this sees the end of the first,
        // failed request and not a retry.
        Assert.True(Within(9, () => !RemoteBase.IsAsking));
        Game.Run(10, .1);
        Assert.True(Within(9, () => RemoteSetControl.Instance.CloseAd));
    }

    [Theory]
    [InlineData("""var returnCitySN = {"cip": "203.0.113.7", "cname": "渠陵"};""", "203.0.113.7")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Type: text/plain; charset=goose\r\nContent-Length: 20\r\n\r\n{\"a\": \"203.0.113.7\"}", "203.0.113.7")]
    [InlineData("nothing in quotes", "none")]
    [InlineData("HTTP/1.1 404 Gone\r\n\r\n", "")]
    public void Address_of_the_player_is_looked_up(string answer, string address)
    {
        using var server = new WebServer(answer);
        SetUp($$"""{ "AddressLookup": "{{server.Address}}" }""");
        PlatformIP.StartIP();
        Assert.True(Within(20, () => !PlatformIP.IsLooking));
        Assert.Equal(address, PlatformIP.IP);
    }

    [Theory]
    [InlineData("""{ "code": 500, "age": 17 }""", false)]
    [InlineData("""{ "code": 1095, "age": 18 }""", true)]
    [InlineData("""{ "code": 1001, "age": 18 }""", false)]
    [InlineData("""{ "code": 9002 }""", false)]
    [InlineData(Page, false)]
    public void Age_service_decides_who_may_enter(string answer, bool enters)
    {
        using var server = new WebServer(answer);
        SetUp($$"""{ "AgeCheckAddress": "{{server.Address}}age?app=7" }""");
        // Null means that no decision has come yet, which differs from a refusal.
        bool? mayEnter = null;
        AntiAddictionSys.StartAnti(yes => mayEnter = yes);
        Assert.True(Within(20, () => mayEnter != null));
        Assert.Equal(enters, mayEnter);
        // The configured address already has a query, so the player is added with & instead of a
        // second question mark.
        Assert.Contains($"/age?app=7&player={AccountMag.PlayerID} ", server.Asked[0]);
    }

    [Theory]
    [InlineData("110101201204300012", "阿欠", """{ "code": "0", "result": { "res": "1" } }""", true, false, 18u)]
    [InlineData("11010120120502001x", "阿欠", """{ "code": "0", "result": { "res": "1" } }""", true, true, 17u)]   // eighteen tomorrow
    [InlineData("110101201202290012", "阿欠", """{ "result": { "res": "1" } }""", true, true, 17u, "2030-02-28")]
    [InlineData("110101201204300012", "阿欠", """{ "result": { "res": "2" } }""", false, true)]
    [InlineData("110101201204300012", "阿欠", "{}", false, false)]
    [InlineData("110101201204300012", "阿欠", Page, false, false)]
    [InlineData("110101201204300012", "阿欠", """{ "code": "400" }""", false, false)]
    [InlineData("110101201202310012", "阿欠", null, false, true)]   // no such day
    [InlineData("110101201204300012", "Ah Qian", null, false, true)]
    [InlineData("", "阿欠", null, false, true)]
    public void Real_name_counts_when_the_service_confirms_it(
        string number, string name, string? answer, bool registered, bool stays, uint age = 0, string today = TestGame.SomeDay)
    {
        // Set before the game begins, so that it starts on the day from which the age is counted.
        PlatformTime.Computer = () => DateTime.Parse(today);
        Game.Begin();
        using var server = new WebServer(answer ?? "");
        SetUp($$"""{ "ServerRealNameIP": "{{server.Address}}", "RealNameCode": "c0de" }""");
        RealNameSys.OpenRealName(warnOnly: false);
        UIRealNamePageView page = UIManager.Instance.uiRoot.GetBelow<UIRealNamePageView>()!;
        page.PwdInputField.Text = number;
        page.AccountInputField.Text = name;
        page.TopLoginBtn_Button.Clicked!();
        // Without an answer in the row, the input has to be turned down before the service is
        // asked, so no request is awaited.
        Assert.True(Within(20, () => !page.ProcessPanel.Active && (answer == null || server.Asked.Count == 1)));
        Assert.Equal((registered, age), (Account.realnameCS.registered, Account.realnameCS.age));
        // An age of 0 means that nothing was confirmed, so only 1 to 17 bring the warning.
        Assert.Equal(age is > 0 and < 18, page.WarnPanel.Active);
        Assert.Equal(stays, CGameRoot.SystemIsOn(SystemEnum.RealName));   // when the service can't check, the player can go on
        if (answer == null) Assert.Empty(server.Asked);
        else Assert.Contains("APPCODE c0de", server.Asked[0]);
    }

    [Fact]
    public void Statistics_are_sent_to_the_configured_address()
    {
        using var server = new WebServer("ok");
        SetUp($$"""{ "StatisticsAddress": "{{server.Address}}" }""");
        StatisticsMgr.OnAdReqEvent(AdType.Gold);
        Assert.True(Within(20, () => server.Asked.Count == 1));
        // The request carries these characters as escapes, so they are looked for in that form.
        Assert.Contains("\\u94DC\\u94B1", server.Asked[0]);   // 铜钱
    }

    [Theory]
    [InlineData(1, 12, """{ "code": 0, "title": "卖刀", "seconds": 11 }""", """{ "code": 0 }""")]
    [InlineData(0, 12, """{ "code": 0, "title": "卖刀", "seconds": 11 }""", """{ "code": 7 }""")]
    [InlineData(0, 4, """{ "code": 0, "title": "卖刀", "seconds": 3 }""", """{ "code": 0 }""")]   // too short to count
    [InlineData(0, 4, """{ "code": 0 }""")]
    [InlineData(0, 4, """{ "code": 20005 }""")]
    [InlineData(0, 4, Page)]
    public void Advert_from_the_service_is_rewarded_when_it_confirms(int rewards, double seconds, params string[] answers)
    {
        Game.Begin();
        Game.Device.HasNetwork = true;
        using var server = new WebServer(answers);
        SetUp($$"""{ "AdvertAddress": "{{server.Address}}ads?app=7" }""");
        int given = 0;
        AdController.Instance.ShowPosAds(AdType.Gold, null, () => given++);
        // Waits until the advert is either on screen or given up. IsShown comes first, because
        // there is no view to look at once the mask is closed.
        Assert.True(Within(20, () => !IsShown() || UIManager.Instance.uiRoot.GetBelow<UIAdMaskView>()!.Sent.Active));
        Game.Run(seconds);
        Assert.True(Within(20, () => !IsShown()));
        Assert.Equal((rewards, rewards), (given, Account.GetAdTotalNum()));
        // Only the code 20005 is counted as abnormal. Other failures leave the counter at 0.
        Assert.Equal(answers[0].Contains("20005") ? 1 : 0, AdController.Instance.AbnormalAd);
        Assert.Contains("/ads?app=7&ask=load&unit=AdArea-", server.Asked[0]);

        static bool IsShown() => CGameRoot.SystemIsOn(SystemEnum.AdMaskTransfer);
    }

    [Fact]
    public void Redirects_to_other_servers_are_refused()
    {
        using var other = new WebServer("ok");
        // Status 307 asks the client to repeat the request with its body, so following it would
        // hand the name to the other server.
        using var server = new WebServer($"HTTP/1.1 307 Elsewhere\r\nLocation: {other.Address}\r\nContent-Length: 0\r\n\r\n");
        SetUp($$"""{ "ServerRealNameIP": "{{server.Address}}" }""");
        Task<string> answer = Web.Post(Web.Address(RemoteSetControl.Instance.ServerRealNameIP)!, new StringContent("阿欠"));
        Assert.True(Within(20, () => answer.IsCompleted));
        Assert.True(Web.IsTrouble(answer.Exception?.InnerException));
        Assert.Empty(other.Asked);
    }

    [Fact]
    public void Daytime_comes_from_the_first_server_that_answers()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        // Answers from another thread, since GetBeijingTime holds up the test's thread until it
        // has a result.
        Task.Run(() =>
        {
            using TcpClient client = listener.AcceptTcpClient();
            client.GetStream().Write("\n61407 27-01-02 20:04:05 00 0 0 123.4 UTC *\n"u8);
        });
        SetUp($$"""{ "DaytimeServers": "127.0.0.1:1; 127.0.0.1:{{((IPEndPoint)listener.LocalEndpoint).Port}}" }""");
        // The server tells 20:04:05 UTC on 2 January. Eight hours more give 04:04:05 on the 3rd in
        // Beijing.
        Assert.Equal(new DateTime(2027, 1, 3, 4, 4, 5), DateTimeHelper.GetBeijingTime());
        file!.Dispose();
        Assert.Equal(30, DateTimeHelper.GetSeconds(new DateTime(2027, 1, 1).Ticks, 30));   // no server answers
    }

    [Fact]
    public void Time_service_corrects_the_clock_also_after_sleep_mode()
    {
        Game.Device.HasNetwork = true;
        using var server = new WebServer("0", Tell("2030-05-02 09:00"), Tell("2030-05-03 07:00"));
        SetUp($$"""{ "UseServerTime": 3, "TimeAddress": "{{server.Address}}" }""");
        Assert.True(Within(20, () => server.Asked.Count == 1));
        Game.Run(30, .1);
        Assert.Equal(1, PlatformTime.Now.Day);   // the answer "0" doesn't set the clock to 1970
        Assert.True(Within(20, () => PlatformTime.Now.Day == 2));
        Game.Run(60, .1);
        // After a good answer, another minute of game time brings no further request.
        Assert.Equal(2, server.Asked.Count);
        // The computer's clock jumps ahead by hours, as after sleep. That has to lead to a new
        // request, whose answer says the 3rd.
        PlatformTime.Computer = static () => DateTime.Parse("2030-05-01 18:00");
        Assert.True(Within(20, () => PlatformTime.Now.Day == 3));

        // Gives Beijing time as milliseconds since 1970 in UTC: 09:00 is counted from 08:00 on the
        // first day, which leaves 01:00 UTC.
        static string Tell(string time) => $"{(DateTime.Parse(time) - DateTime.UnixEpoch.AddHours(8)).TotalMilliseconds}";
    }
}
