namespace Qelmarch.Engine;

/// <summary>
/// Plays the movements of a figure on the first picture at or below its object: in game time, or, as a part of a page, in real
/// time, since pages live while the game stands still.
/// </summary>
public sealed class Animator : Component
{
    public const float FadeSeconds = .1f;

    IClips? clips;
    IClip? clip;
    SpriteRenderer? figure;
    Image? image;
    float faded, fade;
    bool over;
    int number;

    /// <summary>The movements of this figure.</summary>
    [Setting]
    public IClips? Clips
    {
        get => clips;
        set
        {
            if (Equals(clips, value)) return;
            (clips, clip, Current) = (value, null, "");
            if (figure.Exists()) (figure.Sprite, figure.Former) = (null, null);   // the old figure must not stand in for the new one
        }
    }

    /// <summary>Played whenever it comes to life.</summary>
    [Setting] public string First = "";
    /// <summary>0 freezes the figure.</summary>
    [Setting] public float Speed = 1;
    /// <summary>The clips that a <see cref="Number"/> stands for.</summary>
    [Setting] public IReadOnlyDictionary<int, string>? Numbered;

    /// <summary>The clip that plays, or has played last.</summary>
    public string Current { get; private set; } = "";
    /// <summary>Length of the current clip.</summary>
    public float Seconds => Clips.SecondsOf(Current);
    public float Time { get; set; }

    /// <summary>Goes over to the clip with this number at once, without a cross-fade.</summary>
    public int Number
    {
        get => number;
        set
        {
            number = value;
            if (Numbered?.GetValueOrDefault(value) is { } name) Play(name);
        }
    }

    /// <summary>A clip that doesn't loop has come to its end.</summary>
    public event Action<string>? Ended;

    /// <summary>Starts a clip from its beginning; false, and nothing changes, when the figure doesn't have it.</summary>
    public bool Play(string name, float fade = 0)
    {
        if (Clips?.Find(name) is not { } found) return false;
        (clip, Current, Time, over) = (found, name, 0, false);
        FindPicture();
        if (figure != null) figure.Former = fade > 0 ? figure.Sprite : null;
        (this.fade, faded) = (fade, 0);
        Show();
        return true;
    }

    public bool CrossFade(string name, float seconds = FadeSeconds) => Play(name, seconds);

    protected internal override void OnEnabled()
    {
        if (First != "") Play(First);
    }

    // Whoever adds it may name its clips only afterwards.
    protected internal override void OnStart()
    {
        if (Current == "") OnEnabled();
    }

    protected internal override void OnUpdate()
    {
        if (clip == null) return;
        float step = image != null ? Clock.RealStep : Clock.Step;
        faded += step;
        bool ends = false;
        if (!over)
        {
            Time += step * Speed;
            if (Time >= clip.Seconds)
            {
                over = ends = !clip.Loops;
                Time = over || clip.Seconds <= 0 ? clip.Seconds : Time % clip.Seconds;
            }
        }
        Show();
        if (ends) Ended?.Invoke(Current);
    }

    void Show()
    {
        if (figure is { IsNear: false }) return;
        Sprite? sprite = clip!.At(Time);
        if (figure != null)
        {
            // It would vanish if it didn't stay as it is until the next picture is painted.
            if (sprite?.Picture.Image != null || figure.Sprite?.Picture.Image == null) figure.Sprite = sprite;
            figure.Changed = fade > 0 ? Math.Min(1, faded / fade) : 1;
            if (figure.Changed == 1) figure.Former = null;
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
