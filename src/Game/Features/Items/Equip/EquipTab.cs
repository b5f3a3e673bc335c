namespace Qelmarch.Game;

/// <summary>One of the things that the workshop can do.</summary>
public interface IEquipTab
{
    /// <summary>The tab comes into sight.</summary>
    void Open(SceneObject workshop);
    void Close();
    /// <summary>The bag, a hero or the purse has changed.</summary>
    void Refresh();
    /// <summary>Every frame while it is seen.</summary>
    void Update();
}

/// <summary>A tab with a page file of its own, made when the player first comes there.</summary>
public abstract class EquipTab<TView>(string page) : IEquipTab where TView : BaseUIView, new()
{
    protected static CNetSys Account => CNetSys.Instance;
    protected TView View { get; private set; } = null!;

    /// <summary>The piece that the player works on stays the same from tab to tab, as long as the next one can work on it.</summary>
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

    /// <summary>Once: what the controls do.</summary>
    protected abstract void Bind();

    /// <summary>Each time the tab opens, before it is filled.</summary>
    protected virtual void Begin() { }

    protected void On(Button button, Action clicked) => View.AddListeners(button, Sounds.Tap, clicked);

    /// <summary>Another piece of the list is worked on from now on.</summary>
    protected void Choose(EquippedItem piece)
    {
        AudioManager.Instance.PlaySound(Sounds.Tap);
        Guid = piece.Item.Guid;
        Refresh();
    }

    /// <summary>Seen over the piece, and heard, after something was done to it.</summary>
    protected static void Play(uint effect, Component at, uint sound)
    {
        UICommonSys.PlayEffectAt(effect, at.Object);
        AudioManager.Instance.PlaySound(sound);
    }
}
