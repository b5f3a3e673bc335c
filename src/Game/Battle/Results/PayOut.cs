namespace Qelmarch.Game;

/// <summary>
/// Tells what was won in the order in which it is felt: numbers and experience count up, then the things come, one by one.
/// Everything is a matter of how much time has passed, so that a tap can jump to the end.
/// </summary>
sealed class PayOut
{
    const float NumbersFrom = .25f, NumbersTake = .9f, ThingsFrom = .6f, ThingTakes = .22f;
    /// <summary>From one thing to the next; many come closer together.</summary>
    const float Pause = .12f, LongestLine = 1.6f;
    /// <summary>The last digits turn when everybody has read what there is.</summary>
    const float Tail = .25f;

    readonly SceneObject owner;
    readonly Action<float> count;
    readonly (Learner Who, UILearnerView View)[] learners;
    readonly SceneObject[] things;
    readonly float pause, length;
    readonly Tween running;
    float shown;
    int come;

    /// <param name="count">Shows a share of the amounts.</param>
    /// <param name="hurry">The page closes by itself, and soon; or there is next to nothing to see.</param>
    public PayOut(SceneObject owner, Action<float> count, (Learner, UILearnerView)[] learners, SceneObject[] things, bool hurry)
    {
        (this.owner, this.count, this.learners, this.things) = (owner, count, learners, things);
        pause = things.Length == 0 ? 0 : Math.Min(Pause, LongestLine / things.Length);
        length = Math.Max(NumbersFrom + NumbersTake, ThingsFrom + pause * things.Length + ThingTakes);
        Show(0);
        running = owner.Tween.Run(hurry ? length / 3 : length, share => Show(share * length));
    }

    /// <summary>There is more to come than a glance would notice.</summary>
    public bool IsRunning => running.IsPlaying && shown < length - Tail;

    public void Stop() => running.Pause();

    public void Finish()
    {
        Stop();
        Show(length);
    }

    void Show(float time)
    {
        shown = time;
        float share = Ease.OutQuad.At((time - NumbersFrom) / NumbersTake);
        count(share);
        bool rises = false;
        // The player's own rise was heard when the account got it.
        foreach ((Learner who, UILearnerView view) in learners) rises |= who.Show(view, share) && !who.IsPlayer;
        if (rises) AudioManager.Instance.PlaySound(Sounds.LevelUp);

        for (int i = 0; i < things.Length; i++)
            things[i].LocalScale = new(Ease.OutBack.At((time - ThingsFrom - i * pause) / ThingTakes));
        int now = pause == 0 ? 0 : Math.Clamp((int)((time - ThingsFrom) / pause) + 1, 0, things.Length);
        if (now > come) AudioManager.Instance.PlaySound(Sounds.CardTurned);
        come = now;
    }
}
