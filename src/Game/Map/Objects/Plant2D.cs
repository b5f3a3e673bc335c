using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>
/// A map object that the role can meet. Each time the map is shown, it asks the account anew whether it is there: monsters that were beaten
/// and things that were taken stay away.
/// </summary>
public abstract class Plant2D : Component
{
    /// <summary>Units from its middle within which the role touches it.</summary>
    const float ContactRadius = .5f;
    const float MiddleHeight = .3f;
    /// <summary>The area that can be tapped, in units.</summary>
    const float TapWidth = .9f, MinTapHeight = .7f, BelowFeet = .35f;
    /// <summary>Units from an object's middle to its name.</summary>
    const float NameHeight = .42f;

    /// <summary>Everything that is seen of it; null while it isn't there.</summary>
    public SceneObject? Look { get; private set; }
    protected FootLine Line { get; private set; } = null!;
    /// <summary>The object's entry in the map's file.</summary>
    protected MapPlace Place { get; private set; } = null!;

    /// <summary>Number of the object among those of all maps. Saves refer to it.</summary>
    public uint uid { get; private set; }
    /// <summary>Id of its record: monster, NPC, item or map. 0 when it has none yet.</summary>
    public uint plantId { get; protected set; }
    /// <summary>True when it was found to be there as the map was entered.</summary>
    public bool mNeedPlant { get; private set; }
    public bool HadPlant => Look != null;

    /// <summary>Units from it at which the role stops to use it.</summary>
    public virtual float GetRadio => 1;
    public Vector2 Position => new(Object.WorldPosition.X, Object.WorldPosition.Y);
    /// <summary>Units by which a tap on it gives way to objects behind it.</summary>
    protected virtual float GivesWay => 0;

    protected static CNetSys Account => CNetSys.Instance;
    protected static MapSceneSys Map => MapSceneSys.Instance;

    internal void Set(MapPlace place, uint number)
    {
        (Place, uid, Line) = (place, number, Object.GetOrAdd<FootLine>());
        Object.LocalPosition = new(MapLand.ToWorld(place.At), 0);
        plantId = GetPlantID();
    }

    /// <summary>Decides whether it is there now, and hides it when it isn't.</summary>
    public void InitPlant()
    {
        if (plantId == 0) plantId = GetPlantID();
        mNeedPlant = IsPlant();
        if (!mNeedPlant) Clear2D();
    }

    public bool CanPlant => mNeedPlant && !HadPlant;

    /// <summary>Shows it, if it is there and not seen yet.</summary>
    public void Plant()
    {
        if (!CanPlant) return;
        Look = new("Look", Object);
        if (OnPlant(Look) is not { } height)
        {
            Clear2D();
            return;
        }
        Look.Add(new CircleCollider { Radius = ContactRadius, Offset = new(0, MiddleHeight) });
        height = Math.Max(height, MinTapHeight);
        var tap = new BoxCollider { Size = new(TapWidth, height + BelowFeet), Offset = new(0, (height - BelowFeet) / 2 - GivesWay) };
        new SceneObject("Tap", Look) { Layer = MapLayers.Picked, LocalPosition = new(0, GivesWay, 0) }.Add(tap);
    }

    /// <summary>Asks again whether it is there, and shows or hides it.</summary>
    public virtual void Respawn()
    {
        InitPlant();
        Plant();
    }

    /// <summary>Hides it until it respawns.</summary>
    public void Clear2D()
    {
        if (Look == null) return;
        OnClear2D();
        Look.Destroy();
        Look = null;
    }

    /// <summary>Called when the role touches it. Scripts know it by this spelling.</summary>
    public void Tigger()
    {
        if (plantId != 0 && HadPlant) OnTrigger();
    }

    protected virtual uint GetPlantID() => (uint)Place.Id;
    protected virtual bool IsPlant() => Account.IsCanSpawn(Map.mapid, uid);
    /// <summary>Makes everything that is seen of it. Returns its height, or null when there is nothing to see.</summary>
    protected abstract float? OnPlant(SceneObject look);
    protected virtual void OnClear2D() { }
    protected virtual void OnTrigger() { }

    /// <summary>The object that a tap here means: the one under a task sign, else the one that stands here, else the one whose name is here.</summary>
    public static Plant2D? At(Vector2 place) => TaskSigns.At(place) ?? Standing(place) ?? Standing(place - new Vector2(0, NameHeight));

    static Plant2D? Standing(Vector2 place) => Touches.At(place, MapLayers.Picked)?.Object.GetAbove<Plant2D>();

    /// <summary>Brightens it while the pointer lies on it.</summary>
    public void LightUp(bool on)
    {
        const float Lit = 1.22f;
        foreach (SpriteRenderer part in Look?.AllBelow<SpriteRenderer>() ?? []) part.Light = on ? Lit : 1;
    }

    /// <summary>Called when the role has walked to it and stands within reach.</summary>
    public virtual void OnReached(ClickToMove role) { }

    /// <summary>The id that was drawn for this place before; draws one when there is none.</summary>
    protected uint Remembered(Func<uint> draw)
    {
        if (Account.GetDynamicPlantId(Map.mapid, uid) is { } known) return known;
        uint drawn = draw();
        Account.SetDynamicPlantSpawn(Map.mapid, uid, drawn);
        return drawn;
    }
}
