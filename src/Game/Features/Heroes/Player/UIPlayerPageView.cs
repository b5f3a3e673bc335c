/*
 * Gives typed access to the widgets of a hero's page and of a single medicine entry; both views
 * only hold fields, so filling them and reacting to clicks is left to their users.
 */
namespace Qelmarch.Game;

public sealed class UIPlayerPageView : BaseUIView
{
    /// <summary>
    /// The null! only quiets the compiler: until binding has set these fields they hold null, and
    /// using one earlier throws.
    /// </summary>
    [Bind] public readonly Button Close_Button = null!, GoBtn_Button = null!, SkinBtn_Button = null!, Walkers_Button = null!, Rise_Button = null!;
    /// <summary>
    /// The type counts, not the suffix: Medicine_Image is a Button.
    /// </summary>
    [Bind] public readonly Button Medicine_Image = null!, DressBtn_Button = null!, CloseMedicinePanel_Button = null!;
    [Bind] public readonly HelpBtn Question_Image = null!;
    [Bind] public readonly ScrollViewLooper ScrollView_ScrollRect = null!;
    [Bind] public readonly HeroCardView Card = null!;
    [Bind] public readonly SceneObject EquipList = null!, Duskfang = null!, MedicinePanel = null!, DishDot = null!;
    [Bind] public readonly Label HeroLevel_Text = null!, PlayerID_Text = null!;
    [Bind] public readonly Gauge Exp = null!;
    [Bind] public readonly GridLayoutHelper Content = null!, MedicinesContent = null!;
}

/// <summary>A medicine, and how many of it the hero has taken.</summary>
public sealed class UIMedicineAttrView : BaseUIView
{
    [Bind] public readonly UIBagItemView Medicine_Item = null!;
    [Bind] public readonly Label MedicineName_Text = null!, Effect_Text = null!;
    [Bind] public readonly Gauge MedicineSlider_Btm = null!;
}
