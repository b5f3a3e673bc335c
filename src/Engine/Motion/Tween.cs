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
    /// <summary>Seconds before the tween begins.</summary>
    float delay;
    /// <summary>Seconds of the delay that have passed.</summary>
    float delayed;
    /// <summary>Seconds that the tween has played, over all rounds.</summary>
    double time;
    int rounds = 1;
    /// <summary>1 forwards, -1 backwards.</summary>
    int direction = 1;
    bool scaled, andBack;
    /// <summary>True once the start value has been read.</summary>
    bool begun;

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

    /// <summary>Lets the tween begin after some seconds. The start value is read then.</summary>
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

    /// <summary>Lets the tween follow game time, not real time.</summary>
    public Tween Scaled()
    {
        scaled = true;
        return this;
    }

    /// <summary>Adds what is called each time the tween reaches its end, or its start when played backwards.</summary>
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
        time = delayed = 0;
        IsPlaying = false;
        if (begun) Show();
    }

    /// <summary>Plays again for the whole time, from the present value.</summary>
    public void RestartFromHere()
    {
        time = delayed = 0;
        begun = false;
        Go(1);
    }

    void Go(int way)
    {
        direction = way;
        IsPlaying = true;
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
        if (!begun)
        {
            from = read();
            begun = true;
        }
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
