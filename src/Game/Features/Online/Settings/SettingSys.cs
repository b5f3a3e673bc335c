/*
 * Builds the settings page and passes the player's choices on to the sound, the input and the
 * host. AddFunction sets the page up part by part, and each part reads the present state before it
 * attaches its listeners. A switch then stores its new value in the preferences and applies it at
 * once. What is shown is therefore taken from Preferences, AudioManager, RemoteSetControl and
 * UIStartSys, and the class holds no copy of its own in these methods.
 */
namespace Qelmarch.Game;

/// <summary>Page for sound, controls, player, records and links, and for quitting.</summary>
public sealed partial class SettingSys() : PageSys<SettingSys, UISettingPageView>("uisetting/uisettingpage")
{
    // Keys of the preferences. Music and effects are kept as "off", the others as "on".
    const string Music = "Music";
    const string Effects = "MusicEffect";
    /// <summary>
    /// Kept as 0 or 1, and a missing value counts as 0, so this starts switched off.
    /// </summary>
    const string Stick = "InputGan";
    /// <summary>
    /// Kept as a bool, unlike the numbers of the other three, so read and write it with a bool.
    /// </summary>
    const string Awake = "NeverSleepToggle";

    protected override void SysAwake()
    {
        base.SysAwake();
        // Hands the stored choice to the host here, because the switch on the page does so only
        // when it is flipped.
        KeepAwake();
    }

