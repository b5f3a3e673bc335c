namespace Qelmarch.Game;

/// <summary>A figure in the picture of a page that plays one of its movements now and then.</summary>
public sealed class Bystander : Component
{
    const string Resting = "idle";

    [Setting] public int Who;
    /// <summary>Name of the movement, as in fights.</summary>
    [Setting] public string Does = Resting;
    /// <summary>Seconds from one movement to the next; 0 repeats it without a pause.</summary>
    [Setting] public float Every;
    /// <summary>Seconds until the first movement, so that two figures can take turns.</summary>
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
        else if (fresh != null) fresh.Ended += _ => fresh.Play(Resting);   // the figure, not the field: Show may have replaced it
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
