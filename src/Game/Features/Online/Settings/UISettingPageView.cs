/*
 * Holds the controls of the settings page and turns each text of the records into a row.
 * SettingSys reads the fields of UISettingPageView and attaches the listeners; the view itself has
 * no logic. The fields are null until they are bound, so nothing may use them before that.
 * RecordLineCell decides from the text alone whether a row is a plain line or a divider.
 */
using System.Text.RegularExpressions;

namespace Qelmarch.Game;

public sealed class UISettingPageView : BaseUIView
{
    [Bind("MainTweener/Header/Close_Button")] public readonly Button Close_Button = null!;

    [Bind] public readonly Toggle Music_Button = null!, MusicEffect_Button = null!, InputToggle = null!, NeverSleepToggle = null!;
    [Bind] public readonly Label Music_Text = null!, MusicEffect_Text = null!, Keys = null!;
    [Bind] public readonly Slider MusicVolume = null!, EffectsVolume = null!;
    [Bind] public readonly SceneObject AdImg_Image = null!, RemoteRed = null!;
    [Bind] public readonly Button Game1_Button = null!, Game2_Button = null!, Quit_Button = null!;

    [Bind] public readonly Button ItemBookbtn = null!, WelfareBtn = null!, ChatGroupBtn = null!, StorePageBtn = null!, Giftbtn = null!, Bugbtn = null!;
    [Bind] public readonly Label PlayerID = null!, DeviceID = null!, RegisteData = null!, OnlineData = null!;
    [Bind] public readonly Label TodayAd = null!, Version = null!, LastBackup = null!;
    [Bind] public readonly Button LastBackup_Button = null!, BackUpNow_Button = null!, CopyNow_Button = null!;

    [Bind] public readonly SceneObject LocalPanel = null!, LoginPanel = null!, SessionPanel = null!, ProcessPanel = null!;
    [Bind] public readonly Button LoginBtn_Button = null!, BeifenBtn_Button = null!, BackupBtn_Button = null!, LogOut_Button = null!;
    [Bind] public readonly Label Account_Text = null!, BuffDesc_Text = null!, Notice_Text = null!;

    [Bind] public readonly SceneObject RecordGetPanel = null!, NoRecords = null!;
    [Bind] public readonly Button CloseCode_Image = null!, SearchBtn = null!;
    [Bind] public readonly InputField SearchInput = null!;
    [Bind("RecordGetPanel/Records/Ribbon/Title_Text")] public readonly Label Title_RecordTxt = null!;
    [Bind] public readonly ScrollViewLooper RecordContentScroll = null!;

    /// <summary>
    /// The two panels are declared as buttons because a tap on them has to close them.
    /// </summary>
    [Bind] public readonly Button YonghuXieyiBtn = null!, YinsibaohuBtn = null!, YonghuPanel = null!, YInsiPanel = null!;
    [Bind] public readonly Toggle YonghuToggle = null!, YinsiToggle = null!;
}

/// <summary>A line of the records.</summary>
public sealed class RecordLineView : BaseUIView
{
    [Bind] public readonly Label Text = null!;
    [Bind] public readonly Image Rule = null!;
}

public sealed partial class RecordLineCell : BaseUIViewCell<RecordLineView, string>
{
    /// <summary>
    /// Sets the rule, the text and the alignment in both cases, so a cell that is filled again
    /// keeps nothing of its former row.
    /// </summary>
    protected override void Fill(RecordLineView view, string text)
    {
        // Nine or more of one character are cut out, and any cut makes the row a divider.
        // "--------- Day 2 ---------" leaves " Day 2 ", centred with the rule; nine # alone leave
        // an empty text with the rule; eight hyphens stay as they are, on the left.
        string words = Marks().Replace(text, "");
        bool isRule = words != text;
        view.Rule.Object.Active = isRule;
        view.Text.Text = words;
        view.Text.Align = isRule ? Align.Centre : Align.Left;
    }

    /// <summary>Rows of these characters divide two days. The page draws a line in their place.</summary>
    [GeneratedRegex("#{9,}|-{9,}")]
    private static partial Regex Marks();
}
