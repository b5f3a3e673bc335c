namespace Qelmarch.Game;

/// <summary>A pool of equal objects, made from one template.</summary>
sealed class ObjectPool(string bundle, SceneObject template)
{
    /// <summary>Seconds after which an unused pool is freed.</summary>
    const double IdleSeconds = 15;

    readonly Queue<ObjectBaseRes> idle = [];
    readonly List<ObjectBaseRes> used = [];
    double unusedSince = Clock.Now;
    /// <summary>True once the pool was freed. Objects that are still in use are destroyed when they come back.</summary>
    bool isOver;

    public ObjectBaseRes Take()
    {
        ObjectBaseRes taken = TakeIdle() ?? new(this, template.Clone(template.Parent));
        taken.IsOut = taken.obj.Active = true;
        used.Add(taken);
        return taken;
    }

    /// <summary>Takes the object that has waited longest. Objects that can't be renewed are destroyed.</summary>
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

    /// <summary>True when none of its objects was used for some seconds.</summary>
    public bool IsForgotten => !IsUsed && Clock.Now - unusedSince > IdleSeconds;

    /// <summary>Forgets objects that were destroyed instead of returned.</summary>
    public void ForgetLost()
    {
        int lost = used.RemoveAll(static taken => !taken.obj.Exists());
        if (lost > 0 && !IsUsed) unusedSince = Clock.Now;
    }

    public void End()
    {
        isOver = true;
        foreach (ObjectBaseRes made in used.Concat(idle)) made.obj.Destroy();
        template.Destroy();
        Assets.Return(bundle);
    }
}
