namespace Qelmarch.Game;

/// <summary>The red dot of a control: its child "Red" unless the page names another. Off at first.</summary>
public sealed class UIRedFlag : Component
{
    [Setting] public SceneObject? Red;

    public void SetActive(bool on) { if (Red.Exists()) Red.Active = on; }

    protected override void OnCreated()
    {
        Red ??= Object.Find("Red");
        SetActive(false);
    }
}
