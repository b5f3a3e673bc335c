/*
 * Drives the settings page through its own buttons and toggles and checks what reaches the
 * preferences, the disk and the device. xUnit makes a new instance for each test, so the
 * constructor begins a game and opens the page anew each time. Tests that need the page to read
 * its state again close the overlap state, let the game run for a second, and open it once more.
 */
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests.Features.Online;

public sealed class SettingTests : AccountFixture
{
    /// <summary>
    /// Fetched once and still read after the page was closed and opened again, so these tests rely
    /// on the view object being reused.
    /// </summary>
    readonly UISettingPageView page;

    public SettingTests()
    {
        Game.Begin();
        CGameRoot.OverlapState(SystemEnum.Setting);
        page = UIManager.Instance.uiRoot.GetBelow<UISettingPageView>()!;
    }

    [Fact]
    public void Switches_work_at_once_and_are_saved()
    {
        Assert.Equal((true, true, false, false), (page.Music_Button.IsOn, page.MusicEffect_Button.IsOn, page.InputToggle.IsOn, page.NeverSleepToggle.IsOn));
        // Flipping all four turns the asserted start (true, true, false, false) into (false,
        // false, true, true), which the reopened page must show.
        foreach (Toggle toggle in (Toggle[])[page.Music_Button, page.MusicEffect_Button, page.InputToggle, page.NeverSleepToggle]) toggle.IsOn = !toggle.IsOn;
        Preferences kept = Preferences.Player;
        // The defaults 0 and false differ from the expected values, so a key that was never
        // written fails here. For the two sounds 1 is stored when the toggle is off, for the input
        // when it is on.
        Assert.Equal((1, 1, 1, true), (kept.Get("Music", 0), kept.Get("MusicEffect", 0), kept.Get("InputGan", 0), kept.Get("NeverSleepToggle", false)));
        Assert.Equal((GameUtil.GetText(10038), true), (page.Music_Text.Text, Game.Device.KeepsAwake));

        CGameRoot.CloseOverlapState(SystemEnum.Setting);
        Game.Run(1);
        CGameRoot.OverlapState(SystemEnum.Setting);
        Assert.Equal((false, false, true, true), (page.Music_Button.IsOn, page.MusicEffect_Button.IsOn, page.InputToggle.IsOn, page.NeverSleepToggle.IsOn));
    }

    [Fact]
    public void Item_log_can_be_searched_by_name()
    {
        Account.RecordItemsAction(ItemLogIds.Smelted, 46440, 1);
        page.ItemBookbtn.Clicked!();
        // One line names the day and one the record. The search without a hit below leaves just
        // the first.
        Assert.Equal(2, Lines().Length);
        page.SearchInput.Text = "没有这样的东西";
        page.SearchBtn.Clicked!();
        Assert.Single(Lines());   // the day is still named
        page.WelfareBtn.Clicked!();
        Assert.True(page.NoRecords.Active);

        Account.RecordItemsAction(ItemLogIds.InvitedForDiamonds, Enumerable.Repeat(new RewardEntry(60002, 888), 20));
        page.ItemBookbtn.Clicked!();
        // Twenty rewards in one record make a long text, and each label must still be no wider
        // than its own rectangle.
        Assert.All(page.RecordContentScroll.Object.AllBelow<Label>(), line => Assert.InRange(line.Measure().X, 0, line.Object.Rect!.Size.X));

        // Cells without a data object show nothing at the moment and would spoil the counts.
        string[] Lines() => [.. page.RecordContentScroll.Object.AllBelow<RecordLineCell>().Where(cell => cell.dataObject != null)
            .Select(cell => $"{cell.dataObject}")];
    }

    [Fact]
    public void Backup_is_made_on_demand_and_its_time_is_shown_while_it_exists()
    {
        Assert.Contains("尚未备份", page.LastBackup.Text);
        page.BackUpNow_Button.Clicked!();
        Assert.True(Game.RunUntil(() => page.LastBackup.Text.Contains("2030-05-01")));

        Device.TellQuitting();   // writes all files
        foreach (string file in Account.Disk!.List(SavePaths.Backups)) Account.Disk.Delete(file);
        RemoteSetControl.Instance.OpenFileBackup = false;
        CGameRoot.CloseOverlapState(SystemEnum.Setting);
        Game.Run(1);
        CGameRoot.OverlapState(SystemEnum.Setting);
        Assert.Contains("尚未备份", page.LastBackup.Text);
        Assert.False(page.BackUpNow_Button.Interactable);   // it would do nothing
    }

    [Fact]
    public void Links_without_an_address_are_hidden_and_quitting_asks_first()
    {
        Button[] links = [page.Game1_Button, page.Game2_Button, page.ChatGroupBtn, page.StorePageBtn, page.Giftbtn];
        // The predicate must fail for all five, so a single visible link breaks the test.
        Assert.DoesNotContain(links, link => link.Object.IsActive);
        page.Quit_Button.Clicked!();
        Assert.Equal(0, Game.Device.Quits);
        ConfirmWinSys.Instance.Answer(yes: true);
        Assert.Equal(1, Game.Device.Quits);
    }

    [Fact]
    public void Question_before_quitting_says_when_the_disk_refuses_saves()
    {
        var disk = (MemoryDisk)Account.Disk!;
        Assert.Contains("存档都记好了", Question());
        disk.StepsLeft = 0;
        Account.AddMoney(ECoinType.Gold, 5);
        // Each poll clicks Quit again, because the question has to be asked anew to tell the
        // present state of the disk.
        Assert.True(Game.RunUntil(() => Question().Contains("存档写不进磁盘")));

        // The test changes nothing in the account after this, so the text can only turn back if
        // the refused save is tried again.
        disk.StepsLeft = int.MaxValue;
        Assert.True(Game.RunUntil(() => Question().Contains("存档都记好了")));

        string Question()
        {
            page.Quit_Button.Clicked!();
            return ConfirmWinSys.Instance.Content;
        }
    }
}
