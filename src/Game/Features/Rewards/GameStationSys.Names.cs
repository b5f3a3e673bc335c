using System.Collections;

namespace Qelmarch.Game;

public sealed class MapLockItemView : BaseUIView
{
    [Bind] public readonly Label Lock_Text = null!;
}

// The name of the map that the player has entered.
public sealed partial class GameStationSys
{
    /// <summary>Seconds after entering a map until its name appears.</summary>
    const float SecondsBeforeName = 1;
    /// <summary>Seconds for which the name is shown.</summary>
    const float NameSeconds = 3;

    /// <summary>Sign with the name of the map; null before the game has begun.</summary>
    MapLockItemView? mapLockItem;
    /// <summary>Shows and hides the sign; null before the first map.</summary>
    Routine? naming;

    public void ShowMapTips(string name)
    {
        naming?.Stop();
        naming = Run(Show());

        IEnumerator Show()
        {
            if (mapLockItem == null) yield break;
            mapLockItem.Object.Active = false;
            yield return Wait.Seconds(SecondsBeforeName);
            mapLockItem.Lock_Text.Text = string.Join('\n', name.AsEnumerable());   // written from top to bottom
            for (float left = NameSeconds; left > 0; left -= Clock.Step)
            {
                // Not over pages and the panel of challenges, which the player may open meanwhile.
                mapLockItem.Object.Active = !CGameRoot.HasSystemOn2() && !MainGamePageSys.Instance.ShowsChallenges;
                yield return null;
            }
            mapLockItem.Object.Active = false;
        }
    }
}
