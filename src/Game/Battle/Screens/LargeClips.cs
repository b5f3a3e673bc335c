namespace Qelmarch.Game;

/// <summary>The movements of a figure painted half as large again: stretched ones would be blurred.</summary>
sealed record LargeClips(string Bundle) : IClips
{
    public const float Size = 1.5f;

    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}+");
}
