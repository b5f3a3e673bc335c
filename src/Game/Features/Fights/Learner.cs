namespace Qelmarch.Game;

/// <summary>Hero who gains experience.</summary>
sealed class Learner(HeroOneCS hero)
{
    [Ref(typeof(ResGameResInfo))] const uint Burst = 11000008;

    readonly double before = ProgressOf(hero);
    /// <summary>Levels gained so far in the animation.</summary>
    int shownGain;

    public uint Id => hero.id;
    public bool IsPlayer => hero.is_player;

    /// <summary>Shows the level after a share of the experience. True when the hero has just risen a level.</summary>
    public bool Show(UILearnerView view, float share)
    {
        double now = before + (ProgressOf(hero) - before) * share;
        int level = (int)now;
        int gain = level - (int)before;
        view.Level.Text = level.ToString();
        view.Fill.Fill = (float)(now - level);
        view.Risen.Active = gain > 0;
        bool rises = gain > shownGain;
        if (rises && shownGain == 0)
        {
            UICommonSys.PlayEffectAt(Burst, view.Light);
            view.Risen.LocalScale = new(2);
            view.Risen.Tween.ScaleTo(1, .22f).With(Ease.OutBack);
        }
        shownGain = gain;
        return rises;
    }

    /// <summary>Level with the experience as a fraction: 7.5 is halfway from level 7 to 8.</summary>
    static double ProgressOf(HeroOneCS hero)
    {
        uint needed = Math.Max(GameUtil.GetLevelExp(hero.level, hero.is_player), 1);
        return hero.level + Math.Min(hero.exp / (double)needed, .999);   // a full bar isn't the next level
    }
}
