namespace Qelmarch.Game;

public sealed partial class MainGamePageSys
{
    /// <summary>What the player wants to do about a defeat, as soon as he stands on the map.</summary>
    public Action? Remedy { get; set; }

    void SeeToRemedy()
    {
        if (Remedy is not { } remedy || !Attention.HasTimeForTalks) return;
        Remedy = null;
        remedy();
    }
}
