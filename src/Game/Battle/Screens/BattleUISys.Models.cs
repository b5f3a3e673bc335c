using System.Numerics;

namespace Qelmarch.Game;

// Figures of fighters on other pages.
public sealed partial class BattleUISys
{
    const string Standing = "idle";

    /// <summary>Adds a figure to a page, with its feet in the middle of the place and looking to the right. Null for an unknown id.</summary>
    public static SceneObject? CreateHeroStandModel(uint heroId, SceneObject place) =>
        TableResMgr.GetRecordById<ResHeroData>(heroId) is { } who ? Stand(who, place) : null;

    /// <summary>Replaces the figure of a place. A beaten one lies.</summary>
    public static void ShowStandModel(uint heroId, SceneObject place, bool isBeaten)
    {
        foreach (SceneObject earlier in place.Children.ToArray()) earlier.Destroy();
        if (CreateHeroStandModel(heroId, place) is { } model && isBeaten) model.Get<Animator>()!.Play(SkillManager.Dead);
    }

    /// <summary>Adds a figure with its own effect and, for heroes, that of the martial art in use.</summary>
    /// <param name="isClose">True when the page shows the figure larger than a fight does.</param>
    public static SceneObject? CreateShowActor(CampType camp, uint heroId, SceneObject place, bool isClose = false)
    {
        if (TableResMgr.GetRecordById<ResHeroData>(heroId) is not { } who) return null;
        var actor = new SceneObject($"Actor_{heroId}", place);
        actor.UseRect();
        if (camp == CampType.E_RED) actor.LocalScale = new(-1, 1, 1);

        Surround(who.data.own_fx, isBehind: true);
        Stand(who, actor, isClose, isMirrored: camp == CampType.E_RED);
        if (camp == CampType.E_BLUE) Surround(ShownGongEffect(heroId), isBehind: false);
        return actor;

        void Surround(uint effect, bool isBehind)
        {
            if (TableResMgr.GetRecordById<TabGameResData>(effect) is not { } row) return;
            Vector2 at = (BodyPoints.Of(who, row.pos) + new Vector2(row.tab_data.offsetX, row.tab_data.offsetY)) * BattleCamera.Unit;
            SceneObject? shown = UICommonSys.Show(effect, actor, at.X, at.Y);
            if (isBehind && shown != null) shown.Index = 0;
        }
    }

    /// <summary>Has the large pictures of the line-up painted for the next page.</summary>
    public static void ForeseeTeam()
    {
        foreach (HeroOneCS hero in Account.heroDataCS.heros)
            if (Account.GetHeroBattleState(hero.id) && TableResMgr.GetRecordById<ResHeroData>(hero.id) is { } who)
                new LargeClips($"animations/{who.source_name}").Find(Standing)?.Foresee();
    }

    /// <summary>Effect of the martial art that a hero shows; 0 when there is none.</summary>
    internal static uint ShownGongEffect(uint heroId) =>
        Account.GetHeroUseGongFx(heroId) is { } gong && TableResMgr.GetRecordById<TabGongData>(gong.book_id) is { } row ? row.data.yxfx_id : 0;

    /// <param name="isMirrored">True when the place is mirrored: writing on the figure is then drawn so that it can be read.</param>
    static SceneObject Stand(ResHeroData who, SceneObject place, bool isClose = false, bool isMirrored = false)
    {
        string movements = $"animations/{who.source_name}";
        float size = isClose ? LargeClips.Size : 1;
        var model = new SceneObject(who.source_name, place) { LocalScale = new(who.scale / size, who.scale_y / size, 1) };
        model.UseRect().AnchoredPosition = new Vector2(who.data.offset_x, who.data.offset_y) * BattleCamera.Unit;
        model.Add(new Image { TakesTaps = false });
        model.Add(new Animator { Clips = isClose ? new LargeClips(movements) : new BundleClips(movements), First = isMirrored ? $"{Standing}~" : Standing });
        return model;
    }
}
