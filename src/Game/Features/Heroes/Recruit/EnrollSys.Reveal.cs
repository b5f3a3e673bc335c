using System.Numerics;

namespace Qelmarch.Game;

// Up to ten cards lie face down and turn over one after the other; a tap turns all of them. A hundred stand in a list, face up.
public sealed partial class EnrollSys
{
    /// <summary>Largest draw that is shown as cards.</summary>
    const int MostCards = 10;
    /// <summary>Seconds before the first card turns.</summary>
    const float DealSeconds = 1.4f;
    /// <summary>Seconds between two cards.</summary>
    const float NextSeconds = .2f;
    /// <summary>Seconds for each half of a turn.</summary>
    const float TurnSeconds = .11f;
    /// <summary>Seconds until the buttons come back, so that a hasty tap pays for no further draw.</summary>
    const float RestSeconds = .5f;

    readonly record struct DrawnCard(UIEnrollItemView View, BagItem Item);

    /// <summary>Cards that still lie face down, in their order.</summary>
    readonly Queue<DrawnCard> covered = [];

    /// <summary>Shows what was drawn: up to ten cards face down, more in a list with new heroes first.</summary>
    /// <param name="known">Heroes who had joined before the draw.</param>
    void Reveal(List<BagItem> drawn, HashSet<uint> known)
    {
        bool[] isNew = new bool[drawn.Count];
        for (int i = 0; i < drawn.Count; i++)
            if (drawn[i].Type == ItemType.E_Hero) isNew[i] = known.Add(drawn[i].TableId);   // new once, even when drawn twice
        View.OneItem_fm.Active = drawn.Count == 1;
        View.TenItems_fm.Object.Active = drawn.Count is > 1 and <= MostCards;
        View.HunContent_fm.Active = drawn.Count > MostCards;
        View.Again.Active = View.CloseBtn_fm.Object.Active = false;
        View.Guest_Text.Text = View.Story_Text.Text = "";
        AudioManager.Instance.PlaySound(Sounds.CardsDealt);
        covered.Clear();
        if (drawn.Count > MostCards)
        {
            int[] newFirst = [.. Enumerable.Range(0, drawn.Count).OrderByDescending(i => isNew[i])];
            View.HunContent_ScrollRect_fm.onCellInit = (cell, i) => Fill(cell.Get<UIEnrollItemView>()!, drawn[newFirst[i]], isNew[newFirst[i]]);
            View.HunContent_ScrollRect_fm.BindDataSource(drawn);
            FinishReveal();
            return;
        }
        if (drawn.Count == 1) Cover(View.UIEnrollItem, 0);
        else View.TenItems_fm.BindDataSource(drawn.Count, (cell, i) => Cover(cell.Get<UIEnrollItemView>()!, i));
        View.ResultPanel_fm.Tween.Later(DealSeconds, TurnNext);

        void Cover(UIEnrollItemView card, int i)
        {
            Fill(card, drawn[i], isNew[i]);
            card.Front_fm.Active = false;
            card.CoverImg_fm.Active = true;
            covered.Enqueue(new(card, drawn[i]));
        }
    }

    void TurnNext()
    {
        DrawnCard next = covered.Dequeue();
        AudioManager.Instance.PlaySound(
            TableResMgr.GetRecordById<ResHeroData>(next.Item.TableId) is { } hero ? Sounds.Joins((int)hero.data.star) : Sounds.CardTurned);
        Turn(next);
        if (covered.Count > 0) View.ResultPanel_fm.Tween.Later(NextSeconds, TurnNext);
        else FinishReveal();
    }

    void TurnAll()
    {
        if (covered.Count == 0) return;
        View.ResultPanel_fm.StopTweens();
        AudioManager.Instance.PlaySound(Sounds.CardTurned);
        while (covered.TryDequeue(out DrawnCard card)) Turn(card);
        FinishReveal();
    }

    void Turn(DrawnCard card)
    {
        (SceneObject back, SceneObject front) = (card.View.CoverImg_fm, card.View.Front_fm);
        back.Tween.ScaleTo(new Vector3(0, 1, 1), TurnSeconds).Then(() =>
        {
            back.LocalScale = Vector3.One;
            back.Active = false;
            front.Active = true;
            front.LocalScale = new(0, 1, 1);
            front.Tween.ScaleTo(Vector3.One, TurnSeconds);
        });
        if (card.View != View.UIEnrollItem || card.Item.ItemData is not { } row) return;
        View.Guest_Text.Text = TableResMgr.GetRecordById<ResHeroData>(card.Item.TableId)?.hero_title ?? "";
        View.Story_Text.Text = row.item_desc;
    }

    void FinishReveal() => View.ResultPanel_fm.Tween.Later(RestSeconds, () =>
    {
        View.Again.Active = View.CloseBtn_fm.Object.Active = true;
        Offer(View.OneBtn_fm, currency, 1);
        Offer(View.TenBtn_fm, currency, 10);
        View.HunBtn_fm.Object.Active = currency == ECoinType.Gold;
        if (currency == ECoinType.Gold) Offer(View.HunBtn_fm, currency, 100);
        ShowFree();
    });

    /// <param name="isNew">False for a hero who has joined before and becomes chips.</param>
    static void Fill(UIEnrollItemView card, BagItem item, bool isNew)
    {
        if (item.ItemData is not { } row) return;
        ResHeroData? hero = item.Type == ItemType.E_Hero ? TableResMgr.GetRecordById<ResHeroData>(item.TableId) : null;
        card.HeroPart_fm.Active = card.HeroFx_fm.Active = hero != null;
        card.ItemPart_fm.Active = hero == null;
        if (hero != null)
        {
            card.HeroHeadImg_fm.Sprite = Assets.Sprite($"card/{item.Quality}/{item.TableId}");
            card.HeroNameText_fm.Text = hero.hero_name;
            card.StartPanel_fm.BindDataSource(isNew ? (int)Account.GetHeroStar(item.TableId) : 0, HeroCellPresenter.StarsShown);
            card.New_fm.Active = isNew;
            card.Known_fm.Text = isNew ? "" : GameUtil.GetText(HeroTexts.KnownHero, GameUtil.GetHeroStarLimit(item.TableId) * item.Count);
            return;
        }
        // Chips show the face of their hero behind them.
        uint owner = item.SubType == ItemType.E_HeroChip ? row.data.chip_id : 0;
        card.ItemGround_fm.Sprite = Assets.Sprite(owner == 0 ? $"card/{item.Quality}" : $"card/{item.Quality}/{owner}");
        card.ItemGround_fm.Cover = owner != 0;
        card.ItemImg_fm.Object.Active = owner == 0;
        card.NoteImg_fm.Object.Active = owner != 0;
        card.ItemImg_fm.Sprite = card.NoteImg_fm.Sprite = Assets.Sprite(row.item_icon);
        card.ItemNameText_fm.Text = GameUtil.ColorText(item.DisplayName, item.Quality);
        card.ItemCountText_fm.Text = $"×{item.Count}";
    }
}
