/*
 * Declares the controls of the tempering page; HeroRiseSys fills them and attaches the actions of
 * the buttons. The slider in UIGongExp also holds input: HeroRiseSys reads its value as the extra
 * qi to spend.
 */
namespace Qelmarch.Game;

public sealed class UIHeroRiseView : BaseUIView
{
    [Bind] public readonly Button BtnClose = null!, BtnLevelUp = null!, RiseUpBtn = null!, GoTravelBtn = null!;
    [Bind] public readonly ScrollViewLooper HeroLooper = null!;

    // The vat with its materials
    [Bind] public readonly Image Vat_Image = null!;
    /// <summary>
    /// HeroRiseSys gathers these in an array in this order, so stage1 lights up with the first step
    /// and stage9 with the ninth.
    /// </summary>
    [Bind]
    public readonly Group stage1 = null!, stage2 = null!, stage3 = null!, stage4 = null!, stage5 = null!, stage6 = null!, stage7 = null!, stage8 = null!,
        stage9 = null!;
    [Bind] public readonly Label EquipPlayer_Text = null!, GongLevelText = null!;
    [Bind] public readonly Gauge ProgressGo = null!;

    // Price and chance of the next step
    [Bind] public readonly SceneObject FullRisePanel = null!, DoneText = null!;
    [Bind] public readonly GridLayoutHelper Prices = null!, RiseneedGrid = null!;
    [Bind] public readonly AmountView UIGongExp = null!;
    [Bind] public readonly Label txt_Rate = null!;

    // Gains of the next step and of all steps so far
    [Bind] public readonly GridLayoutHelper txt_current_attr = null!, txt_all_attr = null!;
    [Bind] public readonly SceneObject FirstText = null!;
    [Bind] public readonly Label PlayerID_Text = null!;
    [Bind] public readonly MaterialPickerView ChipItemPage = null!;
}
