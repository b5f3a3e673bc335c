namespace Qelmarch.Game;

/// <summary>An object taken from a pool. Its user returns it, and its effects with it.</summary>
public sealed class ObjectBaseRes
{
    internal ObjectBaseRes(ObjectPool pool, SceneObject obj) => (Pool, this.obj) = (pool, obj);

    public SceneObject obj { get; }
    /// <summary>Effects that hang on the object; null for none.</summary>
    public ObjectBaseRes? child, child2, childYxFx;
    /// <summary>Drawing order of an effect seen from its bearer.</summary>
    public int layer;

    internal ObjectPool Pool { get; }
    /// <summary>True while the object is in use.</summary>
    internal bool IsOut { get; set; }

    /// <summary>Returns the object and its effects. A second call does nothing, as others may use it by then.</summary>
    /// <param name="immediately">True frees an unused pool without waiting.</param>
    public void Return(bool immediately = false)
    {
        if (!IsOut) return;
        ObjectBaseRes?[] effects = [child, child2, childYxFx];
        child = child2 = childYxFx = null;
        foreach (ObjectBaseRes? effect in effects) effect?.Return(immediately);
        Pool.TakeBack(this, immediately);
    }
}
