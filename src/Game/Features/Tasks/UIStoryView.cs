namespace Qelmarch.Game;

/// <summary>The main hero speaks on the right, all others on the left.</summary>
public sealed class UIStoryView : BaseUIView
{
    [Bind] public readonly Button bgMaskImg = null!;
    [Bind] public readonly UISpeakerView Player = null!, Others = null!;
    [Bind] public readonly Image PlayerListens = null!, OthersListen = null!;
}

public sealed class UISpeakerView : BaseUIView
{
    [Bind] public readonly Button Skip = null!, Leave = null!;
    [Bind] public readonly Image IconImage = null!, Ribbon = null!;
    [Bind("Ribbon/TxtSpeaker")] public readonly Label TxtSpeaker = null!;
    [Bind] public readonly Label TxtContent = null!, TxtNext = null!;
}
