using SkiaSharp;

namespace Qelmarch.Engine;

/// <summary>On or off. Below a <see cref="ToggleGroup"/> only one is on at a time.</summary>
public sealed class Toggle : Control, IClickHandler
{
    bool isOn;

    /// <summary>Called when the value changes, by the player or by code. Take all listeners off with null.</summary>
    public Action<bool>? Changed;

    /// <summary>Shown only while the toggle is on.</summary>
    [Setting] public SceneObject? Mark;
    /// <summary>Picture while the toggle is on.</summary>
    [Setting] public Sprite? OnSprite;
    /// <summary>Colour of the label "Text" while the toggle is on.</summary>
    [Setting] public SKColor OnColour;

    [Setting]
    public bool IsOn
    {
        get => isOn;
        set
        {
            if (isOn == value) return;
            ToggleGroup? group = Object?.GetAbove<ToggleGroup>();
            if (!value && group is { AllowNone: false } && !group.HasOnBeside(this)) return;
            isOn = value;
            if (Mark.Exists()) Mark.Active = value;
            if (value) group?.SwitchOffAllBut(this);
            Changed?.Invoke(value);
        }
    }

    protected override Sprite? StateSprite => base.StateSprite ?? (isOn ? OnSprite : null);
    protected override SKColor StateColour => Interactable && isOn ? OnColour : base.StateColour;

    public void OnClick(in PointerEvent pointer)
    {
        if (pointer.Button != 0 || !Interactable) return;
        bool was = isOn;
        IsOn = !isOn;
        if (isOn != was) Operated?.Invoke(this);
    }

    protected internal override void OnCreated()
    {
        base.OnCreated();
        Mark ??= Object.Find("Mark");
        if (Mark != null) Mark.Active = isOn;
    }
}

/// <summary>At most one of the toggles below it is on.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>True when the toggle that is on can be switched off.</summary>
    [Setting] public bool AllowNone;

    internal void SwitchOffAllBut(Toggle chosen)
    {
        foreach (Toggle toggle in AllBut(chosen)) toggle.IsOn = false;
    }

    /// <summary>True when another toggle of the group is on.</summary>
    internal bool HasOnBeside(Toggle toggle) => AllBut(toggle).Any(other => other.IsOn);

    IEnumerable<Toggle> AllBut(Toggle excepted) =>
        Object.AllBelow<Toggle>().Where(toggle => toggle != excepted && toggle.Object.GetAbove<ToggleGroup>() == this);
}
