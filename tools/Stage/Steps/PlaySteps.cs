/*
 * Carries out single script steps on a `Session`: starting and ending the game, setting its clock
 * and chance, sending input, and checking or saving what is on the screen. Controls arrive as
 * `Target` values, whose `Seen` tells what is visible and whose `Reach` gives the pixel to tap or
 * throws. Waiting goes through `Pass` and `PassUntil`, which move the game on. `Enter` is itself a
 * list of such steps, read from text by `StepBook`. A check that fails throws a `StepException`.
 */
using System.Globalization;
using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>Steps that do what a player can do, and check what a player sees.</summary>
static class PlaySteps
{
    /// <summary>Steps from a new game to the first map.</summary>
    static readonly string[] FirstTaps =
    [
        "new", "until Start", "wait 2", "tap \"用户协议\"", "tap \"我已阅读并同意\"", "tap \"点任意处收起\"", "wait .3", "tap \"开门\"",
        "until Main 10", "until Story 10", "wait .5", "tap \"跳过\"", "tap \"跳过\"", "until Guide 10",
        "tap NextClick_Btn", "wait .5", "press Escape", "wait .5", "press Escape", "wait .5",
    ];

    [Step("new", "starts the game for a new player")]
    static void New(Session game) => game.Start();

    [Step("enter", "starts the game for a new player and taps through terms, first talk and first guide")]
    static void Enter(Session game)
    {
        // Each entry is parsed like a line of a script, so a change to a step's name or arguments
        // must be made in the list too. The first step that throws ends the sequence.
        foreach (string tap in FirstTaps) StepBook.Read(tap)(game);
    }

    [Step("use DIR", "starts the game with the saves in this folder, and changes them: take a copy")]
    static void Use(Session game, string folder) => game.Start(folder);

    [Step("restart [\"text\" | PATH]", "closes the game, by a tap there or without, and starts it again for the same player")]
    static void Restart(Session game, Target? way = null)
    {
        // With a target, the tap itself has to end the game, or the step fails; without one, the
        // game is restarted directly.
        if (way != null && !game.EndsBy(way.Reach())) throw new StepException("The game goes on");
        game.Restart();
    }

    [Step("away HOURS", "closes the game, and starts it again for the same player after this time")]
    static void Away(Session game, double hours) => game.Restart(TimeSpan.FromHours(hours));

    [Step("seed N", "sets the seed for everything that depends on chance")]
    static void Seed(Session game, ulong seed)
    {
        // The session keeps the seed, and `Chance` takes it at once, so it also counts for a game
        // that is already running.
        game.Seed = seed;
        Chance.Seed(seed);
    }

    [Step("date YYYY-MM-DD HH:MM", "sets the game's clock")]
    static void Date(Session game, string date)
    {
        if (!DateTime.TryParseExact(date, "yyyy-MM-dd HH:mm", CultureInfo.InvariantCulture, DateTimeStyles.None, out DateTime set))
            throw new StepException("A date looks like 2026-03-02 09:00");
        // `Date` stands for the moment the game started, so the seconds already played are taken
        // off. Asking for 09:00 after 90 seconds stores 08:58:30, while `PlatformTime` gets 09:00
        // itself. Before the start nothing has to be taken off.
        game.Date = game.IsRunning ? set.AddSeconds(-Clock.SinceStart) : set;
        if (game.IsRunning) PlatformTime.Set(set);
    }

    [Step("until NAME [SECONDS]", "waits until a page is open, by its name in SystemEnum")]
    static void Until(Session game, SystemEnum state, double seconds = 30)
    {
        // The message lists the current state first and then the pages that overlap it, to show
        // where the game got stuck.
        if (!game.PassUntil(() => CGameRoot.SystemIsOn(state), seconds))
            throw new StepException($"Not within {seconds} s. Open: {string.Join(", ", CGameRoot.mOverlapState.Prepend(CGameRoot.mCurState))}");
    }

    [Step("size WIDTH HEIGHT", "changes the size of the window; at first it is 1334 x 750")]
    static void Size(Session game, int width, int height) => game.Resize(new(width, height));

