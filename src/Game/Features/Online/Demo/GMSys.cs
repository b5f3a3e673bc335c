namespace Qelmarch.Game;

public sealed class UIGMPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
}

/// <summary>
/// Page with the developers' panels. It belongs to no state, so that players can't reach it: it opens when its object is created, as the step
/// "panels" of tools/Stage does.
/// </summary>
public sealed class GMSys() : PageSys<GMSys, UIGMPageView>("uigm/uigmpage", unloads: true)
{
    protected override void OnStart() => Enter();

    protected override void AddFunction() => View.AddListeners(View.Close_Button, Sounds.Close, Close);

    public override void Close()
    {
        Leave();
        Object.Destroy();
    }
}
