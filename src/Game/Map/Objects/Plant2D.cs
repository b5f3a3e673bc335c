using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>
/// Something on a map that the role can meet. Whether it is there now is asked anew each time the map is entered: the account remembers
/// who was beaten and what was taken.
/// </summary>
public abstract class Plant2D : Component
{
    /// <summary>Who comes this near touches it.</summary>
    const float ContactRadius = .5f;
    const float Middle = .3f;
    /// <summary>A finger is wider than a field mouse.</summary>
    const float TapWidth = .9f, LeastTapHeight = .7f, NameHeight = .42f, Sole = .35f;

    /// <summary>Everything that is seen of it; null while it isn't there.</summary>
    public SceneObject? Look { get; private set; }
    protected FootLine Line { get; private set; } = null!;
    /// <summary>Where the plan of the map has it.</summary>
    protected MapPlace Place { get; private set; } = null!;

    /// <summary>Its number among everything that stands on maps: saves remember it.</summary>
    public uint uid { get; private set; }
    /// <summary>Who or what it is, by the table of its kind. Chance may decide that, and the account may remember what it decided.</summary>
    public uint plantId { get; protected set; }
    public bool mNeedPlant { get; private set; }
    public bool HadPlant => Look != null;

    /// <summary>How far off the role stops who wants something of it.</summary>
    public virtual float GetRadio => 1;
    public Vector2 Position => new(Object.WorldPosition.X, Object.WorldPosition.Y);
    /// <summary>Whoever stands no farther behind it than this is meant by a tap on both.</summary>
    protected virtual float Modesty => 0;
    /// <summary>Where one sees it: who makes room for the role is a step beside his place.</summary>
    public Vector2 Seen => Look?.WorldPosition is { } place ? new(place.X, place.Y) : Position;

    protected static CNetSys Account => CNetSys.Instance;
    protected static MapSceneSys Map => MapSceneSys.Instance;

    internal void Set(MapPlace place, uint number)
    {
        (Place, uid, Line) = (place, number, Object.GetOrAdd<FootLine>());
        Object.LocalPosition = new(MapLand.ToWorld(place.At), 0);
        plantId = GetPlantID();
    }

    /// <summary>Is it there now?</summary>
    public void InitPlant()
    {
        if (plantId == 0) plantId = GetPlantID();
        mNeedPlant = IsPlant();
        if (!mNeedPlant) Clear2D();
    }

    public bool CanPlant => mNeedPlant && !HadPlant;

    /// <summary>Comes into sight.</summary>
    public void Plant()
    {
        if (!CanPlant) return;
        Look = new("Look", Object);
        if (OnPlant(Look) is not { } height)
        {
            Clear2D();
            return;
        }
        Look.Add(new CircleCollider { Radius = ContactRadius, Offset = new(0, Middle) });
        height = Math.Max(height, LeastTapHeight);
        var tap = new BoxCollider { Size = new(TapWidth, height + Sole), Offset = new(0, (height - Sole) / 2 - Modesty) };
        new SceneObject("Tap", Look) { Layer = MapLayers.Picked, LocalPosition = new(0, Modesty, 0) }.Add(tap);
    }

    /// <summary>It may be back.</summary>
    public virtual void Respawn()
    {
        InitPlant();
        Plant();
    }

    /// <summary>Taken, beaten, or not to be seen.</summary>
    public void Clear2D()
    {
        if (Look == null) return;
        OnClear2D();
        Look.Destroy();
        Look = null;
    }

    /// <summary>The role has touched it. Scripts know it by this spelling.</summary>
    public void Tigger()
    {
        if (plantId != 0 && HadPlant) OnTrigger();
    }

    protected virtual uint GetPlantID() => (uint)Place.Id;
    protected virtual bool IsPlant() => Account.IsCanSpawn(Map.mapid, uid);
    /// <summary>Makes what is seen of it and says how high that is; null when there is nothing to be seen.</summary>
    protected abstract float? OnPlant(SceneObject look);
    protected virtual void OnClear2D() { }
    protected virtual void OnTrigger() { }

    /// <summary>
    /// What a tap on that place of the map means: over whom a sign hangs there, somebody who stands there, or else who bears the name that is written
    /// there. A name before somebody's feet hides the ground on which he stands.
    /// </summary>
    public static Plant2D? At(Vector2 place)
    {
        if (TaskSigns.At(place) is { } wanted) return wanted;
        Plant2D? standing = Standing(place), named = Standing(place - new Vector2(0, NameHeight));
        return standing == null || named is { Modesty: 0 } && place.Y < standing.Seen.Y ? named : standing;
    }

    static Plant2D? Standing(Vector2 place) => Touches.At(place, MapLayers.Picked)?.Object.GetAbove<Plant2D>();

    /// <summary>The pointer lies on it: a tap would mean it.</summary>
    public void LightUp(bool on)
    {
        const float Lit = 1.22f;
        foreach (SpriteRenderer part in Look?.AllBelow<SpriteRenderer>() ?? []) part.Light = on ? Lit : 1;
        Look?.GetBelow<HeadBar>()?.IsAsked = on;
    }

    /// <summary>What the role does here once he has come for it.</summary>
    public virtual void OnReached(ClickToMove role) { }

    /// <summary>What chance has put here stays, until it was used up.</summary>
    protected uint Remembered(Func<uint> draw)
    {
        if (Account.GetDynamicPlantId(Map.mapid, uid) is { } known) return known;
        uint drawn = draw();
        Account.SetDynamicPlantSpawn(Map.mapid, uid, drawn);
        return drawn;
    }
}
