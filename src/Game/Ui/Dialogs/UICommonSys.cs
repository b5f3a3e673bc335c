namespace Qelmarch.Game;

public sealed class UICommonView : BaseUIView
{
    [Bind] public readonly SceneObject Top_Trans = null!, Center_Trans = null!, Bottom_Trans = null!;
}

public enum EffectAnchor { E_Top, E_Center, E_Bottom }

/// <summary>Plays short effects once over the pages: a stamp on a finished task, sparks on a piece that got better.</summary>
public sealed class UICommonSys : CGameOverlapSys<UICommonSys>
{
    const int Order = 901;
    /// <summary>Effects are measured for the world; a page has so many units for one of its.</summary>
    const float UnitsPerWorld = 100;

    public static void PlayEffectAtAnchor(uint id, EffectAnchor anchor)
    {
        if (UIManager.Instance.GetUI<UICommonView>("uimessagetip/uicommon") is not { } page) return;
        PlayEffectAt(id, anchor switch { EffectAnchor.E_Top => page.Top_Trans, EffectAnchor.E_Center => page.Center_Trans, EffectAnchor.E_Bottom => page.Bottom_Trans, _ => page.Object });
    }

    public static void PlayEffectAt(uint id, SceneObject? parent, float x = 0, float y = 0)
    {
        if (!parent.Exists() || ResPoolMgr.CreateGoRes(id) is not { } effect) return;
        SceneObject thing = effect.obj;
        thing.MoveTo(parent, keepPlace: false);
        thing.LocalPosition = new(x, y, 0);
        thing.LocalScale *= UnitsPerWorld;
        thing.Layer = "UI";
        SpriteRenderer.Reorder(thing, Order);
        float seconds = thing.GetBelow<Animator>()?.Seconds ?? Clips.UnknownSeconds;
        thing.Tween.Later(seconds, () => effect.Return());   // pages live while the game stands still
    }
}
