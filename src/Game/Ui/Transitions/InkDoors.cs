namespace Qelmarch.Game;

/// <summary>Two pictures of ink that close over the page from both sides, and open again.</summary>
static class InkDoors
{
    /// <summary>Share of the screen's width that each picture moves until it is out of sight.</summary>
    const float Meeting = .58f;
    /// <summary>Seconds in which the closed pictures move out of sight.</summary>
    const float PartSeconds = .34f;

    /// <param name="share">0 when they are out of sight, 1 when they are closed.</param>
    public static void Close(Image left, Image right, float share)
    {
        float away = left.Object.Rect!.Size.X * (1 - Meeting * share * share);
        left.Object.Rect.AnchoredPosition = new(-away, 0);
        right.Object.Rect!.AnchoredPosition = new(away, 0);
    }

    /// <summary>Opens the closed pictures.</summary>
    public static void Part(Image left, Image right)
    {
        Close(left, right, 1);
        foreach (SceneObject side in (ReadOnlySpan<SceneObject>)[left.Object, right.Object])
        {
            float wide = side.Rect!.Size.X;
            side.StopTweens(withBelow: false);
            side.Active = true;
            side.Tween.SlideTo(new(side == left.Object ? -wide : wide, 0), PartSeconds).With(Ease.OutQuad).Then(() => side.Active = false);
        }
    }
}
