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

    Passage passage = Passage.None;

    /// <summary>True while the screen is covered or uncovered. Nothing else may begin then.</summary>
    public bool IsTransferring { get; private set; }

    /// <summary>Covers the screen, does the three steps, and uncovers it. False while another transfer runs.</summary>
    /// <param name="isClash">True for the way into a fight, which has a picture of its own.</param>
    public static bool StartTransfer(Action? before = null, Func<IEnumerator>? loader = null, Action? after = null, bool isClash = false)
    {
        if (Instance.IsTransferring) return false;
        Instance.passage = new(before, loader, after, isClash);
        CGameRoot.OverlapState(SystemEnum.MaskTransfer);
        return true;
    }

    protected override void SysEnter()
    {
        base.SysEnter();
        IsTransferring = true;
        View.Left.Object.Active = View.Right.Object.Active = passage.IsClash;
        Darken(0);
        Run(Transfer());
    }

    protected override void SysLeave()
    {
        IsTransferring = false;
        passage = Passage.None;
        base.SysLeave();
    }

    IEnumerator Transfer()
    {
        Passage mine = passage;
        yield return Fade(0, 1);
        if (mine.IsClash) AudioManager.Instance.PlaySound(Sounds.Clash);
        yield return Run(Way(mine));   // a routine of its own: when it fails, the screen is uncovered all the same
        // A step may have closed all overlays, and another transfer may have begun.
        if (ReferenceEquals(mine, passage)) yield return Fade(1, 0);
        if (ReferenceEquals(mine, passage)) Close();
    }

    static IEnumerator Way(Passage way)
    {
        way.Before?.Invoke();
        if (way.Loader != null)
        {
            yield return null;
            yield return way.Loader();
        }
        way.After?.Invoke();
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

    void Darken(float share)
    {
        View.ImgBg.Colour = View.ImgBg.Colour.WithAlpha((byte)(passage.IsClash && share < 1 ? 0 : share * 255));
        if (passage.IsClash) InkDoors.Close(View.Left, View.Right, share);
    }
}
