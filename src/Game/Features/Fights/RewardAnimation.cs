namespace Qelmarch.Game;

/// <summary>
/// Animation of the rewards: amounts and experience count up, then the items appear one by one. Everything shown depends only on the time that has
/// passed, so that a tap can jump to the end.
/// </summary>
sealed class RewardAnimation
{
    /// <summary>Seconds until the numbers begin to count up.</summary>
    const float NumbersStart = .25f;
    /// <summary>Seconds for which the numbers count up.</summary>
    const float NumbersSeconds = .9f;
    /// <summary>Seconds until the first item appears.</summary>
    const float ItemsStart = .6f;
    /// <summary>Seconds in which an item grows to its full size.</summary>
    const float GrowSeconds = .22f;
    /// <summary>Seconds between two items.</summary>
    const float ItemSeconds = .12f;
    /// <summary>Seconds in which all items have to appear; many of them follow each other faster.</summary>
    const float MaxItemsSeconds = 1.6f;
    /// <summary>Seconds at the end in which hardly anything changes any more.</summary>
    const float TailSeconds = .25f;

    readonly Action<float> count;
    readonly (Learner Hero, UILearnerView View)[] learners;
    /// <summary>Cells of the items.</summary>
    readonly SceneObject[] items;
    /// <summary>Seconds between two of these items.</summary>
    readonly float pause;
    /// <summary>Seconds of the whole animation.</summary>
    readonly float length;
    readonly Tween running;
    /// <summary>Time of the animation that is shown, in seconds.</summary>
    float shown;
    int shownItems;

    /// <param name="count">Shows a share of the amounts, from 0 to 1.</param>
    /// <param name="hurry">True to play the animation three times as fast.</param>
    public RewardAnimation(SceneObject owner, Action<float> count, (Learner, UILearnerView)[] learners, SceneObject[] items, bool hurry)
    {
        this.count = count;
        this.learners = learners;
        this.items = items;
        pause = items.Length == 0 ? 0 : Math.Min(ItemSeconds, MaxItemsSeconds / items.Length);
        length = Math.Max(NumbersStart + NumbersSeconds, ItemsStart + pause * items.Length + GrowSeconds);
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
        float share = Ease.OutQuad.At((time - NumbersStart) / NumbersSeconds);
        count(share);
        bool rises = false;
        // The main hero's level sound was played when the account got the experience.
        foreach ((Learner hero, UILearnerView view) in learners) rises |= hero.Show(view, share) && !hero.IsPlayer;
        if (rises) AudioManager.Instance.PlaySound(Sounds.LevelUp);

        for (int i = 0; i < items.Length; i++)
            items[i].LocalScale = new(Ease.OutBack.At((time - ItemsStart - i * pause) / GrowSeconds));
        int appeared = pause == 0 ? 0 : Math.Clamp((int)((time - ItemsStart) / pause) + 1, 0, items.Length);
        if (appeared > shownItems) AudioManager.Instance.PlaySound(Sounds.CardTurned);
        shownItems = appeared;
    }
}
