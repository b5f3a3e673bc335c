namespace Qelmarch.Game;

/// <summary>
/// What a page shows and lets the player do. Fields with [Bind] stand for its controls. Its system enters and leaves it; the
/// page's movements (those of group 0) play forwards then, and backwards before it disappears.
/// </summary>
public abstract class BaseUIView : Component
{
    readonly List<Button> buttons = [];
    readonly List<Toggle> toggles = [];
    UITweenHandler[] movements = [];
    bool entered;

    /// <summary>Once for each new page, when all of it stands.</summary>
    public virtual void OnInitOnce() { }

    public virtual void UIEnter()
    {
        Object.Active = entered = true;
        foreach (UITweenHandler movement in movements) movement.Play(true);
    }

    public virtual void UILeave()
    {
        if (!entered) return;
        entered = false;
        ClearListeners();   // a second tap while it disappears would do everything twice
        if (movements.Length == 0) { Hide(); return; }
        movements[0].OnFinishCallBack = _ => { if (!entered) Hide(); };
        foreach (UITweenHandler movement in movements) movement.Play(false);
    }

    /// <summary>The page is gone from the screen: what it holds for the player's sake is given back.</summary>
    protected virtual void Onleave() => ClearListeners();

    /// <param name="onlyOne">The button does nothing else from now on.</param>
    public void AddListeners(Button button, Action? clicked, bool onlyOne = false)
    {
        if (clicked == null) return;
        if (onlyOne && buttons.Contains(button)) button.Clicked = null;
        else buttons.Add(button);
        button.Clicked += clicked;
    }

    public void AddListeners(Toggle toggle, Action<bool>? changed, bool onlyOne = false)
    {
        if (changed == null) return;
        if (onlyOne && toggles.Contains(toggle)) toggle.Changed = null;
        else toggles.Add(toggle);
        toggle.Changed += changed;
    }

    public void RemoveListeners(Button button)
    {
        button.Clicked = null;
        buttons.Remove(button);
    }

    public void ClearListeners()
    {
        foreach (Button button in buttons) button.Clicked = null;
        foreach (Toggle toggle in toggles) toggle.Changed = null;
        buttons.Clear();
        toggles.Clear();
    }

    protected override void OnCreated()
    {
        Binder.Bind(this);
        movements = [.. Object.AllBelow<UITweenHandler>().Where(movement => movement is { AutoPlay: false, Group: 0 })];
    }

    protected override void OnDestroyed() => ClearListeners();

    void Hide()
    {
        Object.Active = false;
        Onleave();
    }
}
