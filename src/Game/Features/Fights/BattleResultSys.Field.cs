using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// The heroes after the fight, on its field.
public sealed partial class BattleResultSys
{
    /// <summary>Tint of the field after a win.</summary>
    static readonly SKColor Warm = SKColor.Parse("#29F0B050");
    /// <summary>Tint of the field after a defeat.</summary>
    static readonly SKColor Cold = SKColor.Parse("#9928304A");

    /// <summary>Height of the ground, in interface units.</summary>
    const float Ground = 64;
    /// <summary>Distance between the experience bars of two heroes, in interface units.</summary>
    const float ColumnWidth = 140;
    /// <summary>Height by which a lying hero raises the next one on top, in interface units.</summary>
    const float LayerHeight = 48;

    /// <summary>Place of a hero: interface units to the right of the middle and above the ground, and a factor for the hero's size.</summary>
    readonly record struct Place(float X, float Y, float Size, bool LooksLeft);

    /// <summary>Heroes in draw order. The last one stands in front: the one with the most damage, or the main hero after a defeat.</summary>
    List<RoleBase> HeroesOf(BattleSys fight)
    {
        List<RoleBase> heroes = fight.GetTeam(CampType.E_BLUE).roles;
        return IsSuccess ? [.. heroes.OrderBy(hero => fight.Record(hero).damage)] : [.. heroes.OrderBy(static hero => hero.IsMainRole)];
    }

    /// <summary>Shows the heroes cheering, fleeing, lying in a heap or standing.</summary>
    void ShowField(BattleSys fight)
    {
        View.Place.Sprite = BattlePlace.PictureOf(fight.setup.mapId);
        // The light stays that of the map's hour.
        View.Hour.Colour = BattlePlace.HourOf(fight.setup.mapId);
        View.Mood.Colour = IsSuccess ? Warm : Cold;
        View.Sunshine.Active = IsSuccess;
        List<RoleBase> heroes = HeroesOf(fight);
        bool isHeap = !IsSuccess && !HasFled && heroes.TrueForAll(static hero => hero.IsDead);
        View.Bowl.Active = isHeap && View.Lesson.Active;
        Place top = InHeap(heroes.Count - 1, heroes.Count);
        View.Bowl.Rect!.AnchoredPosition = new(top.X, top.Y + 2 * LayerHeight);
        View.Fighters.BindDataSource(heroes.Count, (cell, i) =>
        {
            int fromFront = heroes.Count - 1 - i;
            ShowHero(cell.Get<UILearnerView>()!, heroes[i], PlaceOf(i, fromFront), ColumnOf(fromFront));
        });

        Place PlaceOf(int index, int fromFront)
        {
            if (HasFled) return OnTheRun(index, heroes.Count);
            return isHeap ? InHeap(index, heroes.Count) : InGroup(fromFront);
        }
    }

    /// <param name="column">Column of the hero's experience bar; 0 is the middle, -1 is to the left of it.</param>
    void ShowHero(UILearnerView view, RoleBase hero, Place place, int column)
    {
        float middle = column * ColumnWidth;
        view.Learning.Active = learners.Exists(learner => learner.Id == hero.resId);
        view.Object.Rect!.AnchoredPosition = new(middle, 0);
        view.Stands!.Rect!.AnchoredPosition = new(place.X - middle, Ground + place.Y);

        string movements = $"animations/{hero.row.source_name}";
        bool isLarge = place.Size >= LargeClips.Size;
        float size = isLarge ? place.Size / LargeClips.Size : place.Size;
        if (isLarge) view.Figure!.Clips = new LargeClips(movements);
        else view.Figure!.Clips = place.LooksLeft ? new MirroredClips(movements) : new BundleClips(movements);
        view.Figure.Object.LocalScale = new(place.LooksLeft ? -size : size, size, 1);
        view.Figure.Play(MovementOf(hero));
    }

    string MovementOf(RoleBase hero)
    {
        // Heroes who are knocked out on the battleground don't cheer.
        if (IsSuccess && !Account.GetHeroDefeatState(hero.resId)) return SkillManager.Win;
        if (HasFled) return SkillManager.Run;
        return hero.IsDead ? SkillManager.Dead : SkillManager.Idle;
    }

    /// <summary>Column of a hero, counted from the front: 0, -1, 1, -2, 2 and so on. Columns below 0 are on the left.</summary>
    static int ColumnOf(int fromFront) => fromFront % 2 == 0 ? fromFront / 2 : -(fromFront + 1) / 2;

    /// <summary>Place of a hero in a group: the first stands in front, the others stand behind and look at the first.</summary>
    static Place InGroup(int fromFront)
    {
        if (fromFront == 0) return new(X: 0, Y: 6, Size: 1.62f, LooksLeft: false);
        int column = ColumnOf(fromFront);
        int distance = Math.Abs(column);
        return new(column * ColumnWidth, Y: 10 + distance * 12, Size: 1.34f - distance * .08f, LooksLeft: column > 0);
    }

    static Place OnTheRun(int index, int count) => new((index - (count - 1) / 2f) * ColumnWidth, Y: 0, Size: 1.2f, LooksLeft: true);

    /// <summary>Place of a hero in a heap: two lie in each layer, an odd one lies on top.</summary>
    static Place InHeap(int index, int count)
    {
        // Interface units from the middle to a hero of the lowest layer, and by how much each further layer is narrower.
        const float Half = 116, Narrower = 58;
        int layer = index / 2;
        bool isRight = index % 2 == 1;
        bool isAlone = !isRight && index == count - 1;
        float aside = isAlone ? 0 : Math.Max(Half - layer * Narrower, 0);
        return new(isRight ? aside : -aside, layer * LayerHeight, Size: 1.3f, LooksLeft: isRight);
    }

    /// <summary>Moves the heroes down when there are few items to show below them.</summary>
    void LowerHeroes()
    {
        const int Columns = 4;
        int rows = IsSuccess ? (rewardItems.Count(IsShown) + Columns - 1) / Columns : 0;
        Vector2 place = new(0, rows switch { 0 => -110, 1 => -64, _ => 0 });
        View.Stand.Rect!.AnchoredPosition = place;
        View.Fought.Pay.Rect!.AnchoredPosition = place;
    }
}
