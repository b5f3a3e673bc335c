namespace Qelmarch.Game;

/// <summary>Something taken from a pool. Whoever took it gives it back.</summary>
public sealed class ObjectBaseRes
{
    internal ObjectBaseRes(ObjectPool pool, SceneObject obj) => (Pool, this.obj) = (pool, obj);

    public SceneObject obj { get; }
    internal ObjectPool Pool { get; }
    internal bool IsOut { get; set; }

    /// <summary>A second return does nothing: somebody else may have the object by then.</summary>
    /// <param name="immediately">Nobody will want such a thing soon.</param>
    public void Return(bool immediately = false)
    {
        if (IsOut) Pool.TakeBack(this, immediately);
    }
}
