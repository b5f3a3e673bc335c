namespace Qelmarch.Game;

/// <summary>Somebody who belongs to the picture of a page: he stands there, and now and then does what he is there for.</summary>
public sealed class Bystander : Component
{
    const string Resting = "idle";

    [Setting] public int Who;
    /// <summary>One of his movements in a fight.</summary>
    [Setting] public string Does = Resting;
    /// <summary>Seconds from one time to the next. 0: he never stops.</summary>
    [Setting] public float Every;
    /// <summary>Seconds until the first time, so that two of them can take turns.</summary>
    [Setting] public float Start;

    Animator? figure;
    uint shown;
    float left;

    public void Show(uint who)
    {
        if (shown == who) return;
        if (figure.Exists()) figure.Object.Destroy();
        shown = who;
        Animator? fresh = figure = BattleUISys.CreateHeroStandModel(who, Object)?.Get<Animator>();
        if (Every == 0 && fresh != null)
        {
            fresh.First = Does;
            fresh.Play(Does);
        }
        else if (fresh != null) fresh.Ended += _ => fresh.Play(Resting);   // he may end his stroke after somebody has taken his place
        left = Start;
    }

    protected override void OnStart()
    {
        if (Who != 0) Show((uint)Who);
    }

    protected override void OnUpdate()
    {
        if (Every == 0 || (left -= Clock.RealStep) > 0) return;
        left = Every;
        figure?.Play(Does);
    }
}
