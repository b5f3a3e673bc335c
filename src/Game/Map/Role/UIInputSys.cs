using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIInputView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!, Panel = null!;
    [Bind] public readonly Joystick Joystick = null!;
    [Bind] public readonly Button BtnFunc = null!;
}

/// <summary>The joystick, which the settings can switch on, and the button that uses what the role stands at.</summary>
public sealed class UIInputSys() : PageSys<UIInputSys, UIInputView>("uiinput/uiinput")
{
    const float DeadZone = 1e-5f;

    /// <summary>The role; null while there is none.</summary>
    public IWalker? Walker { get; set; }

    protected override void SysInit()
    {
        CGameRoot.stateEnterCallback += Enter;
        CGameRoot.overStateEnterCallback += Enter;
        CGameRoot.stateLeaveCallback += Leave;
        CGameRoot.overStateLeaveCallback += Leave;
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        View.Joystick.Reset();
        View.BtnFunc.Object.Active = false;
        UpdateUI();
    }

    protected override void AddFunction()
    {
        View.AddListeners(View.BtnFunc, () => Walker?.UseNearest(), onlyOne: true);
        // A tap on the joystick means the map below it.
        View.Joystick.Tapped = pixel => { if (IsInUse) Walker!.WalkTo(pixel); };
    }

    protected override void SysLeave()
    {
        Walker?.Stop();
        base.SysLeave();
    }

    /// <summary>Shows the joystick when the settings say so.</summary>
    public void UpdateUI() { if (IsSysEnter) View.ViewRoot.Active = Preferences.Player.Get("InputGan", 0) != 0; }

    void Enter(SystemEnum state)
    {
        if (IsSysEnter && state is SystemEnum.Battle or SystemEnum.Main) View.Panel.Active = state == SystemEnum.Main;
    }

    void Leave(SystemEnum state) { if (state == SystemEnum.Setting) UpdateUI(); }

    bool IsInUse => IsSysEnter && Walker != null && !CGameRoot.HasSystemOn2();

    // Not SysUpdate, which is too rare for smooth walking.
    protected override void OnUpdate()
    {
        if (!IsInUse) return;
        View.BtnFunc.Object.Active = Walker!.HasReach;
        Vector2 way = Input.Arrows + View.Joystick.Axes;   // the keys work without the joystick
        if (way.Length() > DeadZone) Walker.Step(Vector2.Normalize(way));
    }
}
