using System.Numerics;

namespace Qelmarch.Engine;

/// <summary>
/// Moves a value of an object to another one. It starts by itself, runs in real time and ends with its object. It can be played again, also
/// backwards.
/// </summary>
public sealed class Tween
{
    public const int Forever = -1;

    readonly Func<Vector4> read;
    readonly Action<Vector4> write;
    readonly Vector4 to;
    readonly float seconds;
    Vector4 from;
    Ease ease;
    Action? done;
    float delay, delayed;
    double time;
    int rounds = 1, direction = 1;
    bool scaled, andBack, begun;

    internal Tween(SceneObject owner, Func<Vector4> read, Action<Vector4> write, Vector4 to, float seconds)
    {
        (Owner, this.read, this.write, this.to) = (owner, read, write, to);
        this.seconds = Math.Max(seconds, .0001f);
        Go(1);
    }

    internal SceneObject Owner { get; }
    internal bool IsListed { get; set; }
    public bool IsPlaying { get; private set; }

    double Length => rounds < 0 ? double.PositiveInfinity : seconds * (double)rounds;

    public Tween With(Ease ease)
    {
        this.ease = ease;
        return this;
    }

    /// <summary>Seconds before it begins. The start value is read after them.</summary>
    public Tween After(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <param name="andBack">Every second round runs backwards.</param>
    public Tween Repeat(int rounds = Forever, bool andBack = false)
    {
        (this.rounds, this.andBack) = (rounds == 0 ? 1 : rounds, andBack);
        return this;
    }

    /// <summary>Follows game time, not real time.</summary>
    public Tween Scaled()
    {
        scaled = true;
        return this;
    }

    /// <summary>Called each time it reaches its end, or its start when played backwards.</summary>
    public Tween Then(Action done)
    {
        this.done += done;
        return this;
    }

    public void PlayForwards() => Go(1);
    public void PlayBackwards() => Go(-1);
    public void Pause() => IsPlaying = false;

    /// <summary>Returns to the start and stops there.</summary>
    public void Rewind()
    {
        (time, delayed, IsPlaying) = (0, 0, false);
        if (begun) Show();
    }

    /// <summary>Plays again for the whole time, from the present value.</summary>
    public void RestartFromHere()
    {
        (time, delayed, begun) = (0, 0, false);
        Go(1);
    }

    void Go(int way)
    {
        (direction, IsPlaying) = (way, true);
        Tweens.Add(this);
    }

    internal void Step()
    {
        if (!Owner.Exists()) IsPlaying = false;
        if (!IsPlaying) return;
        float step = scaled ? Clock.Step : Clock.RealStep;
        if (delayed < delay && direction > 0)
        {
            delayed += step;
            if (delayed < delay) return;
            step = delayed - delay;
        }
        if (!begun) (from, begun) = (read(), true);
        time = Math.Clamp(time + direction * step, 0, Length);
        Show();
        if (direction > 0 ? time < Length : time > 0) return;
        IsPlaying = false;
        done?.Invoke();
    }

    void Show()
    {
        double round = Math.Floor(time / seconds), part = time / seconds - round;
        if (time > 0 && time >= Length) (round, part) = (rounds - 1, 1);
        if (andBack && round % 2 == 1) part = 1 - part;
        write(from + (to - from) * ease.At((float)part));
    }
}
