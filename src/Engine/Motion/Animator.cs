namespace Qelmarch.Engine;

/// <summary>
/// Plays the movements of a figure on the first picture at or below its object. Figures of the world follow game time, those on pages real time.
/// </summary>
public sealed class Animator : Component
{
    public const float FadeSeconds = .1f;

    IClips? clips;
    IClip? clip;
    SpriteRenderer? figure;
    Image? image;
    /// <summary>Seconds that the present cross-fade takes; 0 for none.</summary>
    float fadeSeconds;
    /// <summary>Seconds since the clip began.</summary>
    float sinceBegin;
    /// <summary>True once a clip that doesn't loop has ended.</summary>
    bool isOver;
    int number;

    /// <summary>The movements of this figure.</summary>
    [Setting]
    public IClips? Clips
    {
        get => clips;
        set
        {
            if (Equals(clips, value)) return;
            clips = value;
            clip = null;
            Current = "";
            if (figure.Exists()) figure.Sprite = figure.Previous = null;   // the old figure must not stand in for the new one
        }
    }

    /// <summary>Movement that is played whenever the component becomes active; empty for none.</summary>
    [Setting] public string First = "";
    /// <summary>Factor for the speed; 0 freezes the figure.</summary>
    [Setting] public float Speed = 1;
    /// <summary>Names of the clips that can be played by <see cref="Number"/>.</summary>
    [Setting] public IReadOnlyDictionary<int, string>? Numbered;

    /// <summary>The clip that plays or was played last.</summary>
    public string Current { get; private set; } = "";
    /// <summary>Length of the current clip.</summary>
    public float Seconds => Clips.SecondsOf(Current);
    /// <summary>Seconds of the current clip that have been played.</summary>
    public float Time { get; set; }

    /// <summary>Setting it plays the clip with this number at once, without a cross-fade.</summary>
    public int Number
    {
        get => number;
        set
        {
            number = value;
            if (Numbered?.GetValueOrDefault(value) is { } name) Play(name);
        }
    }

    /// <summary>Fired when a clip that doesn't loop ends.</summary>
    public event Action<string>? Ended;

    /// <summary>Plays a clip from its beginning. False when the figure doesn't have it: then nothing changes.</summary>
    public bool Play(string name, float fade = 0)
    {
        if (Clips?.Find(name) is not { } found) return false;
        clip = found;
        Current = name;
        Time = 0;
        isOver = false;
        FindPicture();
        if (figure != null) figure.Previous = fade > 0 ? figure.Sprite : null;
        fadeSeconds = fade;
        sinceBegin = 0;
        Show();
        return true;
    }

    public bool CrossFade(string name, float seconds = FadeSeconds) => Play(name, seconds);

    protected internal override void OnEnabled()
    {
        if (First != "") Play(First);
    }

    // Clips may be set only after the component was added.
    protected internal override void OnStart()
    {
        if (Current == "") OnEnabled();
    }

    protected internal override void OnUpdate()
    {
        if (clip == null) return;
        float step = image != null ? Clock.RealStep : Clock.Step;
        sinceBegin += step;
        bool wasOver = isOver;
        if (!isOver) Advance(clip, step * Speed);
        Show();
        if (isOver && !wasOver) Ended?.Invoke(Current);
    }

    void Advance(IClip playing, float seconds)
    {
        Time += seconds;
        if (Time < playing.Seconds) return;
        isOver = !playing.Loops;
        Time = isOver || playing.Seconds <= 0 ? playing.Seconds : Time % playing.Seconds;
    }

    void Show()
    {
        if (figure is { IsNear: false }) return;
        Sprite? sprite = clip!.At(Time);
        if (figure != null)
        {
            // The figure would vanish if the old picture went before the new one is painted.
            if (sprite?.Picture.Image != null || figure.Sprite?.Picture.Image == null) figure.Sprite = sprite;
            figure.FadeShare = fadeSeconds > 0 ? Math.Min(1, sinceBegin / fadeSeconds) : 1;
            if (figure.FadeShare == 1) figure.Previous = null;
        }
        else image?.Play(sprite);
    }

    void FindPicture()
    {
        if (figure.Exists() || image.Exists()) return;
        figure = Object.GetBelow<SpriteRenderer>();
        image = figure == null ? Object.GetBelow<Image>() : null;
    }
}
