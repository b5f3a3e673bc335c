using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Shows rows for some seconds of game time; each new row lifts the older ones.</summary>
public sealed class QueueTableHelper : Component, IDemanding
{
    const float LiftSeconds = .2f, FadeSeconds = .3f;

    readonly Queue<SceneObject> idle = new();
    readonly List<SceneObject> shown = [];

    /// <summary>The template of a row: the first child unless the page names another.</summary>
    [Setting] public SceneObject? Row;
    /// <summary>Number of rows that are made at the start.</summary>
    [Setting] public int initCount = 5;
    /// <summary>Number of rows after which a new one replaces the oldest.</summary>
    [Setting] public int mostRows = int.MaxValue;

    /// <summary>Called with each row that is hidden again.</summary>
    public Action<SceneObject>? clearCallback;

    string? IDemanding.Missing => CellBox.Missing(Row, Object);

    public void CacheOne()
    {
        if (Row == null) return;
        SceneObject row = Row.Clone(Object);
        row.Active = false;
        idle.Enqueue(row);
    }

    /// <param name="interval">Pixels by which older rows are lifted.</param>
    /// <param name="showTime">Seconds until the new row fades.</param>
    public void OnFlush(Action<SceneObject>? fill, float interval, float showTime)
    {
        if (shown.Count >= mostRows) Retire(shown[0]);
        if (idle.Count == 0) CacheOne();
        if (!idle.TryDequeue(out SceneObject? row)) return;

        // Each row slides to the place that its age gives it: the slide before may not be over.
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
