using System.Numerics;

namespace Qelmarch.Game;

/// <summary>One side of the battlefield with its nine stations and the heroes on them. Its child is the template of a station.</summary>
public sealed class FormationBoard : Component, ICells
{
    /// <summary>Distance of the outer edge from the middle of the field, in fight units.</summary>
    const float Edge = 6.55f;
    /// <summary>Height of the lower edge, in fight units.</summary>
    const float Bottom = -2.77f;
    /// <summary>Smallest width of the field that is shown, in fight units.</summary>
    const float Width = 7.2f;
    /// <summary>Smallest height of the field that is shown, in fight units.</summary>
    const float Height = 4.67f;
    /// <summary>Interface units for each fight unit at which the stations are painted.</summary>
    const float PaintedUnit = 145;

    /// <summary>Stations in draw order: upper rows first, within a row the rear column first.</summary>
    static readonly int[] DrawOrder = [6, 3, 0, 7, 4, 1, 8, 5, 2];

    readonly record struct Figure(SceneObject Object, int Station);

    /// <summary>Grounds of the stations, by their number.</summary>
    readonly SceneObject[] places = new SceneObject[BattleField.Stations];
    readonly Dictionary<(uint HeroId, int Copy), Figure> figures = [];
    /// <summary>Interface units for each fight unit.</summary>
    float unit;
    /// <summary>Size for which the board is laid out, in interface units.</summary>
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
        // A station reaches over an oval with these half axes, whose middle lies above its ground, at the hero's chest.
        Vector2 reach = new(100, 140), chest = new(0, 60);
        if (Object.CameraOf() is not { } camera) return -1;
        Vector2 point = camera.ToRect(pixel, Object);
        int nearest = Enumerable.Range(0, places.Length).MinBy(DistanceTo);
        return DistanceTo(nearest) <= 1 ? nearest : -1;

        // 1 at the edge of the oval.
        float DistanceTo(int station) => ((point - places[station].Rect!.AnchoredPosition - chest) / reach).LengthSquared();
    }

    /// <summary>Puts a hero or an enemy on a station, or moves the one who is on the board already.</summary>
    /// <param name="copy">Number of the copy, for enemies that stand there several times.</param>
    public void Put(uint heroId, int station, int copy = 0)
    {
        bool isHere = figures.TryGetValue((heroId, copy), out Figure known);
        SceneObject? figure = isHere ? known.Object : BattleUISys.CreateShowActor(Camp, heroId, Object, isClose: true);
        if (figure == null) return;
        figures[(heroId, copy)] = new(figure, station);
        Place(figure, station);
        foreach (Figure next in figures.Values.OrderBy(static next => Array.IndexOf(DrawOrder, next.Station))) next.Object.MoveToFront();
    }

    void Place(SceneObject figure, int station)
    {
        float scale = unit / BattleCamera.Unit;
        figure.LocalScale = new(IsEnemy ? -scale : scale, scale, 1);
        figure.Rect!.AnchoredPosition = places[station].Rect!.AnchoredPosition;
    }

    public void Remove(uint heroId)
    {
        if (figures.Remove((heroId, 0), out Figure figure)) figure.Object.Destroy();
    }

    public void Clear()
    {
        foreach (Figure figure in figures.Values) figure.Object.Destroy();
        figures.Clear();
    }

    protected override void OnCreated()
    {
        SceneObject template = Object.Children[0];
        ground = new SceneObject("Ground", Object).Add(new Image { TakesTaps = !IsEnemy });
        ground.Object.Add(new Button { Reacts = false }).Clicked = () => Tap(-1);
        foreach (int station in DrawOrder)
        {
            places[station] = template.Clone(Object, $"pos{station}_Trans");
            places[station].Get<Button>()!.Clicked = () => Tap(station);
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
        foreach (Figure figure in figures.Values) Place(figure.Object, figure.Station);
    }

    void LayOut()
    {
        size = Object.Rect!.Size;
        unit = Math.Min(size.Y / Height, size.X / Width);
        Vector2 corner = new(IsEnemy ? Edge - size.X / unit : -Edge, Bottom + size.Y / unit);
        // The picture grows from the board's outer lower corner until it fills a high board.
        Vector2 picture = Screen.Design / BattleCamera.Unit, outer = new(IsEnemy ? Edge : -Edge, Bottom);
        float growth = Math.Max(1, size.Y / unit / (picture.Y / 2 - Bottom));
        ground.Object.Rect!.SizeDelta = picture * unit * growth;
        ground.Object.Rect.AnchoredPosition = At(outer * (1 - growth));
        for (int i = 0; i < places.Length; i++)
        {
            places[i].Rect!.AnchoredPosition = At(BattleField.Place(Camp, (BattlePosEnum)i));
            places[i].LocalScale = new(unit / PaintedUnit);
        }

        // Turns fight units into interface units from the middle of the board.
        Vector2 At(Vector2 field) => (field - corner) * unit - new Vector2(size.X, -size.Y) / 2;
    }
}
