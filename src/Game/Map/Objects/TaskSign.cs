using System.Numerics;

namespace Qelmarch.Game;

/// <summary>The sign over the NPC with whom the followed task goes on. A tap on it means the NPC.</summary>
static class TaskSign
{
    [Ref(typeof(ResGameResInfo))] const uint Sign = 11200003;
    /// <summary>Height of the sign's lower edge over the place where the NPC stands, in units.</summary>
    const float SignHeight = 1.1f;
    /// <summary>Height of the sign's middle over the place where the NPC stands, in units.</summary>
    const float MiddleHeight = 1.55f;
    /// <summary>Units from the sign's middle within which a tap hits it.</summary>
    const float TapReach = .4f;

    /// <summary>The sign, as a part of the NPC's figure; null when there is none.</summary>
    public static SceneObject? Shown { get; private set; }

    /// <summary>The NPC whose sign is at this place of the map; null when no sign is there.</summary>
    public static Plant2D? At(Vector2 place)
    {
        if (!Shown.Exists()) return null;
        Vector2 off = place - new Vector2(Shown.WorldPosition.X, Shown.WorldPosition.Y + MiddleHeight);
        return Math.Abs(off.X) < TapReach && Math.Abs(off.Y) < TapReach ? Shown.GetAbove<Plant2D>() : null;
    }

    /// <summary>Hangs the sign over an NPC; null takes it away.</summary>
    public static void Hang(Npc2D? npc)
    {
        if (Shown.Exists())
        {
            if (Shown.Parent == npc?.Look) return;
            Shown.Destroy();
        }
        Shown = null;
        if (npc?.Look is not { } figure) return;
        Shown = new("TaskSign", figure);
        MapLook.AddEffect(Shown, npc.Get<FootLine>()!, Sign, SignHeight, above: 1);
    }
}
