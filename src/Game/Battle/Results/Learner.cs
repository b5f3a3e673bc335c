namespace Qelmarch.Game;

/// <summary>Somebody who is about to gain experience. Where he stands is a number: half way from level 7 to 8 is 7.5.</summary>
sealed class Learner(HeroOneCS hero)
{
    [Ref(typeof(ResGameResInfo))] const uint Burst = 11000008;

    readonly double before = Standing(hero);
    int risen;

    public uint Id => hero.id;
    public bool IsPlayer => hero.is_player;

    /// <summary>
    /// Shows how far he has got when this share of the experience has reached him. True: he has just risen a level, and it was worth the way.
    /// </summary>
    public bool Show(UILearnerView view, float share)
    {
        double now = before + (Standing(hero) - before) * share;
        int level = (int)now, gained = level - (int)before;
        view.Level.Text = level.ToString();
        view.Fill.Fill = (float)(now - level);
        bool isMilestone = gained > 0;
        view.Risen.Active = isMilestone;
        bool rises = isMilestone && gained > risen;
        if (rises && risen == 0)
        {
            UICommonSys.PlayEffectAt(Burst, view.Light);
            view.Risen.LocalScale = new(2);
            view.Risen.Tween.ScaleTo(1, .22f).With(Ease.OutBack);
        }
        risen = gained;
        return rises;
    }

    static double Standing(HeroOneCS hero) =>
        hero.level + Math.Min(hero.exp / (double)Math.Max(GameUtil.GetLevelExp(hero.level, hero.is_player), 1), .999);
}
