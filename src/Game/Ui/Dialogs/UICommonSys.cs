using System.Numerics;

namespace Qelmarch.Game;

public sealed class UICommonView : BaseUIView
{
    [Bind] public readonly SceneObject Top_Trans = null!, Center_Trans = null!, Bottom_Trans = null!;
}

public enum EffectAnchor { E_Top, E_Center, E_Bottom }

/// <summary>Plays short effects once over the pages.</summary>
public sealed class UICommonSys : CGameSys<UICommonSys>
{
    [Ref(typeof(ResGameResInfo))] const uint Stars = 11000025;
    const float FadeSeconds = .15f;
    /// <summary>Seconds from one star to the next.</summary>
    const float StarSeconds = .07f;

    static UICommonView? page;

    /// <summary>Fades effects out when the player opens another page.</summary>
    protected override void SysInit()
    {
        base.SysInit();
        CGameRoot.stateEnterCallback += static _ => FadeEffects();
        CGameRoot.overStateEnterCallback += static state => { if (CGameRoot.Covers(state)) FadeEffects(); };
    }

    static void FadeEffects()
    {
        if (!page.Exists()) return;
        foreach (SceneObject anchor in (SceneObject[])[page.Top_Trans, page.Center_Trans, page.Bottom_Trans])
            foreach (SceneObject effect in anchor.Children) effect.Tween.FadeTo(0, FadeSeconds);
    }

    public static void PlayEffectAtAnchor(uint id, EffectAnchor anchor)
    {
        page = UIManager.Instance.GetUI<UICommonView>("uimessagetip/uicommon");
        if (page == null) return;
        PlayEffectAt(id, anchor switch
        {
            EffectAnchor.E_Top => page.Top_Trans,
            EffectAnchor.E_Center => page.Center_Trans,
            EffectAnchor.E_Bottom => page.Bottom_Trans,
            _ => page.Object,
        });
    }

    public static void PlayEffectAt(uint id, SceneObject? parent, float x = 0, float y = 0)
    {
        if (!parent.Exists() || Show(id, parent, x, y) is not { } effect) return;
        effect.Tween.Later(effect.Get<Animator>()!.Seconds, effect.Destroy);   // a tween, as pages go on while the game stands still
    }

    /// <summary>Plays stars around an object, one after the other.</summary>
    public static void Sparkle(SceneObject thing, params ReadOnlySpan<Vector2> places)
    {
        for (int i = 0; i < places.Length; i++)
        {
            Vector2 at = places[i];
            thing.Tween.Later(i * StarSeconds, () => PlayEffectAt(Stars, thing, at.X, at.Y));
        }
    }

    /// <summary>Adds an effect to a page, where it stays until it is destroyed. Null when there is no such effect.</summary>
    public static SceneObject? Show(uint id, SceneObject parent, float x = 0, float y = 0)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row) return null;
        var clips = new BundleClips(row.res_path);
        if (clips.Find(row.res_name) == null) return null;
        var effect = new SceneObject(row.res_name, parent) { LocalScale = new(row.scale, row.scale_y, 1) };
        effect.UseRect().AnchoredPosition = new(x, y);
        effect.Add(new Image { TakesTaps = false });
        effect.Add(new Animator { Clips = clips, First = row.res_name });
        return effect;
    }
}
