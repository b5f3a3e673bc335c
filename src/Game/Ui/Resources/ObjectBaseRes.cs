namespace Qelmarch.Game;

/// <summary>An object taken from a pool. Its user returns it, and its effects with it.</summary>
public sealed class ObjectBaseRes
{
    internal ObjectBaseRes(ObjectPool pool, SceneObject obj) => (Pool, this.obj) = (pool, obj);

    public SceneObject obj { get; }
    public ObjectBaseRes? child, child2, childYxFx;
    /// <summary>Drawing order of an effect seen from its bearer.</summary>
    public int layer;

    internal ObjectPool Pool { get; }
    internal bool IsOut { get; set; }

    /// <summary>Returns the object and its effects. A second call does nothing, as others may use it by then.</summary>
    /// <param name="immediately">True frees an unused pool without waiting.</param>
    public void Return(bool immediately = false)
    {
        if (!IsOut) return;
        (ObjectBaseRes?[] hanging, child, child2, childYxFx) = ([child, child2, childYxFx], null, null, null);
        foreach (ObjectBaseRes? one in hanging) one?.Return(immediately);
        Pool.TakeBack(this, immediately);
    }
}
