using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Rows that are shown for a while, each new one lifting the others up: what a fighter has just done. They run in game time.</summary>
public sealed class QueueTableHelper : Component, IDemanding
{
    const float LiftSeconds = .2f, FadeSeconds = .3f;

    readonly Queue<SceneObject> idle = new();
    readonly List<SceneObject> shown = [];

    /// <summary>The template of a row: the first child unless the page names another.</summary>
    [Setting] public SceneObject? Row;
    [Setting] public int initCount = 5;
    /// <summary>When more than these are shown, the oldest goes at once.</summary>
    [Setting] public int mostRows = int.MaxValue;

    /// <summary>A row has gone.</summary>
    public Action<SceneObject>? clearCallback;

    string? IDemanding.Missing => CellBox.Missing(Row, Object);

    public void CacheOne()
    {
        if (Row == null) return;
        SceneObject row = Row.Clone(Object);
        row.Active = false;
        idle.Enqueue(row);
    }

    /// <param name="interval">How far the older rows are lifted.</param>
    /// <param name="showTime">Seconds until it fades.</param>
    public void OnFlush(Action<SceneObject>? fill, float interval, float showTime)
    {
        if (shown.Count >= mostRows) Retire(shown[0]);
        if (idle.Count == 0) CacheOne();
        if (!idle.TryDequeue(out SceneObject? row)) return;

        // To where it belongs by its age: the last lift may still be on its way.
        for (int i = 0; i < shown.Count; i++) shown[i].Tween.SlideTo(new(0, interval * (shown.Count - i)), LiftSeconds).Scaled();
        shown.Add(row);
        row.Active = true;
        fill?.Invoke(row);
        row.UseRect().AnchoredPosition = default;
        row.LocalScale = Vector3.One;
        row.GetOrAdd<Group>().Alpha = 1;
        row.Tween.FadeTo(0, FadeSeconds).After(showTime).Scaled().Then(() => Retire(row));
    }

    public void OnClear()
    {
        for (int i = shown.Count - 1; i >= 0; i--) Retire(shown[i]);
    }

    void Retire(SceneObject row)
    {
        if (!shown.Remove(row)) return;
        row.StopTweens();
        row.Active = false;
        idle.Enqueue(row);
        clearCallback?.Invoke(row);
    }

    protected override void OnCreated()
    {
        Row ??= Object.Children.FirstOrDefault();
        if (Row != null) Row.Active = false;
        for (int i = 0; i < initCount; i++) CacheOne();
    }
}
