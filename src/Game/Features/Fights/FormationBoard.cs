using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One side of the battlefield with its nine stations and the heroes on them. Its child is the template of a station.</summary>
public sealed class FormationBoard : Component, ICells
{
    /// <summary>Distance of the outer edge from the middle of the field, in fight units.</summary>
    const float Edge = 6.55f;
    /// <summary>Lower edge, in fight units.</summary>
    const float Bottom = -2.77f;
    /// <summary>Smallest width of the field that is shown, in fight units.</summary>
    const float Width = 7.2f;
    /// <summary>Smallest height of the field that is shown, in fight units.</summary>
    const float Height = 4.67f;

    /// <summary>Stations in draw order: upper rows first, within a row the rear column first.</summary>
    static readonly int[] DrawOrder = [6, 3, 0, 7, 4, 1, 8, 5, 2];

    readonly SceneObject[] places = new SceneObject[BattleField.Stations];
    /// <summary>Interface units for each fight unit.</summary>
    float unit;
    readonly Dictionary<(uint HeroId, int Copy), SceneObject> people = [];
    Vector2 size;
    Image ground = null!;
    int chosen = -1;

    [Setting] public bool IsEnemy;

    /// <summary>Called with the station that was tapped; -1 for a tap beside all stations.</summary>
    public Action<int>? Tapped { get; set; }

    CampType Camp => IsEnemy ? CampType.E_RED : CampType.E_BLUE;

    /// <summary>Highlighted station; -1 when there is none.</summary>
    public int Chosen
    {
        get => chosen;
        set
        {
            chosen = value;
            for (int i = 0; i < places.Length; i++) places[i].Find("Chosen")!.Active = i == value;
        }
    }

    SceneObject? ICells.Cell(int index) => places[index];

    /// <summary>Drags heroes away from their stations.</summary>
    public CarriedFace Hand => Object.GetOrAdd<CarriedFace>();

    /// <summary>Shows the background of a map's fights.</summary>
    public void ShowGround(uint mapId)
    {
        ground.Sprite = BattlePlace.PictureOf(mapId);
        LayOut();
    }

    /// <summary>Station under a pixel, by its ground or by the hero on it; -1 when there is none.</summary>
    public int StationAt(Vector2 pixel)
    {
        const float Wide = 100, Up = 60, Reach = 140;
        if (Object.CameraOf() is not { } camera) return -1;
        Vector2 hand = camera.ToRect(pixel, Object);
        int nearest = Enumerable.Range(0, places.Length).MinBy(Far);
        return Far(nearest) <= 1 ? nearest : -1;

        float Far(int station)
        {
            Vector2 way = hand - places[station].Rect!.AnchoredPosition - new Vector2(0, Up);
            return (way / new Vector2(Wide, Reach)).LengthSquared();
        }
    }

    /// <param name="copy">Number of the copy, for enemies that stand there several times.</param>
    public void Put(uint heroId, int station, int copy = 0)
    {
        if (!people.TryGetValue((heroId, copy), out SceneObject? person))
        {
            if (BattleUISys.CreateShowActor(Camp, heroId, Object, isClose: true) is not { } made) return;
            people[(heroId, copy)] = person = made;
        }
        Stand(person, station);
        person.Tag = $"{Array.IndexOf(DrawOrder, station)}";
        foreach (SceneObject figure in people.Values.OrderBy(static figure => figure.Tag, StringComparer.Ordinal).ToArray()) figure.MoveToFront();
    }

    void Stand(SceneObject person, int station)
    {
        person.LocalScale = new(IsEnemy ? -unit / BattleCamera.Unit : unit / BattleCamera.Unit, unit / BattleCamera.Unit, 1);
        person.Rect!.AnchoredPosition = places[station].Rect!.AnchoredPosition;
    }

    public void Remove(uint heroId)
    {
        if (people.Remove((heroId, 0), out SceneObject? person)) person.Destroy();
    }

    public void Clear()
    {
        foreach (SceneObject person in people.Values) person.Destroy();
        people.Clear();
    }

    protected override void OnCreated()
    {
        SceneObject template = Object.Children[0];
        ground = new SceneObject("Ground", Object).Add(new Image { TakesTaps = !IsEnemy });
        ground.Object.Add(new Button { Reacts = false }).Clicked = () => Tap(-1);
        foreach (int station in DrawOrder)
        {
            SceneObject place = places[station] = template.Clone(Object, $"pos{station}_Trans");
            place.Get<Button>()!.Clicked = () => Tap(station);
        }
        template.Active = false;

        // A hero's face may lie over the next station. A tap on it means the hero's own one.
        void Tap(int place)
        {
            int station = StationAt(Input.Pointer);
            Tapped?.Invoke(station < 0 ? place : station);
        }
    }

    protected override void OnAfterUpdate()
    {
        if (ground.Sprite == null || Object.Rect!.Size == size) return;
        LayOut();   // the window has changed its size
        foreach (SceneObject person in people.Values) Stand(person, DrawOrder[int.Parse(person.Tag)]);
    }

    void LayOut()
    {
        size = Object.Rect!.Size;
        unit = Math.Min(size.Y / Height, size.X / Width);
        Vector2 corner = new(IsEnemy ? Edge - size.X / unit : -Edge, Bottom + size.Y / unit);
        ground.Object.Rect!.SizeDelta = Screen.Design * unit / BattleCamera.Unit;
        ground.Object.Rect.AnchoredPosition = At(Vector2.Zero);
        for (int i = 0; i < places.Length; i++)
        {
            places[i].Rect!.AnchoredPosition = At(BattleField.Place(Camp, (BattlePosEnum)i));
            places[i].LocalScale = new(unit / 145);   // 1 is the size at which they are painted
        }

        Vector2 At(Vector2 field) => (field - corner) * unit - new Vector2(size.X, -size.Y) / 2;
    }
}
