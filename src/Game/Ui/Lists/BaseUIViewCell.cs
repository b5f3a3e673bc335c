namespace Qelmarch.Game;

/// <summary>A cell that shows elements of one kind through the view that stands on the same object.</summary>
public abstract class BaseUIViewCell<TView, TData> : ScrollViewCell where TView : Component where TData : class
{
    /// <summary>Null when the page gave the cell no such view.</summary>
    protected TView? View { get; private set; }
    protected TData? Data => dataObject as TData;

    protected abstract void Fill(TView view, TData data);

    protected override void StartInit() => View = Get<TView>();

    public sealed override void ConfigureBlockData()
    {
        if (View != null && Data is { } data) Fill(View, data);
    }
}
