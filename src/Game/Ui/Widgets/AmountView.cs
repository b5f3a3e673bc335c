namespace Qelmarch.Game;

/// <summary>A slider and buttons to choose a number: <c>&lt;amount/&gt;</c>.</summary>
public sealed class AmountView : BaseUIView
{
    [Bind] public readonly Slider Slider = null!;
    [Bind] public readonly Button AddBtn_Button = null!, SubBtn_Button = null!;

    /// <summary>Text that tells why no number above 0 can be chosen; 0 for none.</summary>
    internal int EmptyText { get; set; }

    public void Show(uint value, uint most, Action<uint> changed)
    {
        Slider.Changed = null;
        Slider.Max = most;
        Slider.Value = value;
        Slider.Changed = now => changed((uint)now);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        AddBtn_Button.Clicked += () =>
        {
            if (Slider.Max == 0 && EmptyText != 0) MessageTipSys.ShowMessage(EmptyText);
            if (Slider.Value < Slider.Max) Slider.Value++;   // otherwise the next number would show when `Max` rises
        };
        SubBtn_Button.Clicked += () => Slider.Value--;
    }
}
