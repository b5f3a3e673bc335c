using System.Globalization;
using System.Numerics;
using Qelmarch.Engine;
using Qelmarch.Game;

namespace Qelmarch.Stage;

/// <summary>What somebody does before the screen: looks, taps, goes back. Nothing else of the game is in his reach.</summary>
sealed class Touch(Session game)
{
    /// <summary>Until he has seen what a tap did.</summary>
    const double Look = .25;
    /// <summary>Nobody taps the same button longer.</summary>
    const int MostTaps = 60;
    const float Lines = 8;

    readonly Dictionary<string, int> taps = [];

    /// <summary>What he has tapped, the most often first: whatever eats taps wants a better button.</summary>
    public IEnumerable<string> Taps => taps.OrderByDescending(static one => one.Value).Select(static one => $"{one.Value,5}  {one.Key}");

    public static bool Sees(string name) => Target.Read(name).Seen != null;

    /// <summary>Empty where nothing is to be read.</summary>
    public static string Read(string name) => Target.Read(name).Seen?.Get<Label>() is { } label ? Target.Plain(label.Text) : "";

    /// <summary>A price as it is written: "850", "2.5万". 0 for anything else.</summary>
    public static ulong Amount(string text)
    {
        double unit = text.EndsWith('万') ? 1e4 : text.EndsWith('亿') ? 1e8 : 1;
        return double.TryParse(text.TrimEnd('万', '亿'), CultureInfo.InvariantCulture, out double number) ? (ulong)Math.Round(number * unit) : 0;
    }

    public static bool IsLit(SceneObject? mark) => mark is { IsActive: true };

    /// <summary>Everything with a red dot, by the button that it hangs on.</summary>
    public static IEnumerable<SceneObject> Glowing()
    {
        Sprite? dot = Assets.Sprite("kit/dot");
        return Target.All<Image>().Where(image => image.Sprite == dot).Select(static image => Pointer.HandlerOf<IClickHandler>(image.Object))
            .OfType<SceneObject>().Distinct();
    }

    /// <summary>False when it isn't there, or something lies over it.</summary>
    public bool Tap(string name) => Target.Read(name).Seen is { } thing && Tap(thing);

    public bool Tap(SceneObject thing)
    {
        if (Target.PointOn(thing) is not { } point) return false;
        taps[thing.Name] = taps.GetValueOrDefault(thing.Name) + 1;
        game.Tap(point);
        game.Pass(Look);
        return true;
    }

    /// <summary>Again and again, as long as it does something that he can read there.</summary>
    public void TapWhile(string name, Func<string> does)
    {
        for (int i = 0; i < MostTaps; i++)
        {
            string before = does();
            if (!Tap(name) || does() == before) return;
        }
    }

    /// <summary>Where the game asks how many: as many as there are.</summary>
    public void TakeAll()
    {
        if (Target.Read("Select_Slider").Seen is not { } bar) return;
        game.Drag(At(bar.Rect!.Low.X + 1), At(bar.Rect.High.X));
        Tap("Ok_Btn");

        Vector2 At(float across) => Camera.Interface!.ToScreen(bar.ToWorld(new Vector2(across, 0)));
    }

    /// <summary>Where he may have one of several.</summary>
    public void TakeFirst()
    {
        if (Target.All<UISelItemCellView>().FirstOrDefault() is { } choice && Tap(choice.SelToggle.Object)) Tap("SelOkBtn_Button");
    }

    /// <summary>The wheel, over a list: to what stands further down.</summary>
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

    /// <summary>Until he stands on the map again, with nothing over it.</summary>
    public void BackToMap()
    {
        for (int i = 0; i < MostTaps && (CGameRoot.mCurState != SystemEnum.Main || CGameRoot.HasSystemOn2()); i++) Back();
    }
}
