using System.Numerics;
using Qelmarch.Art;

namespace Qelmarch.Game;

/// <summary>
/// A map object that the role can meet. Each time the map is shown, it asks the account anew whether it is there: monsters that were beaten
/// and things that were taken stay away.
/// </summary>
public abstract class Plant2D : Component
{
    /// <summary>Distance from the middle of the object at which the role touches it, in units.</summary>
    const float ContactRadius = .5f;
    /// <summary>Units from an object's feet up to the middle of the area in which the role touches it.</summary>
    const float ContactHeight = .3f;
    /// <summary>Width of the area that can be tapped, in units.</summary>
    const float TapWidth = .9f;
    /// <summary>Smallest height of the area that can be tapped, in units.</summary>
    const float MinTapHeight = .7f;
    /// <summary>Units by which the area that can be tapped reaches below the feet.</summary>
    const float BelowFeet = .35f;
    /// <summary>Units by which a tap on a name lies above the object that it means.</summary>
    const float NameHeight = .42f;

    /// <summary>Pictures and name of the object; null while it isn't on the map.</summary>
    public SceneObject? Look { get; private set; }
    /// <summary>Gives the object's pictures their drawing order.</summary>
    protected FootLine Line { get; private set; } = null!;
    /// <summary>The object's entry in the map's file.</summary>
    protected MapPlace Place { get; private set; } = null!;

    /// <summary>Number of the object among those of all maps. Saves refer to it.</summary>
    public uint uid { get; private set; }
    /// <summary>Id of the monster, NPC, item or map for which the object stands; 0 when none has been drawn yet.</summary>
    public uint plantId { get; protected set; }
    /// <summary>True when the object belonged on the map when that was last checked.</summary>
    public bool mNeedPlant { get; private set; }
    /// <summary>True while the object is shown on the map.</summary>
    public bool HadPlant => Look != null;

    /// <summary>Distance at which the role stops to use the object, in units.</summary>
    public virtual float GetRadio => 1;
    public Vector2 Position => new(Object.WorldPosition.X, Object.WorldPosition.Y);
    /// <summary>Units by which the object counts as farther back than it stands, when a tap could mean another object, too.</summary>
    protected virtual float TapSetback => 0;

    protected static CNetSys Account => CNetSys.Instance;
    protected static MapSceneSys Map => MapSceneSys.Instance;

    /// <summary>Puts the object where the map's file says.</summary>
    internal void Set(MapPlace place, uint number)
    {
        Place = place;
        uid = number;
        Line = Object.GetOrAdd<FootLine>();
        Object.LocalPosition = new(MapLand.ToWorld(place.At), 0);
        plantId = GetPlantID();
    }

    /// <summary>Asks the account whether the object is on the map, and hides it when it isn't.</summary>
    public void InitPlant()
    {
        if (plantId == 0) plantId = GetPlantID();
        mNeedPlant = IsPlant();
        if (!mNeedPlant) Clear2D();
    }

    /// <summary>True when the object belongs on the map and isn't shown yet.</summary>
    public bool CanPlant => mNeedPlant && !HadPlant;

    /// <summary>Shows the object, if it is on the map and not shown yet.</summary>
    public void Plant()
    {
        if (!CanPlant) return;
        Look = new("Look", Object);
        if (OnPlant(Look) is not { } height)
        {
            Clear2D();
            return;
        }
        Look.Add(new CircleCollider { Radius = ContactRadius, Offset = new(0, ContactHeight) });
        AddAreaForTaps(Look, Math.Max(height, MinTapHeight));
    }

    void AddAreaForTaps(SceneObject look, float height)
    {
        var area = new SceneObject("Tap", look) { Layer = MapLayers.Picked, LocalPosition = new(0, TapSetback, 0) };
        area.Add(new BoxCollider { Size = new(TapWidth, height + BelowFeet), Offset = new(0, (height - BelowFeet) / 2 - TapSetback) });
    }

    /// <summary>Shows or hides the object, as the account says now.</summary>
    public virtual void Respawn()
    {
        InitPlant();
        Plant();
    }

    /// <summary>Hides the object until it respawns.</summary>
    public void Clear2D()
    {
        if (Look == null) return;
        OnClear2D();
        Look.Destroy();
        Look = null;
    }

    /// <summary>Called when the role touches the object. Scripts use this spelling.</summary>
    public void Tigger()
    {
        if (plantId != 0 && HadPlant) OnTrigger();
    }

    /// <summary>Id for <see cref="plantId"/>. Some objects draw it at random.</summary>
    protected virtual uint GetPlantID() => (uint)Place.Id;
    /// <summary>True when the object belongs on the map now.</summary>
    protected virtual bool IsPlant() => Account.IsCanSpawn(Map.mapid, uid);
    /// <summary>Adds pictures and name to `look`. Returns the height of the figure, or null when the object has none.</summary>
    protected abstract float? OnPlant(SceneObject look);
    /// <summary>Called before the object is hidden.</summary>
    protected virtual void OnClear2D() { }
    /// <summary>Called when the role touches the object.</summary>
    protected virtual void OnTrigger() { }

    /// <summary>Object that a tap on a place means: first by its task sign, then by its figure, then by its name. Null for none.</summary>
    public static Plant2D? At(Vector2 place) => TaskSign.At(place) ?? Standing(place) ?? Standing(place - new Vector2(0, NameHeight));

    static Plant2D? Standing(Vector2 place) => Touches.At(place, MapLayers.Picked)?.Object.GetAbove<Plant2D>();

    /// <summary>Brightens the object while the pointer lies on it.</summary>
    public void LightUp(bool on)
    {
        const float Brightness = 1.22f;
        foreach (SpriteRenderer part in Look?.AllBelow<SpriteRenderer>() ?? []) part.Light = on ? Brightness : 1;
    }

    /// <summary>Called when the role has walked to the object to use it.</summary>
    public virtual void OnReached(ClickToMove role) { }

    /// <summary>Draws a random id for this object, and saves it. Later calls return the same one until the account forgets it.</summary>
    protected uint DrawOnce(Func<uint> draw)
    {
        if (Account.GetDynamicPlantId(Map.mapid, uid) is { } known) return known;
        uint drawn = draw();
        Account.SetDynamicPlantSpawn(Map.mapid, uid, drawn);
        return drawn;
    }
}
