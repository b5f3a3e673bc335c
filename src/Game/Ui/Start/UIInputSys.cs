using System.Numerics;

namespace Qelmarch.Game;

public sealed class UIInputView : BaseUIView
{
    [Bind] public readonly SceneObject ViewRoot = null!, Panel = null!;
    [Bind] public readonly Joystick Joystick = null!;
    [Bind] public readonly Button BtnFunc = null!;
}

/// <summary>The stick that walks the role, for who has switched it on, and the hand that uses what the role stands at.</summary>
public sealed class UIInputSys() : PageSys<UIInputSys, UIInputView>("uiinput/uiinput")
{
    const float DeadZone = 1e-5f;

    /// <summary>Set by the map while the role is on it.</summary>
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
        // The map below the stick can be walked to as well.
        View.Joystick.Tapped = pixel => { if (IsInUse) Walker!.WalkTo(pixel); };
    }

    protected override void SysLeave()
    {
        Walker?.Stop();
        base.SysLeave();
    }

    /// <summary>The player may have switched the stick on or off.</summary>
    public void UpdateUI() { if (IsSysEnter) View.ViewRoot.Active = Preferences.Player.Get("InputGan", 0) != 0; }

    void Enter(SystemEnum state)
    {
        if (IsSysEnter && state is SystemEnum.Battle or SystemEnum.Main) View.Panel.Active = state == SystemEnum.Main;
    }

    void Leave(SystemEnum state) { if (state == SystemEnum.Setting) UpdateUI(); }

    bool IsInUse => IsSysEnter && Walker != null && !CGameRoot.HasSystemOn2();

    // In every frame: the throttled update would make the stick stutter.
    protected override void OnUpdate()
    {
        if (!IsInUse) return;
        View.BtnFunc.Object.Active = Walker!.HasReach;
        Vector2 way = Input.Arrows + View.Joystick.Axes;   // who has switched the stick off still has the keys
        if (way.Length() > DeadZone) Walker.Step(Vector2.Normalize(way));
    }
}
