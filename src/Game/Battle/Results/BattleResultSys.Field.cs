using System.Numerics;
using SkiaSharp;

namespace Qelmarch.Game;

// Those who fought, and where.
public sealed partial class BattleResultSys
{
    static readonly SKColor Warm = SKColor.Parse("#29F0B050"), Cold = SKColor.Parse("#9928304A");

    /// <summary>Where their feet are, how far apart stands what they learn, and how thick somebody is who lies there.</summary>
    const float Ground = 64, Pitch = 150, Thick = 48;

    /// <summary>From the middle of the field, to the right and up.</summary>
    readonly record struct Place(float X, float Y, float Size, bool LooksLeft);

    /// <summary>As they are drawn, those in front last: who has done most of it, or, where all are beaten, the player's own.</summary>
    List<RoleBase> Fighters(BattleSys fight) =>
        [.. fight.GetTeam(CampType.E_BLUE).roles.OrderBy(role => IsGood ? fight.Record(role).damage : role.IsMainRole ? 1 : 0)];

    /// <summary>Glad around one of them, on the run, in a heap, or still there when it was over.</summary>
    void ShowField(BattleSys fight)
    {
        View.Place.Sprite = BattlePlace.PictureOf(fight.setup.mapId);
        // The sun doesn't rise because somebody has won.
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
            // Whom the fog has knocked out doesn't get up for this, and learns nothing.
            bool stands = IsGood && !Account.GetHeroDefeatState(ours[i].resId);
            view.Figure.Play(stands ? SkillManager.Win : HasFled ? SkillManager.Run : ours[i].IsDead ? SkillManager.Dead : SkillManager.Idle);
        });
    }

    /// <summary>To the right and to the left of the first by turns.</summary>
    static int Aside(int place) => place % 2 == 0 ? place / 2 : -(place + 1) / 2;

    /// <summary>One large in front, the others at his shoulders, looking at him.</summary>
    static Place InGroup(int place)
    {
        int aside = Aside(place), far = Math.Abs(aside);
        return place == 0 ? new(0, 6, 1.62f, false) : new(aside * (128 - far * 10), 10 + far * 12, 1.34f - far * .08f, aside > 0);
    }

    static Place OnTheRun(int place, int count) => new((place - (count - 1) / 2f) * Pitch, 0, 1.2f, true);

    /// <summary>Two by two, and whoever is left on top.</summary>
    static Place InHeap(int place, int count)
    {
        const float Half = 116, Narrower = 58;
        int layer = place / 2;
        bool isAlone = place == count - 1 && place % 2 == 0, isRight = place % 2 == 1;
        return new(isAlone ? 0 : (isRight ? 1 : -1) * Math.Max(Half - layer * Narrower, 0), layer * Thick, 1.3f, isRight);
    }

    /// <summary>The less there is to show below them, the lower they stand.</summary>
    void ShowMoreOfTheField()
    {
        const int Columns = 4;
        int rows = IsGood ? (rewardItems.Count(IsShown) + Columns - 1) / Columns : 0;
        float lower = rows switch { 0 => 110, 1 => 64, _ => 0 };
        View.Stand.Rect!.AnchoredPosition = View.Fought.Pay.Rect!.AnchoredPosition = new(0, -lower);
    }
}
