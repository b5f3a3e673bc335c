namespace Qelmarch.Game;

/// <summary>The face and health of a hero or enemy in the battleground: <c>&lt;pick-head/&gt;</c>.</summary>
public sealed class PickHeroHeadView : BaseUIView
{
    [Bind] public readonly SceneObject Null_Image = null!, Battled = null!, Lose = null!;
    [Bind] public readonly Group Somebody = null!;
    [Bind] public readonly Image Frame_Image = null!, HeadIcon_Image = null!, HP_Image = null!;

    /// <param name="heroId">0 shows an empty place.</param>
    public void Show(uint heroId, long life = 0, long most = 1, bool hasFought = false)
    {
        ResItemData? who = heroId == 0 ? null : CNetSys.GetItemData(heroId);
        Null_Image.Active = who == null;
        Somebody.Object.Active = who != null;
        Battled.Active = who != null && hasFought && life > 0;
        Lose.Active = who != null && life <= 0;
        HP_Image.Fill = who == null ? 0 : Math.Clamp(life / (float)Math.Max(most, 1), 0, 1);
        if (who == null) return;
        Somebody.Tone = life > 0 ? Tone.Colour : Tone.Grey;
        HeadIcon_Image.Sprite = Assets.Sprite(who.head_icon);
        Frame_Image.Sprite = Assets.Sprite($"head/{Math.Clamp(who.quality, 1, 6)}");
    }
}
