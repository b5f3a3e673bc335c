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
    Group? touch;
    bool isUnloaded;

    /// <summary>It can still be seen, but a second tap must not answer it once more.</summary>
    bool IsLeaving
    {
        get;
        set
        {
            field = value;
            if (touch != null) touch.Interactable = !value;
        }
    }

    /// <summary>Once for each new page, when all of it stands.</summary>
    public virtual void OnInitOnce() { }

    public virtual void UIEnter()
    {
        if (IsLeaving) Hide();   // what the last visit left behind must not join this one
        Object.Active = true;
        foreach (UITweenHandler movement in movements) movement.Play(true);
    }

    public virtual void UILeave()
    {
        if (IsLeaving || !Object.Active) return;
        IsLeaving = true;
        PlayBack(movements, () => { if (IsLeaving) Hide(); });
    }

    /// <summary>Destroys the page, if it is leaving as soon as it can't be seen any more.</summary>
    public void Unload()
    {
        isUnloaded = true;
        if (!IsLeaving) Object.Destroy();
    }

    /// <summary>Shows a part of the page that was hidden, with the movements it has.</summary>
    public void Open(SceneObject panel)
    {
        panel.Active = true;
        if (panel.Get<Group>() is { } group) group.Interactable = true;
        foreach (UITweenHandler movement in movements) if (movement.Object.IsBelow(panel)) movement.Play(true);
    }

    /// <summary>Hides it again, with the same movements backwards.</summary>
    public void Close(SceneObject panel)
    {
        Group group = panel.GetOrAdd<Group>();
        group.Interactable = false;
        PlayBack(movements.Where(movement => movement.Object.IsBelow(panel)), () => { if (!group.Interactable) panel.Active = false; });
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

    /// <summary>The button does only this from now on, and sounds.</summary>
    public void AddListeners(Button button, uint sound, Action clicked) => AddListeners(button, () =>
    {
        AudioManager.Instance.PlaySound(TouchSounds.On(button, sound));
        clicked();
    }, onlyOne: true);

    [Promised] public void RemoveListeners(Button button)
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
        if (movements.Length > 0) touch = Object.GetOrAdd<Group>();
    }

    protected override void OnDestroyed() => ClearListeners();

    static void PlayBack(IEnumerable<UITweenHandler> movements, Action then)
    {
        // A closed window on the page has nothing to show on the way out.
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
