namespace Qelmarch.Game;

/// <summary>
/// The view of a page. Fields with [Bind] are its controls. On entering, the page's movements of group 0 play forwards; on leaving, backwards.
/// </summary>
public abstract class BaseUIView : Component
{
    readonly List<Button> buttons = [];
    readonly List<Toggle> toggles = [];
    UITweenHandler[] movements = [];
    /// <summary>Switches the taps on the page off while it disappears. Null when the page has no movements.</summary>
    Group? taps;
    bool isUnloaded;

    /// <summary>True while the page disappears. Taps on it don't count any more.</summary>
    bool IsLeaving
    {
        get;
        set
        {
            field = value;
            if (taps != null) taps.Interactable = !value;
        }
    }

    /// <summary>Called once when the page has been made.</summary>
    public virtual void OnInitOnce() { }

    public virtual void UIEnter()
    {
        if (IsLeaving) Hide();   // ends the page's last leave first
        Object.Active = true;
        foreach (UITweenHandler movement in movements) movement.Play(true);
    }

    public virtual void UILeave()
    {
        if (IsLeaving || !Object.Active) return;
        IsLeaving = true;
        PlayBack(movements, () => { if (IsLeaving) Hide(); });
    }

    /// <summary>Destroys the page, after its leave when that is still seen.</summary>
    public void Unload()
    {
        isUnloaded = true;
        if (!IsLeaving) Object.Destroy();
    }

    /// <summary>Shows a hidden part of the page with its movements.</summary>
    public void Open(SceneObject panel)
    {
        panel.Active = true;
        if (panel.Get<Group>() is { } group) group.Interactable = true;
        foreach (UITweenHandler movement in movements) if (movement.Object.IsBelow(panel)) movement.Play(true);
    }

    /// <summary>Hides a part of the page with its movements played backwards.</summary>
    public void Close(SceneObject panel)
    {
        Group group = panel.GetOrAdd<Group>();
        group.Interactable = false;
        PlayBack(movements.Where(movement => movement.Object.IsBelow(panel)), () => { if (!group.Interactable) panel.Active = false; });
    }

    /// <summary>Called when the page has disappeared.</summary>
    protected virtual void Onleave() => ClearListeners();

    /// <param name="onlyOne">True when earlier listeners of the button are removed.</param>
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

    /// <summary>Sets the button's only listener, and the sound of a tap.</summary>
    public void AddListeners(Button button, uint sound, Action clicked) => AddListeners(button, () =>
    {
        AudioManager.Instance.PlaySound(TouchSounds.On(button, sound));
        clicked();
    }, onlyOne: true);

    [Promised]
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
        if (movements.Length > 0) taps = Object.GetOrAdd<Group>();
    }

    protected override void OnDestroyed() => ClearListeners();

    /// <summary>Plays movements backwards, and calls `then` after the longest of them; at once when none can be seen.</summary>
    static void PlayBack(IEnumerable<UITweenHandler> movements, Action then)
    {
        UITweenHandler[] seen = [.. movements.Where(movement => movement.Object.IsActive)];
        if (seen.MaxBy(movement => movement.Duration) is not { } last)
        {
            then();
            return;
        }
        last.OnFinishCallBack += _ => then();
        foreach (UITweenHandler movement in seen) movement.Play(false);
    }

    void Hide()
    {
        IsLeaving = false;
        Object.Active = false;
        Onleave();
        if (isUnloaded) Object.Destroy();
    }
}
