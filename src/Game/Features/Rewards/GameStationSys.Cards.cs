using System.Collections;
using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Whoever has just joined.</summary>
public sealed class GuestItemView : BaseUIView
{
    [Bind] public readonly Image Card_Image = null!;
    [Bind] public readonly Label Name_Text = null!, Title_Text = null!, Word_Text = null!;
}

/// <summary>Something that one doesn't get every day.</summary>
public sealed class PrizeItemView : BaseUIView
{
    [Bind] public readonly UIBagItemView Thing = null!;
    [Bind] public readonly Label Name_Text = null!, Words_Text = null!;
}

// Whoever joins, and a great find, have a moment of their own.
public sealed partial class GameStationSys
{
    /// <summary>A card comes in beside the talk that has just ended, and leaves before the next begins.</summary>
    const float CardSeconds = 3.2f, CardComes = .45f;
    /// <summary>What there is to be seen begins a moment after the last word.</summary>
    const float Breath = .1f;
    static readonly Vector2 Door = new(-860, 20), Seat = new(-440, 20), Shelf = new(472, -76);

    GuestItemView? guest;
    PrizeItemView? prize;

    /// <summary>The one great thing among bowls and herbs.</summary>
    public void ShowPrize(BagItem item)
    {
        if (prize == null || item.ItemData is not { } row) return;
        ItemCellRenderer.FillItemCell(prize.Thing, item);
        (prize.Name_Text.Text, prize.Words_Text.Text) = (GameUtil.GetItemName(item.TableId), row.item_desc);
        SceneObject plate = Present(prize.Object, Shelf);
        plate.LocalScale = new(.3f);
        plate.Tween.ScaleTo(1, CardComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(plate, new(90, 100), new(-100, 60), new(70, -50)));
    }

    /// <summary>Somebody joins: one wants to see who.</summary>
    public void ShowGuest(ResHeroData hero)
    {
        if (guest != null && !MessageTipSys.IsQuiet && CNetSys.GetItemData(hero.data.id) is { } item) Run(Welcome(hero, item, guest));
    }

    static IEnumerator Welcome(ResHeroData hero, ResItemData item, GuestItemView guest)
    {
        do yield return Wait.Seconds(Breath);
        while (!Attention.HasTimeForGifts || IsTaken);
        guest.Card_Image.Sprite = Assets.Sprite($"card/{item.quality}/{hero.data.id}");
        (guest.Name_Text.Text, guest.Title_Text.Text, guest.Word_Text.Text) = (hero.hero_name, hero.hero_title, item.item_desc);
        AudioManager.Instance.PlaySound(Sounds.Joins((int)hero.data.star));
        SceneObject card = Present(guest.Object, Door);
        card.Tween.SlideTo(Seat, CardComes).With(Ease.OutBack).Then(() => UICommonSys.Sparkle(card, new(90, 120), new(-100, 40), new(70, -90)));
        while (card.Active && !IsTaken) yield return null;
        if (!card.Active) yield break;
        card.StopTweens();
        card.Active = false;
    }

    /// <summary>Beside a question there is room for him. Whoever opens a page wants to see that.</summary>
    void MakeWay(SystemEnum opened)
    {
        if (guest?.Object is not { Active: true } card || opened is SystemEnum.ConfirmWin or SystemEnum.Guide or SystemEnum.UnlockGame) return;
        card.StopTweens();
        card.Tween.FadeTo(0, FadeSeconds).Then(() => card.Active = false);
    }

    /// <summary>Where the card would be stand one's own, lies what was won, or is the face of whoever speaks.</summary>
    static bool IsTaken =>
        CGameRoot.mCurState == SystemEnum.Battle || CGameRoot.SystemIsOn(SystemEnum.BattleResult) || CGameRoot.SystemIsOn(SystemEnum.Story);

    /// <summary>In front of everything, until it fades.</summary>
    static SceneObject Present(SceneObject card, Vector2 at)
    {
        card.StopTweens();
        card.Active = true;
        card.MoveToFront();
        card.GetOrAdd<Group>().Alpha = 1;
        card.Rect!.AnchoredPosition = at;
        card.Tween.FadeTo(0, FadeSeconds).After(CardSeconds).Then(() => card.Active = false);
        return card;
    }
}
