namespace Qelmarch.Game;

public sealed class UIPlayerPageView : BaseUIView
{
    [Bind] public readonly Button Close_Button = null!, GoBtn_Button = null!, SkinBtn_Button = null!, Rise_Button = null!;
    /// <summary>What the next blow costs.</summary>
    [Bind] public readonly Image MoneyIconImg = null!;
    [Bind] public readonly Button Team_Button = null!;
    [Bind] public readonly Label TeamWords_Text = null!, TeamGood_Text = null!, TeamPrice_Text = null!;
    [Bind] public readonly Image TeamCoin_Image = null!;
    [Bind] public readonly Button Medicine_Image = null!, DressBtn_Button = null!, CloseMedicinePanel_Button = null!;
    /// <summary>Back to the first set of clothes; to be seen while the second is worn.</summary>
    [Bind] public readonly Button OutfitBtn = null!;
    [Bind] public readonly HelpBtn Question_Image = null!;
    [Bind] public readonly ScrollViewLooper ScrollView_ScrollRect = null!;
    [Bind] public readonly HeroCardView Card = null!;
    [Bind] public readonly SceneObject EquipList = null!, Duskfang = null!, MedicinePanel = null!, DishDot = null!;
    [Bind] public readonly Label HeroLevel_Text = null!, PlayerID_Text = null!;
    /// <summary>In what he leads the team.</summary>
    [Bind] public readonly Label Best_Text = null!;
    [Bind] public readonly Gauge Exp = null!;
    [Bind] public readonly GridLayoutHelper Content = null!, MedicinesContent = null!;
}

/// <summary>How much of a medicine a hero has taken.</summary>
public sealed class UIMedicineAttrView : BaseUIView
{
    [Bind] public readonly UIBagItemView Medicine_Item = null!;
    [Bind] public readonly Label MedicineName_Text = null!, Effect_Text = null!;
    [Bind] public readonly Gauge MedicineSlider_Btm = null!;
}
