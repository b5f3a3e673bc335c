namespace Qelmarch.Game;

/// <summary>A cell that fills the view on its own object with one element of the list.</summary>
public abstract class BaseUIViewCell<TView, TData> : ScrollViewCell where TView : Component where TData : class
{
    /// <summary>Null when the cell has no such view.</summary>
    protected TView? View { get; private set; }
    protected TData? Data => dataObject as TData;

    protected abstract void Fill(TView view, TData data);

    protected override void StartInit() => View = Get<TView>();

    public sealed override void ConfigureBlockData()
    {
        if (View != null && Data is { } data) Fill(View, data);
    }
}
