using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that open and leave all pages that buttons lead to.</summary>
static class VisitSteps
{
    /// <summary>Seconds that pages need to open and close.</summary>
    const double Breath = .4;
    /// <summary>Most seconds that a new map may take to load.</summary>
    const double Longest = 15;
    /// <summary>Most pages that one tap can open on top of each other.</summary>
    const int MostDoors = 5;

    [Step("visit [NAME,…]", "taps every button in sight except these, and closes what opens")]
    static void Visit(Session game, string but = "")
    {
        game.EnsureRunning();
        Settle(game);
        string[] here = [.. InSight().Select(Path)], others = but.Split(',');
        string[] visited = [.. here.Where(path => !others.Contains(Name(path)))];
        Console.WriteLine($"  {string.Join(", ", visited.Select(Name))}");
        foreach (string button in visited)
        {
            Tap(game, InSight().First(seen => Path(seen) == button));
            for (int doors = 0; !IsBack(here); doors++)
            {
                // New buttons with the key Escape lead back. A button that opened nothing but only switched is tapped again.
                Button way = InSight().FirstOrDefault(seen => seen.Key is Key.Escape or Key.Either && !here.Contains(Path(seen)))
                    ?? InSight().FirstOrDefault(seen => Path(seen) == button)
                    ?? throw new StepException($"{button} leads to where no way leads back");
                if (doors == MostDoors) throw new StepException($"{button} leads to where {way.Object} doesn't lead back: {Difference(here)}");
                Tap(game, way);
            }
        }
    }

    /// <summary>Taps all that can be tapped, in a random order. Any fault of the game ends the run.</summary>
    [Step("meddle TIMES [NAME,…]", "taps random things in sight except these")]
    static void Meddle(Session game, int times, string but = "")
    {
        game.EnsureRunning();
        string[] others = but.Split(',');
        for (int i = 0; i < times; i++)
        {
            (string Name, Vector2 Place)[] things =
            [
                .. from canvas in Renderer.All.OfType<Canvas>().ToArray()
                   from thing in canvas.Object.AllBelow<Component>()
                   where thing is IClickHandler and not Control { Interactable: false } && !others.Contains(thing.Object.Name)
                   let place = Pointer.PlaceOn(thing.Object, Camera.Interface!)
                   where place != null
                   select (thing.Object.ToString(), place.Value),
            ];
            if (things.Length > 0)
            {
                (string name, Vector2 place) = Chance.Of(things);
                Console.WriteLine($"  {name}");
                game.Tap(place);
                Settle(game);
            }
            game.Pass(Chance.Whole(0, 3) * Breath / 2);
        }
    }

    static bool IsBack(string[] here) => CGameRoot.mCurState == SystemEnum.Main && !CGameRoot.HasSystemOn2() && Difference(here) == "";

    static string Difference(string[] here)
    {
        string[] now = [.. InSight().Select(Path)];
        return string.Join(", ", now.Except(here).Select(path => $"now {path}").Concat(here.Except(now).Select(path => $"no more {path}")));
    }

    static void Tap(Session game, Button button)
    {
        game.Tap(PlaceOn(button)!.Value);
        Settle(game);
    }

    static void Settle(Session game)
    {
        game.Pass(Breath);
        if (!game.PassUntil(static () => !MaskTransfer.Instance.IsTransferring && !CGameRoot.SystemIsOn(SystemEnum.Loading), Longest))
            throw new StepException("It never arrives");
    }

    /// <summary>Buttons that a tap would reach.</summary>
    static Button[] InSight() =>
    [
        .. from canvas in Renderer.All.Reverse().OfType<Canvas>().ToArray()
           from button in canvas.Object.AllBelow<Button>()
           where button is { IsLive: true, Interactable: true } && PlaceOn(button) != null
           select button,
    ];

    static Vector2? PlaceOn(Button button) => Pointer.PlaceOn(button.Object, Camera.Interface!);

    static string Path(Button button) => button.Object.ToString();
    static string Name(string path) => path[(path.LastIndexOf('/') + 1)..];
}