    protected override void AddFunction()
    {
        // Comes before AddLinks, which reads the links and HasFetched once as it runs.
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

    void AddSwitches()
    {
        // Stored the wrong way round, so that a missing value (0) means music is on. Switching it
        // off stores 1; the next time, 1 == 0 is false and the toggle shows off.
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
        AddVolume(View.MusicVolume, SoundGroup.Music);
        AddVolume(View.EffectsVolume, SoundGroup.Effects);
        Switch(View.InputToggle, Preferences.Player.Get(Stick, 0) != 0, on =>
        {
            Preferences.Player.Set(Stick, on ? 1 : 0);
            UIInputSys.Instance.UpdateUI();
        });
        // The value must be stored before KeepAwake is called, since that reads it back from the
        // preferences.
        Switch(View.NeverSleepToggle, Preferences.Player.Get(Awake, false), on =>
        {
            Preferences.Player.Set(Awake, on);
            KeepAwake();
        });
    }

    /// <summary>Lets the player set a volume in ten steps, and plays a sound at each.</summary>
    static void AddVolume(Slider slider, SoundGroup group)
    {
        const int Steps = 10;
        // An earlier handler is taken off first, or setting the range and value below could make
        // it store a volume and play a sound.
        slider.Changed = null;
        slider.Max = Steps;
        slider.Whole = true;
        // Turns the stored share into a step: 0.73 becomes 7, and moving the slider to 7 later
        // stores 0.7. Only a move writes the rounded value back.
        slider.Value = MathF.Round(AudioManager.GetVolume(group) * Steps);
        slider.Changed = value =>
        {
            AudioManager.SetVolume(group, value / Steps);
            // Played after SetVolume, so the player hears the tap with the new volume already set.
            AudioManager.Instance.PlaySound(Sounds.Tap);
        };
    }

    /// <param name="label">Shows the text `whenOn` or `whenOff`; null for a switch without texts.</param>
    void Switch(Toggle toggle, bool now, Action<bool> set, Label? label = null, int whenOn = 0, int whenOff = 0)
    {
        // Set before the listener below is attached, so merely showing the stored value doesn't
        // store it again or play a sound. Show has to be called by hand for the same reason.
        toggle.IsOn = now;
        Show(now);
        View.AddListeners(toggle, on =>
        {
            set(on);
            Show(on);
            AudioManager.Instance.PlaySound(Sounds.Tap);
        });

        // Without a label no text is looked up, so the default 0 of `whenOn` and `whenOff` is
        // never used as a text number.
        void Show(bool on) { if (label != null) label.Text = GameUtil.GetText(on ? whenOn : whenOff); }
    }

    /// <summary>Hides the buttons whose link isn't set.</summary>
    void AddLinks()
    {
        RemoteSetControl set = RemoteSetControl.Instance;
        Link(View.Game1_Button, set.FirstGameLink);
        Link(View.Game2_Button, set.SecondGameLink);
        // One link is enough to show the picture; the keys take its place only when both are
        // empty. An unset link must be an empty string, as null would throw here.
        bool hasGames = set.FirstGameLink.Length > 0 || set.SecondGameLink.Length > 0;
        View.AdImg_Image.Active = hasGames;
        View.Keys.Object.Active = !hasGames;
        View.RemoteRed.Active = RemoteBase.HasFetched;
        Link(View.ChatGroupBtn, set.ChatLink);
        Link(View.StorePageBtn, set.ForumLink);
        // An empty address is how Link is told to hide a button. With a CodeONSet of 20, a player
        // of level 19 gets "" and sees no button, while one of level 20 sees it if SponsorLink is
        // set and MoneyPlatform isn't 1.
        Link(View.Giftbtn, set.MoneyPlatform != 1 && AccountMag.Level >= set.CodeONSet ? set.SponsorLink : "");
    }

    void Link(Button button, string address)
    {
        View.AddListeners(button, Sounds.Tap, () => Device.Host.OpenLink(address));
        button.Object.Active = address.Length > 0;
    }

    void AddTerms()
    {
        View.AddListeners(View.YonghuXieyiBtn, Sounds.Tap, () => View.Open(View.YonghuPanel.Object));
        View.AddListeners(View.YinsibaohuBtn, Sounds.Tap, () => View.Open(View.YInsiPanel.Object));
        // The panels are buttons themselves, so a tap on an open one closes it.
        View.AddListeners(View.YonghuPanel, Sounds.Tap, () => View.Close(View.YonghuPanel.Object));
        View.AddListeners(View.YInsiPanel, Sounds.Tap, () => View.Close(View.YInsiPanel.Object));
        Tick(UIStartSys.HasAgreed);
        View.AddListeners(View.YonghuToggle, Agree);
        View.AddListeners(View.YinsiToggle, Agree);
    }

    /// <summary>Both ticks are one answer. If the player takes it back, the next start asks again.</summary>
    void Agree(bool on)
    {
        // Tick sets both toggles, which can call this again. As HasAgreed is stored before Tick,
        // such a call finds it equal to `on` and ends here; with the order reversed the calls
        // could go round in circles.
        if (UIStartSys.HasAgreed == on) return;   // the other tick follows
        AudioManager.Instance.PlaySound(Sounds.Tap);
        UIStartSys.HasAgreed = on;
        Tick(on);
    }

    void Tick(bool on)
    {
        View.YonghuToggle.IsOn = on;
        View.YinsiToggle.IsOn = on;
    }

    static void AskToQuit()
    {
        string saved = GameUtil.GetText(SaveTexts.AllIsSaved);
        // Only one state is named, and a refused save goes before a running upload. These two
        // texts bring their own line break, and the practice text below ends with one, so an empty
        // part leaves no blank line in the question.
        if (Account.IsSavingRefused) saved = $"\n{GameUtil.GetText(SaveTexts.DiskRefuses)}";
        else if (CloudSave.IsUploading) saved = $"\n{GameUtil.GetText(SaveTexts.UploadGoesOn)}";
        string practice = Account.IsPracticeIdle ? $"{GameUtil.GetText(SaveTexts.SeatIsEmpty)}\n" : "";
        ConfirmWinSys.OpenSys("", GameUtil.GetText(SaveTexts.AskToQuit, saved, practice),
            GameUtil.GetText(SaveTexts.Stay), GameUtil.GetText(SaveTexts.Leave), null, Device.Host.Quit);
    }

    /// <summary>Lets the screen stay on while the game runs, if the player wants that.</summary>
    static void KeepAwake() => Device.Host.KeepAwake = Preferences.Player.Get(Awake, false);
}
