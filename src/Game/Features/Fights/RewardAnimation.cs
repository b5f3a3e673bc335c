namespace Qelmarch.Game;

/// <summary>
/// Animation of the rewards: amounts and experience count up, then the items appear one by one. All of it depends on the passed time
/// only, so that a tap can jump to the end.
/// </summary>
sealed class RewardAnimation
{
    const float NumbersFrom = .25f, NumbersTake = .9f, ThingsFrom = .6f, ThingTakes = .22f;
    /// <summary>Seconds between two items.</summary>
    const float ItemSeconds = .12f;
    /// <summary>Seconds in which all items have to appear; many of them follow each other faster.</summary>
    const float MaxItemsSeconds = 1.6f;
    /// <summary>Seconds at the end in which hardly anything changes any more.</summary>
    const float TailSeconds = .25f;

    readonly SceneObject owner;
    readonly Action<float> count;
    readonly (Learner Who, UILearnerView View)[] learners;
    readonly SceneObject[] things;
    readonly float pause, length;
    readonly Tween running;
    float shown;
    int come;

    /// <param name="count">Shows a share of the amounts, from 0 to 1.</param>
    /// <param name="hurry">True to play the animation three times as fast.</param>
    public RewardAnimation(SceneObject owner, Action<float> count, (Learner, UILearnerView)[] learners, SceneObject[] things, bool hurry)
    {
        (this.owner, this.count, this.learners, this.things) = (owner, count, learners, things);
        pause = things.Length == 0 ? 0 : Math.Min(ItemSeconds, MaxItemsSeconds / things.Length);
        length = Math.Max(NumbersFrom + NumbersTake, ThingsFrom + pause * things.Length + ThingTakes);
        Show(0);
        running = owner.Tween.Run(hurry ? length / 3 : length, share => Show(share * length));
    }

    /// <summary>True until all but the last changes are shown.</summary>
    public bool IsRunning => running.IsPlaying && shown < length - TailSeconds;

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
        // The main hero's level sound was played when the account got the experience.
        foreach ((Learner who, UILearnerView view) in learners) rises |= who.Show(view, share) && !who.IsPlayer;
        if (rises) AudioManager.Instance.PlaySound(Sounds.LevelUp);

        for (int i = 0; i < things.Length; i++)
            things[i].LocalScale = new(Ease.OutBack.At((time - ThingsFrom - i * pause) / ThingTakes));
        int now = pause == 0 ? 0 : Math.Clamp((int)((time - ThingsFrom) / pause) + 1, 0, things.Length);
        if (now > come) AudioManager.Instance.PlaySound(Sounds.CardTurned);
        come = now;
    }
}
