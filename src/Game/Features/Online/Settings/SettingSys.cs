namespace Qelmarch.Game;

/// <summary>Page for sound, controls, player, records and links, and for quitting.</summary>
public sealed partial class SettingSys() : PageSys<SettingSys, UISettingPageView>("uisetting/uisettingpage")
{
    const string Music = "Music", Effects = "MusicEffect", Stick = "InputGan", Awake = "NeverSleepToggle";

    protected override void SysAwake()
    {
        base.SysAwake();
        SetNerverSleep();
    }

    protected override void AddFunction()
    {
        RemoteBase.GetRemote();
        View.AddListeners(View.Close_Button, Sounds.Close, Close);
        View.AddListeners(View.Quit_Button, Sounds.Tap, AskToQuit);
        AddSwitches();
        AddLinks();
        AddTerms();
        AddRecords();
        AddBackup();
        AddCloud();
        RefreshPage();
    }

    /// <summary>Music and effects are saved as "off", the switches show "on".</summary>
    void AddSwitches()
    {
        Switch(View.Music_Button, Preferences.Player.Get(Music, 0) == 0, on =>
        {
            Preferences.Player.Set(Music, on ? 0 : 1);
            AudioManager.Instance.TurnOnBgAudio(on);
        }, View.Music_Text, Words.MusicOn, Words.MusicOff);
        Switch(View.MusicEffect_Button, Preferences.Player.Get(Effects, 0) == 0, on =>
        {
            Preferences.Player.Set(Effects, on ? 0 : 1);
            AudioManager.Instance.TurnOnAudio(on);
        }, View.MusicEffect_Text, Words.EffectsOn, Words.EffectsOff);
        Choose(View.MusicVolume, SoundGroup.Music);
        Choose(View.EffectsVolume, SoundGroup.Effects);
        Switch(View.InputToggle, Preferences.Player.Get(Stick, 0) != 0, on =>
        {
            Preferences.Player.Set(Stick, on ? 1 : 0);
            UIInputSys.Instance.UpdateUI();
        });
        Switch(View.NeverSleepToggle, Preferences.Player.Get(Awake, false), on =>
        {
            Preferences.Player.Set(Awake, on);
            SetNerverSleep();
        });
    }

    /// <summary>Sets a volume in ten steps, and plays a sound at each.</summary>
    static void Choose(Slider slider, SoundGroup group)
    {
        const int Steps = 10;
        slider.Changed = null;
        (slider.Max, slider.Whole, slider.Value) = (Steps, true, MathF.Round(AudioManager.GetVolume(group) * Steps));
        slider.Changed = value =>
        {
            AudioManager.SetVolume(group, value / Steps);
            AudioManager.Instance.PlaySound(Sounds.Tap);
        };
    }

    void Switch(Toggle toggle, bool now, Action<bool> set, Label? label = null, int whenOn = 0, int whenOff = 0)
    {
        toggle.IsOn = now;
        Show(now);
        View.AddListeners(toggle, on =>
        {
            set(on);
            Show(on);
            AudioManager.Instance.PlaySound(Sounds.Tap);
        });

        void Show(bool on) { if (label != null) label.Text = GameUtil.GetText(on ? whenOn : whenOff); }
    }

    /// <summary>Hides the buttons whose link isn't set.</summary>
    void AddLinks()
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        bool shops = Link(View.Game1_Button, set.FirstGameLink) | Link(View.Game2_Button, set.SecondGameLink);
        (View.AdImg_Image.Active, View.Keys.Object.Active) = (shops, !shops);
        View.RemoteRed.Active = RemoteBase.HasFetched;
        Link(View.ChatGroupBtn, set.ChatLink);
        Link(View.StorePageBtn, set.ForumLink);
        Link(View.Giftbtn, set.MoneyPlatform != 1 && AccountMag.Level >= set.CodeONSet ? set.SponsorLink : "");
    }

    bool Link(Button button, string address)
    {
        View.AddListeners(button, Sounds.Tap, () => Device.Host.OpenLink(address));
        return button.Object.Active = address.Length > 0;
    }

    void AddTerms()
    {
        View.AddListeners(View.YonghuXieyiBtn, Sounds.Tap, () => View.Open(View.YonghuPanel.Object));
        View.AddListeners(View.YinsibaohuBtn, Sounds.Tap, () => View.Open(View.YInsiPanel.Object));
        View.AddListeners(View.YonghuPanel, Sounds.Close, () => View.Close(View.YonghuPanel.Object));
        View.AddListeners(View.YInsiPanel, Sounds.Close, () => View.Close(View.YInsiPanel.Object));
        foreach (Toggle tick in (Toggle[])[View.YonghuToggle, View.YinsiToggle])
        {
            tick.IsOn = UIStartSys.HasAgreed;
            View.AddListeners(tick, Agree);
        }
    }

    /// <summary>Both ticks are one answer. If the player takes it back, the next start asks again.</summary>
    void Agree(bool on)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        UIStartSys.HasAgreed = View.YonghuToggle.IsOn = View.YinsiToggle.IsOn = on;
    }

    static void AskToQuit()
    {
        string state = CloudSave.IsUploading ? $"\n{GameUtil.GetText(SaveTexts.UploadGoesOn)}" : GameUtil.GetText(SaveTexts.AllIsSaved);
        string seat = Account.IsPracticeIdle ? $"{GameUtil.GetText(SaveTexts.SeatIsEmpty)}\n" : "";
        ConfirmWinSys.OpenSys("", GameUtil.GetText(SaveTexts.AskToQuit, state, seat),
            GameUtil.GetText(SaveTexts.Stay), GameUtil.GetText(SaveTexts.Leave), null, Device.Host.Quit);
    }

    static void SetNerverSleep() => Device.Host.KeepAwake = Preferences.Player.Get(Awake, false);
}
