using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// The heroes after the fight, on its field.
public sealed partial class BattleResultSys
{
    static readonly SKColor Warm = SKColor.Parse("#29F0B050"), Cold = SKColor.Parse("#9928304A");

    /// <summary>Height of the ground, in interface units.</summary>
    const float Ground = 64;
    /// <summary>Distance between the experience bars of two heroes, in interface units.</summary>
    const float Pitch = 140;
    /// <summary>Height by which a lying hero raises the next one on top, in interface units.</summary>
    const float Thick = 48;

    /// <summary>Position from the middle of the field, to the right and upwards.</summary>
    readonly record struct Place(float X, float Y, float Size, bool LooksLeft);

    /// <summary>Heroes in draw order. The last one stands in front: the one with the most damage, or the main hero after a defeat.</summary>
    List<RoleBase> Fighters(BattleSys fight) =>
        [.. fight.GetTeam(CampType.E_BLUE).roles.OrderBy(role => IsGood ? fight.Record(role).damage : role.IsMainRole ? 1 : 0)];

    /// <summary>Shows the heroes cheering, fleeing, lying in a heap or standing.</summary>
    void ShowField(BattleSys fight)
    {
        View.Place.Sprite = BattlePlace.PictureOf(fight.setup.mapId);
        // The light stays that of the map's hour.
        View.Hour.Colour = BattlePlace.HourOf(fight.setup.mapId);
        View.Mood.Colour = IsGood ? Warm : Cold;
        View.Sunshine.Active = IsGood;
        List<RoleBase> ours = Fighters(fight);
        bool isHeap = !IsGood && !HasFled && ours.TrueForAll(static role => role.IsDead);
        View.Bowl.Active = isHeap && View.Lesson.Active;
        Place top = InHeap(ours.Count - 1, ours.Count);
        View.Bowl.Rect!.AnchoredPosition = new(top.X, top.Y + 2 * Thick);
        View.Fighters.BindDataSource(ours.Count, (cell, i) =>
        {
            UILearnerView view = cell.Get<UILearnerView>()!;
            view.Learning.Active = learners.Exists(learner => learner.Id == ours[i].resId);
            int fromFront = ours.Count - 1 - i;
            Place place = HasFled ? OnTheRun(i, ours.Count) : isHeap ? InHeap(i, ours.Count) : InGroup(fromFront);
            float column = Aside(fromFront) * Pitch;
            cell.Rect!.AnchoredPosition = new(column, 0);
            view.Stands!.Rect!.AnchoredPosition = new(place.X - column, Ground + place.Y);
            string who = $"animations/{ours[i].row.source_name}";
            bool isNear = place.Size >= LargeClips.Size;
            float size = isNear ? place.Size / LargeClips.Size : place.Size;
            view.Figure!.Clips = isNear ? new LargeClips(who) : place.LooksLeft ? new MirroredClips(who) : new BundleClips(who);
            view.Figure.Object.LocalScale = new(place.LooksLeft ? -size : size, size, 1);
            // Heroes who are knocked out on the battleground don't cheer.
            bool stands = IsGood && !Account.GetHeroDefeatState(ours[i].resId);
            view.Figure.Play(stands ? SkillManager.Win : HasFled ? SkillManager.Run : ours[i].IsDead ? SkillManager.Dead : SkillManager.Idle);
        });
    }

    /// <summary>Column of a place: 0, then right and left by turns.</summary>
    static int Aside(int place) => place % 2 == 0 ? place / 2 : -(place + 1) / 2;

    /// <summary>Place of a hero in a group: the first stands in front, the others stand behind and look at the first.</summary>
    static Place InGroup(int place)
    {
        int aside = Aside(place), far = Math.Abs(aside);
        return place == 0 ? new(0, 6, 1.62f, false) : new(aside * Pitch, 10 + far * 12, 1.34f - far * .08f, aside > 0);
    }

    static Place OnTheRun(int place, int count) => new((place - (count - 1) / 2f) * Pitch, 0, 1.2f, true);

    /// <summary>Place of a hero in a heap: two lie in each layer, an odd one lies on top.</summary>
    static Place InHeap(int place, int count)
    {
        const float Half = 116, Narrower = 58;
        int layer = place / 2;
        bool isAlone = place == count - 1 && place % 2 == 0, isRight = place % 2 == 1;
        return new(isAlone ? 0 : (isRight ? 1 : -1) * Math.Max(Half - layer * Narrower, 0), layer * Thick, 1.3f, isRight);
    }

    /// <summary>Moves the heroes down when there are few items to show below them.</summary>
    void ShowMoreOfTheField()
    {
        const int Columns = 4;
        int rows = IsGood ? (rewardItems.Count(IsShown) + Columns - 1) / Columns : 0;
        float lower = rows switch { 0 => 110, 1 => 64, _ => 0 };
        View.Stand.Rect!.AnchoredPosition = View.Fought.Pay.Rect!.AnchoredPosition = new(0, -lower);
    }
}
