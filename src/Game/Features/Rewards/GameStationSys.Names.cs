using System.Collections;

namespace Qelmarch.Game;

/// <summary>The name of a place just entered.</summary>
public sealed class MapLockItemView : BaseUIView
{
    [Bind] public readonly Label Lock_Text = null!;
}

// Where the player has come to.
public sealed partial class GameStationSys
{
    /// <summary>Seconds before the name of a place appears.</summary>
    const float BeforeName = 1;
    /// <summary>Seconds for which the name can be read.</summary>
    const float NameSeconds = 3;
    /// <summary>Seconds in which the name fades in or out.</summary>
    const float FadeSeconds = .25f;

    MapLockItemView? name;
    Routine? naming;

    /// <summary>True while the name of a place can be read.</summary>
    public bool ShowsPlace => name is { Object.Active: true };

    /// <summary>Hides the name: the player looks at something else there.</summary>
    public void StopNaming()
    {
        naming?.Stop();
        if (name != null) name.Object.Active = false;
    }

    /// <summary>Writes the name of a place from top to bottom beside the map.</summary>
    public void ShowMapTips(string place)
    {
        StopNaming();
        naming = Run(Tell());

        IEnumerator Tell()
        {
            yield return Wait.Seconds(BeforeName);
            while (Attention.IsOnTheScene) yield return null;
            if (name == null || CGameRoot.HasSystemOn2()) yield break;
            name.Lock_Text.Text = string.Join('\n', place.AsEnumerable());
            name.Object.Active = true;
            name.Object.GetOrAdd<Group>().Alpha = 0;
            name.Object.Tween.FadeTo(1, FadeSeconds);
            yield return Wait.Seconds(NameSeconds);
            name.Object.Tween.FadeTo(0, FadeSeconds).Then(() => name.Object.Active = false);
        }
    }
}
