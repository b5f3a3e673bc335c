namespace Qelmarch.Game;

/// <summary>A tab of the workshop.</summary>
public interface IEquipTab
{
    void Open(SceneObject workshop);
    void Close();
    /// <summary>Called after changes of the bag, of heroes or of money.</summary>
    void Refresh();
    /// <summary>Called in each frame while the tab is open.</summary>
    void Update();
}

/// <summary>A tab with its own page file, loaded when the tab opens for the first time.</summary>
public abstract class EquipTab<TView>(string page) : IEquipTab where TView : BaseUIView, new()
{
    protected static CNetSys Account => CNetSys.Instance;
    protected TView View { get; private set; } = null!;

    /// <summary>Guid of the chosen piece, which all tabs share; 0 for none.</summary>
    protected static int Guid { get => EquipSys.Instance.ChosenGuid; set => EquipSys.Instance.ChosenGuid = value; }

    public void Open(SceneObject workshop)
    {
        if (!View.Exists())
        {
            View = UIManager.Instance.GetItemUI<TView>(page, workshop) ?? throw new FileNotFoundException("The workshop lacks a tab.", page);
            Bind();
        }
        View.Object.Active = true;
        Begin();
        Refresh();
    }

    public virtual void Close() { if (View.Exists()) View.Object.Active = false; }

    public abstract void Refresh();

    public virtual void Update() { }

    /// <summary>Binds the controls, once after the page was loaded.</summary>
    protected abstract void Bind();

    /// <summary>Called each time the tab opens, before it is filled.</summary>
    protected virtual void Begin() { }

    protected void On(Button button, Action clicked) => View.AddListeners(button, Sounds.Tap, clicked);

    /// <summary>Chooses a piece of the list.</summary>
    protected void Choose(EquippedItem piece)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        Guid = piece.Item.Guid;
        Refresh();
    }

    protected static void Play(uint effect, Component at, uint sound) => Play(effect, at.Object, sound);

    /// <summary>Plays an effect over the piece, with a sound.</summary>
    protected static void Play(uint effect, SceneObject at, uint sound)
    {
        if (!at.IsActive) return;   // an advert may outlast the page
        UICommonSys.PlayEffectAt(effect, at);
        AudioManager.Instance.PlaySound(sound);
    }
}
