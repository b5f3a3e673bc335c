namespace Qelmarch.Game;

/// <summary>A figure in the picture of a page that plays one of its movements now and then.</summary>
public sealed class Bystander : Component
{
    const string Resting = "idle";

    /// <summary>Hero or monster whose figure stands there at first; 0 leaves the place empty.</summary>
    [Setting] public int Who;
    /// <summary>Name of the movement, as in fights.</summary>
    [Setting] public string Does = Resting;
    /// <summary>Seconds from one movement to the next; 0 repeats it without a pause.</summary>
    [Setting] public float Every;
    /// <summary>Seconds until the first movement, so that two figures can take turns.</summary>
    [Setting] public float Start;

    Animator? figure;
    uint shown;
    /// <summary>Seconds until the next movement.</summary>
    float left;

    /// <param name="who">0 leaves the place empty.</param>
    public void Show(uint who)
    {
        if (shown == who) return;
        if (figure.Exists()) figure.Object.Destroy();
        shown = who;
        left = Start;
        figure = BattleUISys.CreateHeroStandModel(who, Object)?.Get<Animator>();
        if (figure is not { } created) return;
        if (Every == 0)
        {
            created.First = Does;
            created.Play(Does);
        }
        else created.Ended += _ => created.Play(Resting);   // not the field, which may hold another figure by then
    }

    protected override void OnStart()
    {
        if (Who != 0) Show((uint)Who);
    }

    protected override void OnUpdate()
    {
        if (Every == 0) return;
        left -= Clock.RealStep;
        if (left > 0) return;
        left = Every;
        figure?.Play(Does);
    }
}
