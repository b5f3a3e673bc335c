/*
 * Declares the controls of a page that draws heroes and items, without logic of its own.
 * DrawButtonView serves all eight draw buttons, so the coin image and price label are declared
 * once, and UIEnrollItemView is the card that shows a result. The null! initialisers only quiet
 * the compiler: a field is really null until binding fills it, so nothing may read it earlier.
 */
namespace Qelmarch.Game;

public sealed class UIEnrollView : BaseUIView
{
    [Bind] public readonly Button CloseBtn_fm = null!, Skip = null!;
    [Bind] public readonly SceneObject MainPanel_fm = null!, ResultPanel_fm = null!, Again = null!;
    [Bind] public readonly Label GoldFreeText_fm = null!, DiamFreeText_fm = null!;
    [Bind] public readonly DrawButtonView CoinOneBtn_fm = null!, CoinTenBtn_fm = null!, CoinHungBtn_fm = null!, GoldOneBtn_fm = null!, GoldTenBtn_fm = null!;
    [Bind] public readonly DrawButtonView OneBtn_fm = null!, TenBtn_fm = null!, HunBtn_fm = null!;

    // What was drawn
    [Bind] public readonly SceneObject OneItem_fm = null!, HunContent_fm = null!;
    [Bind] public readonly UIEnrollItemView UIEnrollItem = null!;
    [Bind] public readonly Label Guest_Text = null!, Story_Text = null!;
    [Bind] public readonly GridLayoutHelper TenItems_fm = null!;
    [Bind] public readonly ScrollViewLooper HunContent_ScrollRect_fm = null!;
}

/// <summary>A button that draws, with its price.</summary>
public sealed class DrawButtonView : BaseUIView
{
    [Bind] public readonly Image Coin = null!;
    [Bind] public readonly Label Price = null!;
}

/// <summary>What a draw brings, on a card.</summary>
public sealed class UIEnrollItemView : BaseUIView
{
    /// <summary>
    /// One card serves heroes and items alike, so it carries both HeroPart_fm and ItemPart_fm, with
    /// the images and labels for each.
    /// </summary>
    [Bind] public readonly SceneObject CoverImg_fm = null!, Front_fm = null!, HeroFx_fm = null!, HeroPart_fm = null!, ItemPart_fm = null!, New_fm = null!;
    [Bind] public readonly Image HeroHeadImg_fm = null!, ItemGround_fm = null!, ItemImg_fm = null!, NoteImg_fm = null!;
    [Bind] public readonly StarLayoutHelper StartPanel_fm = null!;
    [Bind] public readonly Label HeroNameText_fm = null!, Known_fm = null!, ItemNameText_fm = null!, ItemCountText_fm = null!;
}
