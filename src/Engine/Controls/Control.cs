using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>
/// Something to be used with the pointer. It lights up below the pointer, shrinks a little when pressed, and is grey when it can't be used. Place and
/// colours of its object stay as they are.
/// </summary>
public abstract class Control : Component, IPressHandler, IHoverHandler
{
    /// <summary>Factor for the size while pressed.</summary>
    const float PressedSize = .95f;
    /// <summary>Factor for the brightness while pressed.</summary>
    const float PressedLight = .9f;
    /// <summary>Factor for the brightness below the pointer.</summary>
    const float HoverLight = 1.1f;
    /// <summary>Share by which a control shrinks or lights up in a second: 14 takes a fourteenth of a second.</summary>
    const float ReactionSpeed = 14;

    Label? words;
    bool pressed, hovered;
    /// <summary>How far the control has shrunk, from 0 to 1 when pressed.</summary>
    float pressShare;
    /// <summary>How far the control has lit up, from 0 to 1 below the pointer.</summary>
    float hoverShare;

    [Setting] public bool Interactable = true;
    /// <summary>Pictures while the control is pressed, and while it can't be used. Null: the usual picture changes its light.</summary>
    [Setting] public Sprite? PressedSprite, DisabledSprite;
    /// <summary>Colour of the label "Text" while the control can't be used.</summary>
    [Setting] public SKColor DisabledColour;
    /// <summary>False when the control doesn't change below the pointer or when pressed. For wide bars and whole pages.</summary>
    [Setting] public bool Reacts = true;

    /// <summary>Called when the player switches, drags or types something, not when the program does.</summary>
    public static Action<Control>? Operated { get; set; }

    /// <summary>Text of the label "Text".</summary>
    public string Words { set { if (words != null) words.Text = value; } }

    /// <summary>Picture for the current state; null for the usual one.</summary>
    protected virtual Sprite? StateSprite
    {
        get
        {
            if (!Interactable) return DisabledSprite;
            return pressed ? PressedSprite : null;
        }
    }

    /// <summary>Colour of the label "Text" for the current state; transparent for the usual one.</summary>
    protected virtual SKColor StateColour => Interactable ? default : DisabledColour;

    public virtual void OnPress(in PointerEvent pointer) => pressed = Interactable;
    public virtual void OnRelease(in PointerEvent pointer) => pressed = false;
    public void OnEnter() => hovered = true;
    public void OnExit() => hovered = false;

    /// <summary>True when the control is grey while it can't be used.</summary>
    protected virtual bool ShowsDisabled => true;

    protected internal override void OnCreated()
    {
        Object.UseRect();
        // Without a picture of its own it needs an area that takes taps.
        if (Object.Graphic == null && Interactable) Object.Add<TapArea>();
        words = Object.Find("Text")?.Get<Label>();
    }

    protected internal override void OnUpdate()
    {
        float step = Clock.RealStep * ReactionSpeed;
        pressShare = Towards(pressShare, pressed && Reacts ? 1 : 0, step);
        hoverShare = Towards(hoverShare, hovered && Interactable && Reacts ? 1 : 0, step);
        if (hovered) PressedSprite?.Picture.Want();
        if (Object.Graphic is Image image) image.Override = StateSprite;
        if (words != null) words.Override = StateColour;

        static float Towards(float from, float to, float step) => from < to ? Math.Min(to, from + step) : Math.Max(to, from - step);
    }

    protected internal override void OnDisabled()
    {
        pressed = hovered = false;
        pressShare = hoverShare = 0;
    }

    /// <summary>Has everything below the control drawn smaller, lighter or grey, as its state asks.</summary>
    internal void LayOver(Pen pen)
    {
        if (!Interactable && ShowsDisabled && DisabledSprite == null && pen.Tone == Tone.Colour) pen.Tone = Tone.Grey;
        if (pressShare == 0 && hoverShare == 0) return;
        pen.Light *= 1 + hoverShare * (HoverLight - 1);
        if (PressedSprite == null) pen.Light *= 1 + pressShare * (PressedLight - 1);
        if (pressShare == 0 || Object.Rect is not { } rect) return;
        Vector2 middle = Object.ToWorld((rect.Low + rect.High) / 2);
        pen.View = Matrix3x2.CreateScale(1 + pressShare * (PressedSize - 1), middle) * pen.View;
    }
}
