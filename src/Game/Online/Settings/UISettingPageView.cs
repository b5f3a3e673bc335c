/*
 * Holds the bound parts of the settings page, and the cell that draws one line of its records.
 * SettingSys reads them through View: it attaches the listeners, switches the panels and writes
 * the labels, so nothing here decides what is seen.
 */
namespace Qelmarch.Game;

/// <summary>How it sounds and feels, who I am, and where my save lies.</summary>
public sealed class UISettingPageView : BaseUIView
{
    [Bind] public readonly SceneObject Close_Button = null!;

    [Bind] public readonly Toggle Music_Button = null!, MusicEffect_Button = null!, InputToggle = null!, NeverSleepToggle = null!;
    [Bind] public readonly Label Music_Text = null!, MusicEffect_Text = null!;
    [Bind] public readonly SceneObject Game1_Button = null!, Game2_Button = null!, RemoteRed = null!;
    [Bind] public readonly SceneObject EnterPanel = null!, YonghuXieyiBtn = null!, YinsibaohuBtn = null!;

    [Bind] public readonly SceneObject ChatGroupBtn = null!, StorePageBtn = null!, Giftbtn = null!;
    /// <summary>
    /// Bugbtn hands a save over for repair or fetches it back; it shows only while CNetFtp is
    /// configured.
    /// </summary>
    [Bind] public readonly SceneObject Bugbtn = null!, WelfareBtn = null!, ItemBookbtn = null!;
    [Bind("MainTweener/RightContent/TopMent/Giftbtn/Red")] public readonly SceneObject Red = null!;
    [Bind] public readonly Label PlayerID = null!, DeviceID = null!, RegisteData = null!, OnlineData = null!;
    [Bind] public readonly Label TodayAd = null!, Version = null!, LastBackup = null!;

    /// <summary>
    /// LoginPanel shows only when a save server is configured and no account is known yet.
    /// </summary>
    [Bind] public readonly SceneObject Recharge_Button = null!, LoginPanel = null!, LoginBtn_Button = null!, RegisterBtn_Button = null!;
    /// <summary>
    /// SessionPanel takes the place of LoginPanel once there is an account. BeifenBtn_Button
    /// uploads the save, BackupBtn_Button downloads it: mixing them up would overwrite the wrong
    /// copy.
    /// </summary>
    [Bind] public readonly SceneObject SessionPanel = null!, BeifenBtn_Button = null!, BackupBtn_Button = null!;
    [Bind] public readonly Label Account_Text = null!, BuffDesc_Text = null!;

    [Bind] public readonly SceneObject GiftPanel = null!, CloseGiftBtn_Image = null!;
    [Bind] public readonly SceneObject RecordGetPanel = null!, CloseCode_Image = null!, SearchBtn = null!;
    [Bind] public readonly InputField SearchInput = null!;
    /// <summary>
    /// The path is needed because the scene calls this label Title_Text, unlike the field.
    /// </summary>
    [Bind("RecordGetPanel/Records/Ribbon/Title_Text")] public readonly Label Title_RecordTxt = null!;
    [Bind] public readonly ScrollViewLooper RecordContentScroll = null!;

    [Bind] public readonly SceneObject YonghuPanel = null!, YInsiPanel = null!;
    [Bind] public readonly Toggle YonghuToggle = null!, YinsiToggle = null!;

    [Bind] public readonly SceneObject AccountPanel = null!, AccountCloseBtn_Image = null!, TopLoginBtn_Button = null!;
    [Bind] public readonly SceneObject TopRegisterBtn_Button = null!, ProcessPanel = null!;
    [Bind] public readonly InputField AccountInputField = null!, PwdInputField = null!;
    /// <summary>
    /// CloudSave.ShowDoing gets this label together with ProcessPanel at each UpdateCloud.
    /// </summary>
    [Bind] public readonly Label Notice_Text = null!;
}

/// <summary>A line of the records.</summary>
public sealed class RecordLineCell : BaseUIViewCell<Label, string>
{
    /// <summary>
    /// Replaces the whole text, so a label filled again keeps nothing of its earlier line.
    /// </summary>
    protected override void Fill(Label line, string text) => line.Text = text;
}
