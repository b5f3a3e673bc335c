namespace Qelmarch.Engine;

/// <summary>Turns its object for ever.</summary>
public sealed class UIRotate : Component
{
    /// <summary>Hundreds of degrees a second.</summary>
    [Setting] public float RotateSpeed = 5;

    protected internal override void OnUpdate() => Object.LocalAngle = (Object.LocalAngle + RotateSpeed * 100 * Clock.RealStep) % 360;
}
