namespace Qelmarch.Game;

/// <summary>Movements of somebody who looks to the left: what is written on him can be read there.</summary>
sealed record MirroredClips(string Bundle) : IClips
{
    public IClip? Find(string name) => Assets.Clip($"{Bundle}/{name}~");
}
