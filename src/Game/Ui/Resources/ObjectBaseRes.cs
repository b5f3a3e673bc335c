namespace Qelmarch.Game;

/// <summary>Something taken from a pool. Whoever took it gives it back; what hangs on it goes back with it.</summary>
public sealed class ObjectBaseRes
{
    internal ObjectBaseRes(ObjectPool pool, SceneObject obj) => (Pool, this.obj) = (pool, obj);

    public SceneObject obj { get; }
    public ObjectBaseRes? child, child2, childYxFx;
    /// <summary>How much later than its bearer an effect is drawn.</summary>
    public int layer;

    internal ObjectPool Pool { get; }
    internal bool IsOut { get; set; }

    /// <summary>A second return does nothing: somebody else may have the object by then.</summary>
    /// <param name="immediately">Nobody will want such a thing soon.</param>
    public void Return(bool immediately = false)
    {
        if (!IsOut) return;
        (ObjectBaseRes?[] hanging, child, child2, childYxFx) = ([child, child2, childYxFx], null, null, null);
        foreach (ObjectBaseRes? one in hanging) one?.Return(immediately);
        Pool.TakeBack(this, immediately);
    }
}
