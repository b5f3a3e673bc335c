namespace Qelmarch.Game;

/// <summary>Sounds of controls and opening pages, the same everywhere.</summary>
static class TouchSounds
{
    /// <summary>Sounds that are played often have this many variants, with ids in a row.</summary>
    const int Variants = 3;
    /// <summary>Shortest time in seconds between two ticks of a slider.</summary>
    const double TickSeconds = .06;
    static readonly Random Choice = new(1);
    static double lastTick;

    public static void Begin()
    {
        Control.Operated = static control => Play(Of(control));
        CGameRoot.overStateEnterCallback += static page => Play(Opening(page));
    }

    /// <summary>Sound of a button: a softer one in place of Tap for buttons with the pictures "second" and "plain".</summary>
    public static uint On(Button button, uint sound) =>
        sound == Sounds.Tap && button.Object.Get<Image>()?.Sprite?.Name is "second" or "plain" ? Sounds.TapSecond : sound;

    static uint Of(Control control) => control switch
    {
        Toggle toggle when toggle.Object.GetAbove<ToggleGroup>() != null => Sounds.Tab,
        Toggle toggle => toggle.IsOn ? Sounds.SwitchedOn : Sounds.SwitchedOff,
        Slider => Tick(),
        InputField => OneOf(Sounds.Letter),
        _ => 0,
    };

    static uint Opening(SystemEnum page) => page switch
    {
        SystemEnum.ConfirmWin => Sounds.Question,
        SystemEnum.Task or SystemEnum.WorldMap or SystemEnum.Gong or SystemEnum.HeroDetail or SystemEnum.SkillInfo or SystemEnum.Notice => OneOf(Sounds.Leaf),
        SystemEnum.Pub => Sounds.Drink,
        SystemEnum.Gamble => Sounds.DiceShaken,
        SystemEnum.Enroll => Sounds.CardDealt,
        // Pages that open by themselves or have sounds of their own.
        SystemEnum.UIInput or SystemEnum.MainBG or SystemEnum.Economic or SystemEnum.Station or SystemEnum.MessageTip
            or SystemEnum.Progress or SystemEnum.LoadMask
            or SystemEnum.MaskTransfer or SystemEnum.AdMaskTransfer or SystemEnum.Loading or SystemEnum.PageTurn or SystemEnum.Common or SystemEnum.Guide
            or SystemEnum.Story or SystemEnum.BattleResult => 0,
        _ => Sounds.PageOpens,
    };

    static uint Tick()
    {
        if (Math.Abs(Clock.SinceStart - lastTick) < TickSeconds) return 0;
        lastTick = Clock.SinceStart;
        return OneOf(Sounds.Tick);
    }

    static uint OneOf(uint first) => first + (uint)Choice.Next(Variants);

    static void Play(uint sound) { if (sound != 0) AudioManager.Instance.PlaySound(sound); }
}
