using System.Numerics;

namespace Qelmarch.Game;

/// <summary>Shows heroes in lists and on cards. Heroes who haven't joined yet are grey.</summary>
public static class HeroCellPresenter
{
    public const int StarsShown = 5;

    /// <summary>Seals of the kinds of growth, in the order of their numbers from 1 on: attack, balance, defence.</summary>
    const string Growths = "攻衡守";

    static readonly SkiaSharp.SKColor OwnName = SkiaSharp.SKColors.White, OtherName = new(0x8A, 0x80, 0x76);

    public static void FillPlayerHeroCell(UIHeroCellView? view, HeroEntry? entry)
    {
        if (view == null || entry == null) return;
        HeroOneCS? record = entry.Record;
        view.HeadIcon_Image.Sprite = Assets.Sprite(entry.ItemData.head_icon);
        view.Frame_Image.Sprite = Assets.Sprite($"head/{entry.ItemData.quality}");
        view.Name_Text.Text = entry.ItemData.item_name;
        view.Name_Text.Colour = record != null ? OwnName : OtherName;
        view.Level_Text.Text = record != null ? $"Lv.{record.level}" : "";
        view.StartPanel.BindDataSource((int)(record?.star ?? entry.HeroData.data.star), StarsShown);
        view.Head.Tone = view.Force.Tone = record != null ? Tone.Colour : Tone.Grey;
        ShowForce(view.NeiGong_Image, view.WaiGongGong_Image, entry.HeroId);
        bool lost = CNetSys.Instance.GetHeroDefeatState(entry.HeroId);
        view.Lose_Image.Active = lost;
        view.Fight_Image.Active = !lost && record != null && CNetSys.Instance.GetHeroBattleState(entry.HeroId);
    }

    public static void FillTravelCell(UIHeroTravelCellView? view, HeroEntry? entry) => FillPlayerHeroCell(view, entry);

    /// <summary>Shows a hero with today's remaining fights for the hero's chips. Heroes who haven't joined can't be challenged.</summary>
    public static void FillHeroChipCell(UIHeroCellView? view, HeroEntry? entry, ChipBattleOneCs? battle)
    {
        if (view == null || entry == null || battle == null) return;
        FillPlayerHeroCell(view, entry);
        view.Fight_Image.Active = view.Lose_Image.Active = false;
        string tries = GameUtil.ColorText($"{battle.chance}/{CNetSys.Tries}", battle.chance > 0);
        view.Level_Text.Text = entry.Record == null ? GameUtil.GetText(Words.NotLearnt) : tries;
    }

    public static void SetPlayerCellChecked(UIHeroCellView? view, bool selected) => view?.CheckImg_Image.Active = selected;

    /// <summary>Shows the experience towards the next level, or that the hero can't rise now or at all.</summary>
    /// <param name="rounds">How often the bar fills on the way there; null sets it at once.</param>
    public static void ShowExp(Gauge bar, HeroOneCS hero, int? rounds = null)
    {
        if (CNetSys.IsAtTopLevel(hero))
        {
            bar.Show(1, 1, GameUtil.GetText(Words.BestLevel));
            return;
        }
        uint need = GameUtil.GetLevelExp(hero.level, hero.is_player);
        bool waits = !hero.is_player && hero.level >= AccountMag.Level && hero.exp + 1 >= need;
        bar.Show(hero.exp, need, waits ? GameUtil.GetText(HeroTexts.WaitsFor, GameUtil.GetHeroName(CNetSys.MainHero)) : null, rounds);
    }

    public static void FillCard(HeroCardView view, HeroEntry entry)
    {
        view.ShowHero(entry.HeroId);
        // High windows show a picture of another shape.
        Vector2 room = view.Object.Rect!.Size;
        string shape = room.Y > room.X * 1.5f ? "banner" : "card";
        view.PlayerImg_Image.Sprite = Assets.Sprite($"{shape}/{entry.ItemData.quality}/{entry.HeroId}");
        view.PlayerName_Text.Text = entry.HeroData.hero_name;
        view.NickName_Text.Text = entry.HeroData.hero_title;
        view.StartGroup.BindDataSource((int)(entry.Record?.star ?? entry.HeroData.data.star), StarsShown);
        view.Get<Group>()!.Tone = entry.Record != null ? Tone.Colour : Tone.Grey;
        ShowForce(view.NeiGong_Image, view.WaiGongGong_Image, entry.HeroId);
        view.Get<Button>()!.Clicked = () =>
        {
            AudioManager.Instance.PlaySound(Sounds.Tap);
            view.ShowText(view.About.Active ? entry.ItemData.item_desc : $"{entry.HeroData.hero_desc}。");
        };
        view.Grow_Image.Sprite = Assets.Sprite($"seal/{Growths[(int)entry.HeroData.data.grow_type - 1]}");
    }

    static void ShowForce(SceneObject inner, SceneObject outer, uint heroId)
    {
        inner.Active = CNetSys.Instance.GetHeroFeature(heroId) == FeatureEnum.E_Magic;
        outer.Active = !inner.Active;
    }
}
