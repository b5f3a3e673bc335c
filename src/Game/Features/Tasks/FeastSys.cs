using System.Collections;

namespace Qelmarch.Game;

public sealed class UIFeastView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!;
    [Bind] public readonly Image Guests = null!;
    [Bind] public readonly SceneObject Picture = null!, Words = null!, Leave = null!;
}

/// <summary>The story is told, and everybody who came along sits down to eat. They stay: from now on the door of the game shows them too.</summary>
public sealed class FeastSys() : PageSys<FeastSys, UIFeastView>("uistory/uifeast", unloads: true)
{
    /// <summary>They have places of their own, or sleep at last.</summary>
    static readonly uint[] Seated = [ResHeroData.MainHero, 20061, 20062, 20063];
    const float SaidSeconds = .5f, Fades = .8f;
    /// <summary>So long he sees nothing but them at their table, unless he taps.</summary>
    const float Looks = 5;
    /// <summary>Whoever is still tapping his way through the last talk sees the table in full light before a tap counts.</summary>
    const float Unseen = 5.7f;

    /// <summary>Somebody new may have joined them since; and where the story begins anew, the table is empty.</summary>
    protected override void SysBuild() => Seat();

    protected override void SysEnter()
    {
        Seat();
        base.SysEnter();
    }

    /// <summary>The dearest first.</summary>
    static IEnumerable<HeroOneCS> Companions => Account.heroDataCS.heros.Where(static hero => !Seated.Contains(hero.id))
        .OrderByDescending(static hero => (hero.star, hero.level));

    static void Seat() => Guest.Invite(!Account.IsMainLineOver ? [] : Companions
        .Select(static hero => TableResMgr.GetRecordById<ResHeroData>(hero.id)?.source_name).OfType<string>());

    protected override void AddFunction()
    {
        View.Guests.Sprite = Assets.Sprite($"feast/guests/{string.Join(',', Companions.Select(static hero => hero.id))}");
        View.AddListeners(View.Close_Button, Sounds.Close, GoOn);
        AudioManager.Instance.PlayBgAudio(Sounds.Title);
        Run(TakeTaps());
    }

    IEnumerator TakeTaps()
    {
        View.Close_Button.Object.Active = false;
        yield return Wait.Seconds(Unseen);
        View.Close_Button.Object.Active = true;
    }

    /// <summary>A tap first brings the rest of the words at once, and only then leads away.</summary>
    void GoOn()
    {
        if (View.Leave.Get<Group>()!.Alpha > 0) GoHome();
        else
        {
            foreach (SceneObject line in View.Words.Children.Append(View.Leave))
            {
                line.StopTweens();
                line.Tween.FadeTo(1, SaidSeconds);
            }
            Pointer.Renew();
        }
    }

    /// <summary>Back among them. Only then comes whoever has joined for the last task, and his errand leads to what is left in the ledger.</summary>
    void GoHome()
    {
        MapSceneSys.Instance.PlayTune();
        SilenceSys.Keep(Looks);
        View.Close_Button.Object.Active = false;
        View.Picture.Tween.FadeTo(0, Fades).Then(Close);
    }
}
