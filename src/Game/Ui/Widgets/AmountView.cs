namespace Qelmarch.Game;

/// <summary>A slider and buttons to choose a number: <c>&lt;amount/&gt;</c>.</summary>
public sealed class AmountView : BaseUIView
{
    [Bind] public readonly Slider Slider = null!;
    [Bind] public readonly Button AddBtn_Button = null!, SubBtn_Button = null!;

    public void Show(uint value, uint most, Action<uint> changed)
    {
        Slider.Changed = null;
        (Slider.Max, Slider.Value) = (most, value);
        Slider.Changed = now => changed((uint)now);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AddBtn_Button.Clicked += () => Slider.Value++;
        SubBtn_Button.Clicked += () => Slider.Value--;
    }
}
