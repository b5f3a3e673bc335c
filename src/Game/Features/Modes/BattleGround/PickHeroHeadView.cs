/*
 * Draws the place of one fighter, or an empty place. Show looks up the item row for the id and
 * switches between the empty picture and the filled group, so an id without a row looks the same
 * as id 0. Marks, bar, face and frame follow from the same call.
 */
namespace Qelmarch.Game;

/// <summary>The face and health of a hero or enemy in the battleground: <c>&lt;pick-head/&gt;</c>.</summary>
public sealed class PickHeroHeadView : BaseUIView
{
    [Bind] public readonly SceneObject Null_Image = null!, Battled = null!, Lose = null!;
    [Bind] public readonly Group Somebody = null!;
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!, HP_Image = null!;

    /// <param name="heroId">0 shows an empty place.</param>
    public void Show(uint heroId, long health = 0, long fullHealth = 1, bool hasFought = false)
    {
        ResItemData? hero = heroId == 0 ? null : CNetSys.GetItemData(heroId);
        Null_Image.Active = hero == null;
        Somebody.Object.Active = hero != null;
        Battled.Active = hero != null && hasFought && health > 0;
        Lose.Active = hero != null && health <= 0;
        // The cast to float keeps the fraction: 30 of 120 fills 0.25. A full health of 0 counts as
        // 1, which prevents a division by zero.
        HP_Image.Fill = hero == null ? 0 : Math.Clamp(health / (float)Math.Max(fullHealth, 1), 0, 1);
        if (hero == null) return;
        Somebody.Tone = health > 0 ? Tone.Colour : Tone.Grey;
        HeadIcon_Image.Sprite = Assets.Sprite(hero.head_icon);
        Frame_Image.Sprite = Assets.Sprite($"head/{Math.Clamp(hero.quality, 1, 6)}");
    }
}
