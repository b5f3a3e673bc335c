using System.Numerics;

namespace Qelmarch.Game;

/// <summary>
/// One half of the battlefield seen closer: nine places, each where the fight will have it. Its children are the templates of a place,
/// with what shows there while it is chosen, and of a seal at somebody's feet.
/// </summary>
public sealed class FormationBoard : Component, ICells
{
    /// <summary>
    /// So much of the fight is seen at least, in its own measures: from the outer edge of one side to its front row, and from the ground
    /// before its feet to the heads of its last row. A high window shows more of what lies behind.
    /// </summary>
    const float Edge = 6.55f, Width = 7.2f, Bottom = -2.77f, Height = 4.67f;

    /// <summary>Those who stand farther back are drawn first; within a row whoever is nearer to the enemy comes last.</summary>
    static readonly int[] DrawOrder = [6, 3, 0, 7, 4, 1, 8, 5, 2];

    readonly SceneObject[] places = new SceneObject[BattleField.Stations];
    /// <summary>Interface units for each of the fight.</summary>
    float unit;
    readonly Dictionary<(uint HeroId, int Copy), SceneObject> people = [];
    Vector2 size;
    Image ground = null!;
    int chosen = -1;

    [Setting] public bool IsEnemy;

    /// <summary>Told which place was tapped.</summary>
    public Action<int>? Tapped { get; set; }

    CampType Camp => IsEnemy ? CampType.E_RED : CampType.E_BLUE;

    /// <summary>The place that shines; -1: none.</summary>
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

    /// <summary>Carries away whoever stands there, held by his feet or by his head.</summary>
    public CarriedFace Hand => Object.GetOrAdd<CarriedFace>();

    /// <summary>Where the next fight will be, if it is on this map.</summary>
    public void ShowGround(uint mapId)
    {
        ground.Sprite = BattlePlace.PictureOf(mapId);
        LayOut();
    }

    /// <summary>The place that a hand over the field means, by the ground or whoever stands there; -1: none.</summary>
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

    /// <param name="copy">Enemies may come several times; each is one of his own.</param>
    public void Put(uint heroId, int station, int copy = 0)
    {
        if (!people.TryGetValue((heroId, copy), out SceneObject? person))
        {
            if (BattleUISys.CreateShowActor(Camp, heroId, Object, isClose: true) is not { } made) return;
            people[(heroId, copy)] = person = made;
        }
        Stand(person, station);
        person.Tag = $"{Array.IndexOf(DrawOrder, station)}";
        foreach (SceneObject one in people.Values.OrderBy(static one => one.Tag, StringComparer.Ordinal).ToArray()) one.MoveToFront();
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

        // A place ends at the chest of whoever stands there, and his face may lie on the next one: it means him.
        void Tap(int place)
        {
            int station = StationAt(Input.Pointer);
            if (station < 0) station = place;
            if (station >= 0) Tapped?.Invoke(station);
        }
    }

    protected override void OnAfterUpdate()
    {
        if (ground.Sprite == null || Object.Rect!.Size == size) return;
        LayOut();   // the player has dragged the window to another size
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
            places[i].LocalScale = new(unit / 145);   // as large as they are painted
        }

        Vector2 At(Vector2 field) => (field - corner) * unit - new Vector2(size.X, -size.Y) / 2;
    }
}
