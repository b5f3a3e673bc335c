namespace Qelmarch.Game;

/// <summary>Movements of a figure that looks to the left, with readable text on it.</summary>
sealed record MirroredClips(string Bundle) : IClips
{
    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}~");
}
