namespace Qelmarch.Game;

/// <summary>Hero who gains experience. Progress is a number: 7.5 is halfway from level 7 to 8.</summary>
sealed class Learner(HeroOneCS hero)
{
    [Ref(typeof(ResGameResInfo))] const uint Burst = 11000008;

    readonly double before = Standing(hero);
    int risen;

    public uint Id => hero.id;
    public bool IsPlayer => hero.is_player;

    /// <summary>Shows the level after a share of the experience. True when the hero has just risen a level.</summary>
    public bool Show(UILearnerView view, float share)
    {
        double now = before + (Standing(hero) - before) * share;
        int level = (int)now, gained = level - (int)before;
        view.Level.Text = level.ToString();
        view.Fill.Fill = (float)(now - level);
        view.Risen.Active = gained > 0;
        bool rises = gained > risen;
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
