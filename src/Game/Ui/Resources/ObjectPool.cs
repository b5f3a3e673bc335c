namespace Qelmarch.Game;

/// <summary>A pool of equal objects, made from one template.</summary>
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
