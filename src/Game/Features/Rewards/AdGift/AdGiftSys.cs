namespace Qelmarch.Game;

/// <summary>What one read advert is worth.</summary>
public enum AdGiftKind { coin, diamond, offline }

public sealed class AdGiftSys : CGameOverlapSys<AdGiftSys>
{
    AdGiftKind giftKind;

    public static void Open(AdGiftKind kind)
    {
        Instance.giftKind = kind;
        CGameRoot.OverlapState(SystemEnum.AdGift);
    }
}
