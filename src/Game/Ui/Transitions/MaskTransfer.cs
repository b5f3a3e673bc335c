using System.Collections;

namespace Qelmarch.Game;

public sealed class UIMaskTransferView : BaseUIView
{
    [Bind] public readonly Image ImgBg = null!, Left = null!, Right = null!;
    [Bind] public readonly Label DescText = null!;
}

/// <summary>Covers the screen while the game changes between map and fight.</summary>
public sealed class MaskTransfer() : PageSys<MaskTransfer, UIMaskTransferView>("uiloading/uimasktransfer", unloads: true)
{
    const float FadeSeconds = .4f;

    Transition transition = Transition.None;

    /// <summary>True while the screen is covered or uncovered. Nothing else may begin then.</summary>
    public bool IsTransferring { get; private set; }

    /// <summary>Covers the screen, does the three steps, and uncovers it. False while another transfer runs.</summary>
    /// <param name="isClash">True for the way into a fight, which has a picture of its own.</param>
    public static bool StartTransfer(Action? before = null, Func<IEnumerator>? loader = null, Action? after = null, bool isClash = false)
    {
        if (Instance.IsTransferring) return false;
        Instance.transition = new(before, loader, after, isClash);
        CGameRoot.OverlapState(SystemEnum.MaskTransfer);
        return true;
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        IsTransferring = true;
        View.Left.Object.Active = View.Right.Object.Active = transition.IsClash;
        Darken(0);
        Run(Transfer());
    }

    protected override void SysLeave()
    {
        IsTransferring = false;
        transition = Transition.None;
        base.SysLeave();
    }

    IEnumerator Transfer()
    {
        Transition mine = transition;
        yield return Fade(0, 1);
        if (mine.IsClash) AudioManager.Instance.PlaySound(Sounds.Clash);
        yield return Run(DoSteps(mine));   // a routine of its own: when it fails, the screen is uncovered all the same
        // A step may have closed all overlays, and another transfer may have begun.
        if (ReferenceEquals(mine, transition)) yield return Fade(1, 0);
        if (ReferenceEquals(mine, transition)) Close();
    }

    static IEnumerator DoSteps(Transition transition)
    {
        transition.Before?.Invoke();
        if (transition.Loader != null)
        {
            yield return null;
            yield return transition.Loader();
        }
        transition.After?.Invoke();
    }

    IEnumerator Fade(float from, float to)
    {
        for (float passed = 0; passed < FadeSeconds; passed += Clock.RealStep)
        {
            Darken(from + (to - from) * passed / FadeSeconds);
            yield return null;
        }
        Darken(to);
    }

    /// <param name="share">0 shows the whole screen, 1 covers it.</param>
    void Darken(float share)
    {
        View.ImgBg.Colour = View.ImgBg.Colour.WithAlpha((byte)(transition.IsClash && share < 1 ? 0 : share * 255));
        if (transition.IsClash) InkDoors.Close(View.Left, View.Right, share);
    }
}
