using System.Globalization;
using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>All that a player can do: look at the screen, tap and go back. The stage's player uses nothing else.</summary>
sealed class Touch(Session game)
{
    /// <summary>Seconds that the player looks at the screen before each tap. Buttons that have only just appeared ignore taps.</summary>
    const double Look = .25;
    /// <summary>Most taps on the same button in a row.</summary>
    const int MostTaps = 60;
    /// <summary>Lines by which one turn of the mouse wheel scrolls.</summary>
    const float Lines = 8;

    readonly Dictionary<string, int> taps = [];

    /// <summary>Tapped controls with their number of taps, the most tapped first. Many taps are a sign of an awkward page.</summary>
    public IEnumerable<string> Taps => taps.OrderByDescending(static one => one.Value).Select(static one => $"{one.Value,5}  {one.Key}");

    public static bool Sees(string name) => Target.Read(name).Seen != null;

    /// <summary>Text of a label; empty when it isn't visible.</summary>
    public static string Read(string name) => Target.Read(name).Seen?.Get<Label>() is { } label ? Target.Plain(label.Text) : "";

    /// <summary>Number that a price stands for, such as "850" or "2.5万"; 0 for other texts.</summary>
    public static ulong Amount(string text)
    {
        double unit = text.LastOrDefault() switch { '万' => 1e4, '亿' => 1e8, _ => 1 };
        return double.TryParse(text.TrimEnd('万', '亿'), CultureInfo.InvariantCulture, out double number) ? (ulong)Math.Round(number * unit) : 0;
    }

    public static bool IsLit(SceneObject? mark) => mark is { IsActive: true };

    /// <summary>Buttons with a red dot.</summary>
    public static IEnumerable<SceneObject> Glowing()
    {
        Sprite? dot = Assets.Sprite("kit/dot");
        return Target.All<Image>().Where(image => image.Sprite == dot).Select(static image => Pointer.HandlerOf<IClickHandler>(image.Object))
            .OfType<SceneObject>().Distinct();
    }

    /// <summary>Taps a control. False when it isn't visible or something covers it.</summary>
    public bool Tap(string name) => Target.Read(name).Seen is { } thing && Tap(thing);

    public bool Tap(SceneObject thing)
    {
        Wait();
        if (Target.PointOn(thing) is not { } point) return false;
        taps[thing.Name] = taps.GetValueOrDefault(thing.Name) + 1;
        game.Tap(point);
        return true;
    }

    /// <summary>Taps a button again and again as long as the text that `does` reads changes.</summary>
    public void TapWhile(string name, Func<string> does)
    {
        for (int i = 0; i < MostTaps; i++)
        {
            string before = does();
            if (!Tap(name) || does() == before) return;
        }
    }

    /// <summary>Drags the slider of the page that asks for an amount to its end, and confirms.</summary>
    public void TakeAll()
    {
        if (Target.Read("Select_Slider").Seen is not { } bar) return;
        game.Drag(At(bar.Rect!.Low.X + 1), At(bar.Rect.High.X));
        Tap("Ok_Btn");

        Vector2 At(float across) => Camera.Interface!.ToScreen(bar.ToWorld(new Vector2(across, 0)));
    }

    /// <summary>Takes the first item on the page that offers one of several.</summary>
    public void TakeFirst()
    {
        if (Target.All<UISelItemCellView>().FirstOrDefault() is { } choice && Tap(choice.SelToggle.Object)) Tap("SelOkBtn_Button");
    }

    /// <summary>Scrolls a list down with the mouse wheel.</summary>
    public void Turn(SceneObject list)
    {
        if (Target.PointOn(list) is { } point) game.Turn(point, -Lines);
        game.Pass(Look);
    }

    /// <summary>Lets the game run for as long as one look takes.</summary>
    public void Wait() => game.Pass(Look);

    public void Back()
    {
        game.Press(Key.Escape);
        game.Pass(Look);
    }

    /// <summary>Closes pages until only the map is open.</summary>
    public void BackToMap()
    {
        for (int i = 0; i < MostTaps && (CGameRoot.mCurState != SystemEnum.Main || CGameRoot.HasSystemOn2()); i++) Back();
    }
}
