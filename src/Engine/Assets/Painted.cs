namespace Qelmarch.Engine;

/// <summary>Something that is painted once, and read from the disk from then on.</summary>
abstract class Painted(string bundle, string name) : Supply(bundle, name)
{
    /// <summary>Called on another thread.</summary>
    protected abstract Painting Paint(float density);
    protected abstract void Take(Painting painting, float density);

    /// <summary>Has the asset painted for the disk only, after all other writing. For pictures that take long and may soon be needed.</summary>
    public void Foresee()
    {
        float density = Assets.Density;
        PictureStore.Foresee(KeyOf(density), () => Paint(density));
    }

    protected sealed override (int Bytes, Action Deliver) Make(float density)
    {
        Painting painting = PictureStore.Get(KeyOf(density), () => Paint(density));
        return (painting.Bytes, Deliver);

        void Deliver()
        {
            Release();
            Take(painting, density);
        }
    }

    string KeyOf(float density) => $"{Bundle}/{Name}@{density}";
}
