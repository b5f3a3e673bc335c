namespace Qelmarch.Game;

/// <summary>Equal objects, made from one template: used ones, and idle ones that wait for the next user.</summary>
sealed class ObjectPool(string bundle, SceneObject template)
{
    const double IdleSeconds = 15;

    readonly Queue<ObjectBaseRes> idle = [];
    readonly List<ObjectBaseRes> used = [];
    double unusedSince = Clock.Now;
    bool isOver;

    public ObjectBaseRes Take()
    {
        ObjectBaseRes taken = TakeIdle() ?? new(this, template.Clone(template.Parent));
        taken.IsOut = taken.obj.Active = true;
        used.Add(taken);
        return taken;
    }

    /// <summary>The one that has waited longest, as good as new. What its last user broke is thrown away.</summary>
    ObjectBaseRes? TakeIdle()
    {
        while (idle.TryDequeue(out ObjectBaseRes? waiting))
        {
            if (waiting.obj.Renew(template)) return waiting;
            waiting.obj.Destroy();
        }
        return null;
    }

    public void TakeBack(ObjectBaseRes back, bool immediately)
    {
        back.IsOut = false;
        used.Remove(back);
        if (back.obj.Exists())
        {
            if (isOver)
            {
                back.obj.Destroy();
                return;
            }
            back.obj.Active = false;
            back.obj.MoveTo(template.Parent, keepPlace: false);
            idle.Enqueue(back);
        }
        if (used.Count == 0) unusedSince = immediately ? double.NegativeInfinity : Clock.Now;
    }

    public bool IsUsed => used.Count > 0;

    /// <summary>Nothing of it has been in use for a while.</summary>
    public bool IsForgotten => !IsUsed && Clock.Now - unusedSince > IdleSeconds;

    /// <summary>Who destroys what he took, or leaves it to its scene, has given it back too.</summary>
    public void ForgetLost()
    {
        if (used.RemoveAll(static one => !one.obj.Exists()) > 0 && !IsUsed) unusedSince = Clock.Now;
    }

    public void End()
    {
        isOver = true;
        foreach (ObjectBaseRes one in used.Concat(idle)) one.obj.Destroy();
        template.Destroy();
        Assets.Return(bundle);
    }
}
