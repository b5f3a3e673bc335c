namespace Qelmarch.Game;

/// <summary>Movements of a figure painted at 1.5 times the size, for pages that would otherwise stretch them.</summary>
sealed record LargeClips(string Bundle) : IClips
{
    public const float Size = 1.5f;

    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}+");
}
