using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The stick that walks the role, for who has switched it on, and the hand that uses what the role stands at.</summary>
public sealed class UIInputSys : CGameOverlapSys<UIInputSys>
{
    const float DeadZone = 1e-5f;

    UIInputView? view;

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
        view ??= UIManager.Instance.GetUI<UIInputView>("uiinput/uiinput");
        if (view == null) return;
        view.UIEnter();
        base.SysEnter();
        view.Joystick.Reset();
        view.BtnFunc.Object.Active = false;
        UpdateUI();
    }

    protected override void AddFunction() => view!.AddListeners(view.BtnFunc, () => Walker?.Reach(), onlyOne: true);

    protected override void SysLeave()
    {
        Walker?.Stop();
        view?.UILeave();
        view = null;
        Notify.Event.Unregister(this);
    }

    /// <summary>The player may have switched the stick on or off.</summary>
    public void UpdateUI() { if (view != null) view.ViewRoot.Active = Preferences.Player.Get("InputGan", 0) != 0; }

    void Enter(SystemEnum state)
    {
        if (view != null && state is SystemEnum.Battle or SystemEnum.Main) view!.Panel.Active = state == SystemEnum.Main;
    }

    void Leave(SystemEnum state) { if (state == SystemEnum.Setting) UpdateUI(); }

    // In every frame: the throttled update would make the stick stutter.
    protected override void OnUpdate()
    {
        if (view == null || !view.ViewRoot.Active || Walker == null || CGameRoot.HasSystemOn2()) return;
        if (view.Joystick.IsTapped) { Walker.WalkTo(Input.PointPosition); return; }
        view.BtnFunc.Object.Active = Walker.HasReach;
        Vector2 way = view.Joystick.Axes;
        if (way.Length() > DeadZone) Walker.Step(Vector2.Normalize(way));
    }
}
