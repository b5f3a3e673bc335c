namespace Qelmarch.Engine;

/// <summary>Pixels that are painted once, and lie on the disk from then on.</summary>
abstract class Painted(string bundle, string name) : Supply(bundle, name)
{
    /// <summary>On another thread.</summary>
    protected abstract Painting Paint(float density);
    protected abstract void Take(Painting painting, float density);

    /// <summary>Has it painted for the disk alone, after everything else that is written there: for what takes long and may soon be wanted.</summary>
    public void Foresee()
    {
        float density = Assets.Density;
        PictureStore.Foresee(KeyOf(density), () => Paint(density));
    }

    protected sealed override (int Bytes, Action Deliver) Make(float density)
    {
        Painting painting = PictureStore.Get(KeyOf(density), () => Paint(density));
        return (painting.Bytes, () =>
        {
            Release();
            Take(painting, density);
        });
    }

    string KeyOf(float density) => $"{Bundle}/{Name}@{density}";
}