    [Step("wait SECONDS", "lets time pass in the game")]
    static void Wait(Session game, double seconds) => game.Pass(seconds);

    [Step("tap \"text\" | PATH | X,Y", "taps there; fails when the tap would miss")]
    static void Tap(Session game, Target target)
    {
        game.EnsureRunning();
        // The result is ignored on purpose: a point passes at once, and a control that is still
        // missing after a second makes `Reach` throw with the reason.
        game.PassUntil(() => target.At != null || target.Seen != null, 1);   // an ultimate hides the buttons for a moment
        game.Tap(target.Reach());
    }

    /// <summary>
    /// Scripts count Y from the top and the engine from the bottom, so both ends go through
    /// `Target.Pixel`: on a screen 750 high, 100,50 becomes 100,700.
    /// </summary>
    [Step("drag X,Y X,Y", "drags from one point to another")]
    static void Drag(Session game, Vector2 from, Vector2 to) => game.Drag(Target.Pixel(from), Target.Pixel(to));

    [Step("wheel X,Y LINES", "turns the mouse wheel there; a number below 0 scrolls down")]
    static void Wheel(Session game, Vector2 at, float lines)
    {
        game.EnsureRunning();
        game.Turn(Target.Pixel(at), lines);
    }

    [Step("press KEY", "presses a key: Escape, Enter …")]
    static void Press(Session game, Key key) => game.Press(key);

    [Step("type \"text\"", "types into the chosen text field")]
    static void Type(Session game, string text)
    {
        game.EnsureRunning();
        // Typing needs a text field that has been chosen before, for instance by a "tap".
        if (Input.TextArea == null) throw new StepException("Nothing takes text");
        Input.Type(text);
        game.Pass(.05);
    }

    [Step("expect \"text\" | PATH", "fails unless the player can see it")]
    static void Expect(Session game, Target target)
    {
        game.EnsureRunning();
        // Only the exception matters here; the object found isn't used. This asks whether the
        // target is visible, not whether a tap would reach it.
        target.Find();
    }

    [Step("await \"text\" | PATH", "waits until the player can see it")]
    static void Await(Session game, Target target)
    {
        if (!game.PassUntil(() => target.Seen != null, 20)) target.Find();   // `Find` fails with the reason
    }

    [Step("seek \"text\" \"text\" | PATH", "taps the second until the player can see the first")]
    static void Seek(Session game, Target wanted, Target draw)
    {
        const int Most = 40;
        // Looks before each tap, so nothing is tapped when the target is already there. Each tap
        // is followed by .3 seconds, and after the fortieth there is one more look before the step
        // gives up.
        for (int i = 0; wanted.Seen == null; i++, game.Pass(.3))
        {
            if (i == Most) throw new StepException($"It didn't come in {Most} tries");
            game.Tap(draw.Reach());
        }
    }

    [Step("shot NAME", "saves a picture of the screen")]
    static void Shot(Session game, string name) => Console.WriteLine($"  {game.Shoot(name)}");

    [Step("film NAME SECONDS COUNT [AREA]", "saves pictures of the next seconds side by side; AREA is a part of the screen: X,Y,WIDTH,HEIGHT")]
    static void Film(Session game, string name, double seconds, int moments, string part = "0,0,1334,750")
    {
        // The last two numbers are a width and a height, not a right and lower edge. The invariant
        // culture keeps the point as decimal sign on every machine.
        float[] edges = [.. part.Split(',').Select(static edge => float.Parse(edge, CultureInfo.InvariantCulture))];
        Console.WriteLine($"  {game.Film(name, seconds, moments, SkiaSharp.SKRect.Create(edges[0], edges[1], edges[2], edges[3]))}");
    }

    [Step("state [RECORD]", "prints the state of the game as JSON, or a record of the save, such as HeroDataCS")]
    static void State(Session game, string record = "")
    {
        game.EnsureRunning();
        // The `??` belongs to the second branch alone: an unknown record fails, while an empty
        // name prints the whole state.
        Console.WriteLine(record == "" ? StateLine.Write() : StateLine.Write(record) ?? throw new StepException($"No save has a {record}"));
    }
}
