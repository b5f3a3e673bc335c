namespace Qelmarch.Game;

/// <summary>An effect around the chosen cell of a list.</summary>
public sealed class ChoiceFrame : Component
{
    [Ref(typeof(ResGameResInfo))] const uint AroundItem = 11000005;
    /// <summary>Effect around the face of a hero.</summary>
    [Ref(typeof(ResGameResInfo))] public const uint AroundHero = 11000006;
    /// <summary>Pixels by which the effects shine beyond the window of a list.</summary>
    const float Glow = 8;

    SceneObject? frame;

    /// <summary>Moves the effect to each cell that is chosen, and fires a message with the cell.</summary>
    /// <param name="mark">Name of the cell's own mark, on which the effect stands.</param>
    public static void Follow(ScrollViewLooper list, GameMsgID choice, string mark = "Select_Image", uint effect = AroundItem)
    {
        ChoiceFrame own = list.Object.GetOrAdd<ChoiceFrame>();
        list.scrollRect.Viewport.Get<Mask>()!.Margin = Glow;
        list.onCellSelected = (cell, _, isChosen) =>
        {
            if (!isChosen) return;
            if (cell.Object.FindByName(mark) is { } place) own.MoveTo(place, effect);
            Notify.Event.Fire(choice, new GameNotify { objContent = cell });
        };
    }

    void MoveTo(SceneObject place, uint effect)
    {
        if (!frame.Exists()) frame = UICommonSys.Show(effect, place);
        else if (frame.Parent != place) frame.MoveTo(place, keepPlace: false);
    }
}
