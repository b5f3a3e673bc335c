namespace Qelmarch.Game;

/// <summary>Somebody speaks to the player.</summary>
public sealed class UIStoryView : BaseUIView
{
    [Bind] public readonly SceneObject bgMaskImg = null!;
    [Bind] public readonly Label TxtSpeaker = null!, TxtNext1 = null!, TxtNext2 = null!, TxtContent = null!;
    [Bind] public readonly Image IconImage = null!;
}
